import { createURL } from 'expo-linking';
import { maybeCompleteAuthSession, openAuthSessionAsync } from 'expo-web-browser';

/** The address at which another site's sign-in page hands back to a route of the app. */
export const returnLink = (route: string, queryParams: Record<string, string>): string =>
  createURL(route, { queryParams });

/** Opens another site's sign-in page over the app. Resolves when it is closed, however that came. */
export async function openSignInPage(address: string, returnTo: string): Promise<void> {
  await openAuthSessionAsync(address, returnTo);
}

/** Closes the page that a browser opened to sign in, once it is back at the app. */
export const endSignInPage = maybeCompleteAuthSession;
