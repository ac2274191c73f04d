/** The browser build has no Facebook login. */
export const facebookSdk = {
  isPresent: (): boolean => false,
  logIn: async (): Promise<{ isCancelled: boolean; token?: string }> => ({ isCancelled: true }),
};
