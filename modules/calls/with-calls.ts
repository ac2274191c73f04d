import {
  AndroidConfig,
  withAndroidColorsNight,
  withAndroidManifest,
  withProjectBuildGradle,
  type ConfigPlugin,
} from 'expo/config-plugins';

const SDK_LEVEL = 'ext.TwilioVoiceReactNative_compileSdkVersion = ext.compileSdkVersion';

/** The Expo config plugin that adapts the Android project to the calling library. */
const withCalls: ConfigPlugin = (config) => {
  config = AndroidConfig.Permissions.withPermissions(config, [
    'android.permission.BLUETOOTH_CONNECT',
  ]);
  config = withAndroidManifest(config, (native) => {
    const { modResults: manifest } = native;
    AndroidConfig.Manifest.ensureToolsAvailable(manifest);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest);
    // Remove the library's own service for push messages. It would intercept notifications, too;
    // the app's `MessagingService` handles both.
    const name = 'com.twiliovoicereactnative.VoiceFirebaseMessagingService';
    application.service = [
      ...(application.service ?? []).filter(({ $ }) => $['android:name'] !== name),
      { $: { 'android:name': name, 'tools:node': 'remove' } },
    ];
    return native;
  });
  // The app is always in dark mode, for which the library defines a red primary colour. Restore the
  // app's own.
  config = withAndroidColorsNight(config, (native) => {
    native.modResults = AndroidConfig.Colors.assignColorValue(native.modResults, {
      name: 'colorPrimary',
      value: native.primaryColor,
    });
    return native;
  });
  // By default, the library compiles against an Android SDK that is too old for its dependencies.
  return withProjectBuildGradle(config, (native) => {
    const { contents } = native.modResults;
    if (!contents.includes(SDK_LEVEL)) native.modResults.contents = `${contents}\n${SDK_LEVEL}\n`;
    return native;
  });
};

export default withCalls;
