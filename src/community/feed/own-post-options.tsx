/*
 * Puts a button on a member's own post that asks for confirmation and then deletes it.
 * `deletePost` also changes the cached lists, so nothing here needs to.
 */
import { useAppTheme } from '@/core/theme/theme-provider';
import { IconButton } from '@/core/ui/icon-button';
import { useJobs } from '@/core/ui/use-jobs';

import { deletePost } from './api';

/** Lets members delete a post of their own. */
export function OwnPostOptions({ id }: { id: number }) {
  const C = useAppTheme();
  // The id in the key keeps each post's deletion apart, and `busy` blocks a second press.
  const { busy, run } = useJobs(`post ${id}`, 'Tu publicación');

  const remove = () =>
    run('delete', () => deletePost(id), 'No se pudo borrar', {
      ask: {
        title: 'Borrar publicación',
        message: '¿Seguro? No se puede deshacer.',
        action: 'Borrar',
        cancel: 'Cancelar',
        destructive: true,
      },
    });

  return (
    <IconButton
      icon="ellipsis-horizontal"
      label="Opciones de mi publicación"
      color={C.muted}
      disabled={busy}
      onPress={() => void remove()}
      // The touch target is larger than the icon.
      style={{ margin: -10 }}
    />
  );
}
