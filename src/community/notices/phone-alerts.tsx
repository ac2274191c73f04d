import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, Text } from 'react-native';

import { showAlert } from '@/core/device/dialogs';
import { activarPush, pushDisponible } from '@/core/device/register-push';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

/** Turns on the phone's own alerts, or says where they can be had. */
export function AlertasTelefono() {
  const { C, st } = useThemeStyles(styles);
  const [activadas, setActivadas] = useState(false);
  const { busy: activando, run } = useOneAtATime();

  const activar = () =>
    run(async () => {
      try {
        const permitido = await activarPush();
        setActivadas(permitido);
        if (permitido) return;
        showAlert(
          'Permiso de notificaciones',
          'Puedes permitir las notificaciones desde los ajustes del teléfono.',
        );
      } catch {
        showAlert('No se pudo activar', 'Revisa la conexión y vuelve a intentarlo.');
      }
    });

  if (!pushDisponible) {
    return (
      <Text style={st.note}>
        Aquí verás tus avisos. Las alertas con la app cerrada estarán disponibles en la versión
        instalada.
      </Text>
    );
  }
  return (
    <Pressable
      role="button"
      disabled={activando || activadas}
      onPress={() => void activar()}
      style={({ pressed }) => [st.control, pressed && st.pressed]}
    >
      <Ionicons
        name={activadas ? 'checkmark-circle-outline' : 'phone-portrait-outline'}
        size={20}
        color={C.accent}
        aria-hidden
      />
      <Text style={st.controlText}>
        {activando
          ? 'Activando…'
          : activadas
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
