/*
 * Offers a control that asks for push alerts and reports the outcome, or a plain note where push
 * isn't available. A tap runs activarPush through useOneAtATime, whose busy flag changes the label
 * and disables the control meanwhile. The answer is kept in local state, which starts as off with
 * each mount.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, Text } from 'react-native';

import { showAlert } from '@/core/device/dialogs';
import { activarPush, pushDisponible } from '@/core/device/register-push';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

/** Turns on the phone's own alerts, or says where they can be had. */
export function PhoneAlerts() {
  const { C, st } = useThemeStyles(styles);
  const [active, setActive] = useState(false);
  const { busy: activating, run } = useOneAtATime();

  // There are three outcomes: allowed turns the control into a confirmation, refused points to the
  // phone's settings, and a thrown error suggests checking the connection.
  const activate = () =>
    run(async () => {
      try {
        const allowed = await activarPush();
        // Set before the check below, so a refusal leaves the control enabled for another try.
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

  // This return has to stay below the hooks, since React needs them called in the same order on
  // every render.
  if (!pushDisponible) {
    return (
      <Text style={st.note}>
        Aquí verás tus avisos. Las alertas con la app cerrada estarán disponibles en la versión
        instalada.
      </Text>
    );
  }
  // Once active, the control stays disabled and serves as a status line. There is no way to turn
  // the alerts off from here.
  return (
    <Pressable
      role="button"
      disabled={activating || active}
      onPress={() => void activate()}
      style={({ pressed }) => [st.control, pressed && st.pressed]}
    >
      <Ionicons
        name={active ? 'checkmark-circle-outline' : 'phone-portrait-outline'}
        size={20}
        color={C.accent}
        aria-hidden
      />
      <Text style={st.controlText}>
        {activating
          ? 'Activando…'
          : active
            ? 'Alertas del teléfono activadas'
            : 'Activar alertas en el teléfono'}
      </Text>
    </Pressable>
  );
}

const styles = (C: Tema) =>
  ({
    note: {
      paddingHorizontal: 16,
      paddingBottom: 12,
      fontSize: 13,
      lineHeight: 19,
      color: C.muted,
    },
    control: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      minHeight: 48,
      paddingHorizontal: 16,
    },
    pressed: { opacity: 0.5 },
    controlText: { fontSize: 15, fontWeight: '600', color: C.accent },
  }) as const;
