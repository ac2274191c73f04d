import {
  AndroidConfig,
  withAndroidColorsNight,
  withAndroidManifest,
  withProjectBuildGradle,
  type ConfigPlugin,
} from 'expo/config-plugins';

const SDK_LEVEL = 'ext.TwilioVoiceReactNative_compileSdkVersion = ext.compileSdkVersion';

/** What the calling library needs of the Android project around it. */
const withCalls: ConfigPlugin = (config) => {
  config = AndroidConfig.Permissions.withPermissions(config, [
    'android.permission.BLUETOOTH_CONNECT',
  ]);
  config = withAndroidManifest(config, (native) => {
    const { modResults: manifest } = native;
    AndroidConfig.Manifest.ensureToolsAvailable(manifest);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest);
    // Its own receiver of push messages would keep them from the notifications; ours serves both.
    const name = 'com.twiliovoicereactnative.VoiceFirebaseMessagingService';
    application.service = [
      ...(application.service ?? []).filter(({ $ }) => $['android:name'] !== name),
      { $: { 'android:name': name, 'tools:node': 'remove' } },
    ];
    return native;
  });
  // In dark mode, which the app is always in, the library's red would take the place of its colour.
  config = withAndroidColorsNight(config, (native) => {
    native.modResults = AndroidConfig.Colors.assignColorValue(native.modResults, {
      name: 'colorPrimary',
      value: native.primaryColor,
    });
    return native;
  });
  // Left alone it builds for an older Android than the libraries beside it allow.
  return withProjectBuildGradle(config, (native) => {
    const { contents } = native.modResults;
    if (!contents.includes(SDK_LEVEL)) native.modResults.contents = `${contents}\n${SDK_LEVEL}\n`;
    return native;
  });
};

export default withCalls;
