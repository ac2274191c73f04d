import { openBrowserAsync } from 'expo-web-browser';
import { AppState, Linking } from 'react-native';

import { isOpenable, isWebAddress } from './link-rules';

/** Opens a URL outside the app. False if `mayOpen` rejects it or no app handles it. */
export async function openLink(address: string, mayOpen = isOpenable): Promise<boolean> {
  if (!mayOpen(address)) return false;
  try {
    await Linking.openURL(address);
    return true;
  } catch {
    return false;
  }
}

/**
 * Opens a web page in an in-app browser. Resolves to true once it is closed, to false if it didn't
 * open.
 */
export async function openInApp(address: string): Promise<boolean> {
  if (!isWebAddress(address)) return false;
  // Android doesn't report that the page closed, so wait for the app to return to the foreground.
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
