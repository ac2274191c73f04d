import { View } from 'react-native';

import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { SavingContext } from '@/core/ui/saving-context';
import { Campo } from '@/core/ui/text-field';

import type { useOwnProfile } from './use-own-profile';

type Props = { own: ReturnType<typeof useOwnProfile>; onSaved: () => void };

/** The part of the profile that is typed, and its place on the map. */
export function ProfileEditor({ own, onSaved }: Props) {
  const { query, texts, write, place, changed, busy, saving } = own;
  const { city, country, specialty } = texts;

  return (
    <View style={styles.editor}>
      <AppText kind="muted">
        Tu foto, ciudad, especialidad y ubicación aparecen en tu perfil del directorio.
      </AppText>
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
        <AppText kind="muted" accessibilityLiveRegion="polite">
          {place
            ? 'Nueva ubicación lista para guardar.'
            : query.data?.lat != null
              ? 'Tu ubicación está guardada en el mapa.'
              : 'Todavía no tienes ubicación en el mapa.'}
        </AppText>
        <Button
          kind="quiet"
          title="Usar mi ubicación actual"
          busy={busy && !saving}
          disabled={saving}
          onPress={() => void own.locate()}
          style={styles.link}
        />
      </View>
      <Button
        title="Guardar perfil"
        busy={saving}
        disabled={!changed || busy}
        onPress={() => void own.save(onSaved)}
      />
    </View>
  );
}

const styles = {
  editor: { gap: 20, paddingHorizontal: 16, paddingTop: 20 },
  link: { alignSelf: 'flex-start' },
} as const;
