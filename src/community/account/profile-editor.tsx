import { ActivityIndicator, Pressable, Text, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { SavingContext } from '@/core/ui/saving-context';
import { Campo } from '@/core/ui/text-field';

import type { useOwnProfile } from './use-own-profile';

type Props = { own: ReturnType<typeof useOwnProfile>; onSaved: () => void };

/** The part of the profile that is typed, and its place on the map. */
export function ProfileEditor({ own, onSaved }: Props) {
  const { C, st } = useThemeStyles(styles);
  const { query, texts, write, place, changed, busy, saving } = own;
  const { city, country, specialty } = texts;

  return (
    <View style={st.editor}>
      <Text style={st.note}>
        Tu foto, ciudad, especialidad y ubicación aparecen en tu perfil del directorio.
      </Text>
      <SavingContext value={saving}>
        <Campo etiqueta="Ciudad" valor={city} onChange={(city) => write({ city })} />
        <Campo etiqueta="País" valor={country} onChange={(country) => write({ country })} />
        <Campo
          etiqueta="Especialidad"
          valor={specialty}
          onChange={(specialty) => write({ specialty })}
        />
      </SavingContext>
      <View>
        <Text style={st.note} accessibilityLiveRegion="polite">
          {place
            ? 'Nueva ubicación lista para guardar.'
            : query.data?.lat != null
              ? 'Tu ubicación está guardada en el mapa.'
              : 'Todavía no tienes ubicación en el mapa.'}
        </Text>
        <View style={st.line}>
          <Pressable
            role="button"
            disabled={busy}
            onPress={() => void own.locate()}
            style={({ pressed }) => [st.link, (pressed || busy) && st.faded]}
          >
            <Text style={st.linkText}>Usar mi ubicación actual</Text>
          </Pressable>
          {busy && <ActivityIndicator size="small" color={C.accent} />}
        </View>
      </View>
      <Pressable
        role="button"
        disabled={!changed || busy}
        onPress={() => void own.save(onSaved)}
        style={({ pressed }) => [st.button, (pressed || !changed) && st.faded]}
      >
        <Text style={st.buttonText}>Guardar perfil</Text>
      </Pressable>
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    editor: { gap: 20, paddingHorizontal: 16, paddingTop: 20 },
    note: { fontSize: 14, lineHeight: 20, color: C.muted },
    line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    link: { minHeight: 44, justifyContent: 'center' },
    linkText: { fontSize: 15, fontWeight: '600', color: C.accent },
    faded: { opacity: 0.5 },
    button: {
      minHeight: 48,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 12,
      backgroundColor: C.accent,
    },
    buttonText: { fontSize: 16, fontWeight: '600', color: C.onAccent },
  }) as const;
