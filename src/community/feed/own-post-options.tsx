import Ionicons from '@expo/vector-icons/Ionicons';
import { useQueryClient } from '@tanstack/react-query';
import { Pressable } from 'react-native';

import { refreshWorkCounts } from '@/community/refresh';
import { askToConfirm, showAlert } from '@/core/device/dialogs';
import { useAppTheme } from '@/core/theme/theme-provider';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

import { deletePost } from './api';

type Props = { id: number; onBorrado: (id: number) => void };

/** Lets members delete a post of their own. */
export function OwnPostOptions({ id, onBorrado }: Props) {
  const C = useAppTheme();
  const cache = useQueryClient();
  const { busy, run } = useOneAtATime();

  const remove = async () => {
    const sure = await askToConfirm({
      title: 'Borrar publicación',
      message: '¿Seguro? No se puede deshacer.',
      action: 'Borrar',
      cancel: 'Cancelar',
      destructive: true,
    });
    if (!sure) return;
    try {
      await deletePost(id);
    } catch {
      return showAlert('No se pudo borrar', 'Intenta de nuevo.');
    }
    onBorrado(id);
    void refreshWorkCounts(cache);
  };

  return (
    <Pressable
      role="button"
      aria-label="Opciones de mi publicación"
      disabled={busy}
      onPress={() => run(remove)}
      // Room for a finger, which the icon alone wouldn't give.
      style={({ pressed }) => ({ margin: -10, padding: 10, opacity: pressed ? 0.5 : 1 })}
    >
      <Ionicons name="ellipsis-horizontal" size={24} color={C.muted} />
    </Pressable>
  );
}
