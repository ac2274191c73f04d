import { NativeModules } from 'react-native';

/** The calls the app makes to Facebook's login SDK, which not every build includes. */
export const facebookSdk = {
  isPresent: (): boolean => !!NativeModules.FBLoginManager && !!NativeModules.FBSettings,

  /** Opens Facebook's consent dialog. The SDK is loaded on first use. */
  logIn: async (nonce: string): Promise<{ isCancelled: boolean; token?: string }> => {
    const { AccessToken, LoginManager, Settings } = await import('react-native-fbsdk-next');
    Settings.initializeSDK();
    const { isCancelled } = await LoginManager.logInWithPermissions(
      ['public_profile'],
      'limited',
      nonce,
    );
    if (isCancelled) return { isCancelled };
    const token = (await AccessToken.getCurrentAccessToken())?.accessToken;
    // The SDK would keep the token on the phone in plain text, in backups too, and for the next
    // user.
    LoginManager.logOut();
    return { isCancelled: false, token };
  },
};
