import { NativeModules } from 'react-native';

/** Shows Facebook's own share dialog. False when this phone can't, whatever the reason. */
export async function shareInFacebookApp(link: string): Promise<boolean> {
  if (!NativeModules.FBShareDialog || !NativeModules.FBSettings) return false;
  try {
    const { Settings, ShareDialog } = await import('react-native-fbsdk-next');
    Settings.initializeSDK();
    ShareDialog.setMode('native');
    const content = { contentType: 'link', contentUrl: link } as const;
    if (!(await ShareDialog.canShow(content))) return false;
    await ShareDialog.show(content);
    return true;
  } catch {
    return false;
  }
}
