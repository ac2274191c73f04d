/** Facebook's login has no part for the browser build. */
export const facebookSdk = {
  isPresent: (): boolean => false,
  logIn: async (): Promise<{ isCancelled: boolean; token?: string }> => ({ isCancelled: true }),
};
