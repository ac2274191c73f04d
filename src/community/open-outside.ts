import { showAlert } from '@/core/device/dialogs';
import { openLink } from '@/core/device/links';

/** Opens a URL in another app, or shows an alert if no installed app can open it. */
export async function openOutside(address: string): Promise<void> {
  if (await openLink(address)) return;
  showAlert('No se pudo abrir', 'Inténtalo de nuevo con una aplicación compatible.');
}
