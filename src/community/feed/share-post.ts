import { API_ROOT } from '@/core/api/roots';
import { build } from '@/core/build';
import { showAlert } from '@/core/device/dialogs';
import { openLink } from '@/core/device/links';

import { shareInFacebookApp } from './facebook-share';

/** The address of a post's public page. */
export function postShareUrl(id: number): string {
  if (!Number.isSafeInteger(id) || id <= 0) throw new Error('Publicación inválida');
  return `${new URL(API_ROOT).origin}/velmora/publicaciones/${id}`;
}

/**
 * Shares a post's public page on Facebook: in Facebook's app if possible, otherwise in the browser.
 */
export async function sharePost(id: number): Promise<void> {
  try {
    const link = postShareUrl(id);
    if (build.facebookNativeSharing && (await shareInFacebookApp(link))) return;
    const page = `https://www.facebook.com/sharer/sharer.php?u=${encodeURIComponent(link)}`;
    if (!(await openLink(page))) throw new Error('No browser opened');
  } catch {
    showAlert('No se pudo abrir Facebook', 'Intenta de nuevo.');
  }
}
