import { createURL } from 'expo-linking';
import { maybeCompleteAuthSession, openAuthSessionAsync } from 'expo-web-browser';

/** The redirect URL by which another site's sign-in page returns to a route of the app. */
export const returnLink = (route: string, queryParams: Record<string, string>): string =>
  createURL(route, { queryParams });

/** Opens another site's sign-in page over the app. Resolves when it closes, signed in or not. */
export async function openSignInPage(address: string, returnTo: string): Promise<void> {
  await openAuthSessionAsync(address, returnTo);
}

/** In the browser, closes the sign-in popup once it has been redirected back to the app. */
export const endSignInPage = maybeCompleteAuthSession;
