import { useQueryClient } from '@tanstack/react-query';

import { refreshWorkCounts } from '@/community/refresh';
import { askToConfirm, showAlert } from '@/core/device/dialogs';
import { useAppTheme } from '@/core/theme/theme-provider';
import { IconButton } from '@/core/ui/icon-button';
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
    <IconButton
      icon="ellipsis-horizontal"
      label="Opciones de mi publicación"
      color={C.muted}
      disabled={busy}
      onPress={() => run(remove)}
      // It is larger for a finger than to the eye.
      style={{ margin: -10 }}
    />
  );
}
