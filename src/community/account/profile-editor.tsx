import { ActivityIndicator, Pressable, Text, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { SavingContext } from '@/core/ui/saving-context';
import { Campo } from '@/core/ui/text-field';

import type { usePerfilPropio } from './use-own-profile';

type Props = { propio: ReturnType<typeof usePerfilPropio>; onGuardado: () => void };

/** The part of the profile that is typed, and its place on the map. */
export function EditorPerfil({ propio, onGuardado }: Props) {
  const { C, st } = useThemeStyles(styles);
  const { consulta, textos, escribir, ubicacion, hayCambios, ocupado, guardando } = propio;
  const { city, country, specialty } = textos;

  return (
    <View style={st.editor}>
      <Text style={st.note}>
        Tu foto, ciudad, especialidad y ubicación aparecen en tu perfil del directorio.
      </Text>
      <SavingContext value={guardando}>
        <Campo etiqueta="Ciudad" valor={city} onChange={(city) => escribir({ city })} />
        <Campo etiqueta="País" valor={country} onChange={(country) => escribir({ country })} />
        <Campo
          etiqueta="Especialidad"
          valor={specialty}
          onChange={(specialty) => escribir({ specialty })}
        />
      </SavingContext>
      <View>
        <Text style={st.note} accessibilityLiveRegion="polite">
          {ubicacion
            ? 'Nueva ubicación lista para guardar.'
            : consulta.data?.lat != null
              ? 'Tu ubicación está guardada en el mapa.'
              : 'Todavía no tienes ubicación en el mapa.'}
        </Text>
        <View style={st.line}>
          <Pressable
            role="button"
            disabled={ocupado}
            onPress={() => void propio.ubicar()}
            style={({ pressed }) => [st.link, (pressed || ocupado) && st.faded]}
          >
            <Text style={st.linkText}>Usar mi ubicación actual</Text>
          </Pressable>
          {ocupado && <ActivityIndicator size="small" color={C.accent} />}
        </View>
      </View>
      <Pressable
        role="button"
        disabled={!hayCambios || ocupado}
        onPress={() => void propio.guardar(onGuardado)}
        style={({ pressed }) => [st.button, (pressed || !hayCambios) && st.faded]}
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
