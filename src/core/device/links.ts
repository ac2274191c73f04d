import { openBrowserAsync } from 'expo-web-browser';
import { AppState, Linking } from 'react-native';

import { isOpenable, isWebAddress } from './link-rules';

/** Opens an address outside the app. False when it may not be opened or nothing opens it. */
export async function openLink(address: string, mayOpen = isOpenable): Promise<boolean> {
  if (!mayOpen(address)) return false;
  try {
    await Linking.openURL(address);
    return true;
  } catch {
    return false;
  }
}

/** Opens a web page over the app. Resolves to true when it was closed, to false when none opened. */
export async function openInApp(address: string): Promise<boolean> {
  if (!isWebAddress(address)) return false;
  // Android tells when the page opens, not when it closes: then the app comes back to the front.
  let listener: { remove(): void } | undefined;
  const closed = new Promise<void>((resolve) => {
    let covered = false;
    listener = AppState.addEventListener('change', (state) => {
      if (state !== 'active') covered = true;
      else if (covered) resolve();
    });
  });
  try {
    await openBrowserAsync(address);
    await closed;
    return true;
  } catch {
    return false;
  } finally {
    listener?.remove();
  }
}
