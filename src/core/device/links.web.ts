import { isOpenable, isWebAddress } from './link-rules';

/** Opens an address outside the app. False when it may not be opened or the browser refuses. */
export async function openLink(address: string, mayOpen = isOpenable): Promise<boolean> {
  if (!mayOpen(address)) return false;
  if (isWebAddress(address)) return openWindow(address) !== null;
  // Calls and messages are handed to another program: no window is wanted for them.
  window.open(address, '_self');
  return true;
}

/** Opens a web page beside the app. Resolves to true when it was closed, to false when none opened. */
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

/** The feature "noopener" would hide whether a window opened, so the way back is cut by hand. */
function openWindow(address: string): Window | null {
  // Browsers throw at an address that they can't read.
  if (!URL.canParse(address)) return null;
  const opened = window.open(address, '_blank');
  if (opened) opened.opener = null;
  return opened;
}
