import { askToConfirm } from '@/core/device/dialogs';

/**
 * Deletes a record once its owner has said yes. After a failure its row is still there, which says
 * enough.
 */
export async function askToDelete(title: string, name: string, remove: () => Promise<unknown>) {
  const sure = await askToConfirm({
    title,
    message: name,
    action: 'Borrar',
    cancel: 'Cancelar',
    destructive: true,
  });
  if (sure) await remove().catch(() => undefined);
}
