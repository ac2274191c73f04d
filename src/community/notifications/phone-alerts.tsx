/*
 * Lets the user switch on push alerts through a quiet button whose icon and title follow the
 * state: off, activating or active. The activation runs inside useOneAtATime, and its result is
 * held in this component alone, so a new mount starts as off.
 */
import { useState } from 'react';

import { showAlert } from '@/core/device/dialogs';
import { activarPush, pushDisponible } from '@/core/device/register-push';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

/**
 * The button that turns on push notifications. A build without them, such as the browser's, shows a
 * note instead.
 */
export function PhoneAlerts() {
  const [active, setActive] = useState(false);
  const { busy: activating, run } = useOneAtATime();

  // A refusal and an error are told apart: activarPush answering false leads to the advice about
  // the settings, while a throw leads to the advice to retry.
  const activate = () =>
    run(async () => {
      try {
        const allowed = await activarPush();
        // A false answer is stored too, which keeps the button enabled after a refusal.
        setActive(allowed);
        if (allowed) return;
        showAlert(
          'Permiso de notificaciones',
          'Puedes permitir las notificaciones desde los ajustes del teléfono.',
        );
      } catch {
        showAlert('No se pudo activar', 'Revisa la conexión y vuelve a intentarlo.');
      }
    });

  // Placed after the hooks, because an early return above them would break React's rule of a
  // constant hook order.
  if (!pushDisponible) {
    return (
      <AppText kind="detail" style={styles.note}>
        Aquí verás tus avisos. Las alertas con la app cerrada estarán disponibles en la versión
        instalada.
      </AppText>
    );
  }
  return (
    <Button
      kind="quiet"
      icon={active ? 'checkmark-circle-outline' : 'phone-portrait-outline'}
      title={
        activating
          ? 'Activando…'
          : active
            ? 'Alertas del teléfono activadas'
            : 'Activar alertas en el teléfono'
      }
      busy={activating}
      disabled={active}
      style={styles.control}
      onPress={() => void activate()}
    />
  );
}

/**
 * These styles use no theme colours, so a constant outside the component is enough.
 */
const styles = {
  note: { paddingHorizontal: 16, paddingBottom: 12 },
  control: { justifyContent: 'flex-start', paddingHorizontal: 16 },
} as const;
