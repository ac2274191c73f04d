import { isOpenable, isWebAddress } from './link-rules';

/** Opens a URL outside the app. False if `mayOpen` rejects it or the browser blocks it. */
export async function openLink(address: string, mayOpen = isOpenable): Promise<boolean> {
  if (!mayOpen(address)) return false;
  if (isWebAddress(address)) return openWindow(address) !== null;
  // Calls and messages go to another program and need no new window.
  window.open(address, '_self');
  return true;
}

/**
 * Opens a web page in a new window. Resolves to true once it is closed, to false if it didn't open.
 */
export async function openInApp(address: string): Promise<boolean> {
  const opened = isWebAddress(address) ? openWindow(address) : null;
  if (!opened) return false;
  await new Promise<void>((resolve) => {
    const timer = setInterval(() => {
      if (!opened.closed) return;
      clearInterval(timer);
      resolve();
    }, 300);
  });
  return true;
}

/** "noopener" would hide whether the window opened, so `opener` is cleared by hand. */
function openWindow(address: string): Window | null {
  // `window.open` throws on an invalid URL.
  if (!URL.canParse(address)) return null;
  const opened = window.open(address, '_blank');
  if (opened) opened.opener = null;
  return opened;
}
