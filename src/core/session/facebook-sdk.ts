import { NativeModules } from 'react-native';

/** What the app needs of Facebook's login, which not every build carries. */
export const facebookSdk = {
  isPresent: (): boolean => !!NativeModules.FBLoginManager && !!NativeModules.FBSettings,

  /** Lets the person agree in Facebook's own dialog. Loaded on first use only. */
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
    // The SDK would keep it on the phone in plain text, also in backups and for the next person.
    LoginManager.logOut();
    return { isCancelled: false, token };
  },
};
