/*
 * Draws the profile form from the state in `own` and keeps none itself. The three texts are bound
 * to the form by field name, while the location is filled in by `locate`; both reach the server
 * only through the save button.
 */
import { View } from 'react-native';

import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { SavingContext } from '@/core/ui/saving-context';
import { Campo } from '@/core/ui/text-field';

import type { useOwnProfile } from './use-own-profile';

/** The form for the city, country, specialty and map location of the user's profile. */
export function ProfileEditor({ own }: { own: ReturnType<typeof useOwnProfile> }) {
  // `busy` covers uploads, the location lookup and the form's saving, whereas `saving` is the
  // form's alone. The location button spins for `busy && !saving`, so a save shows its progress
  // only on the save button.
  const { query, form, isMoved, busy } = own;
  const { saving, changed } = form;

  // An unsaved location takes precedence over the stored one in the status text. The test `!=
  // null` covers null and undefined, but lets a latitude of 0 count as a location.
  return (
    <View style={styles.editor}>
      <AppText kind="muted">
        Tu foto, ciudad, especialidad y ubicación aparecen en tu perfil del directorio.
      </AppText>
      <SavingContext value={saving}>
        <Campo etiqueta="Ciudad" {...form.field('city')} />
        <Campo etiqueta="País" {...form.field('country')} />
        <Campo etiqueta="Especialidad" {...form.field('specialty')} />
      </SavingContext>
      <View>
        <AppText kind="muted" accessibilityLiveRegion="polite">
          {isMoved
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
        onPress={() => void own.save()}
      />
    </View>
  );
}

const styles = {
  editor: { gap: 20, paddingHorizontal: 16, paddingTop: 20 },
  link: { alignSelf: 'flex-start' },
} as const;
