import { showAlert } from '@/core/device/dialogs';
import { openLink } from '@/core/device/links';

/** Opens an address in another app, or says that none can. */
export async function openOutside(address: string): Promise<void> {
  if (await openLink(address)) return;
  showAlert('No se pudo abrir', 'Inténtalo de nuevo con una aplicación compatible.');
}
