import type { ExpoConfig } from 'expo/config';
import { AndroidConfig, withAndroidManifest, withAndroidStyles } from 'expo/config-plugins';

/**
 * The environment variables that configure a build. All are optional: by default the app uses the
 * stand-in server, and hides features whose settings are missing. After changing the Facebook or
 * Firebase settings, generate the Android project again with `expo prebuild --clean`.
 */
const { env } = process;

/** Whether the server uses plain http, as in development. Other URLs may then use http, too. */
const plainServer = (env.VELMORA_API_ROOT ?? 'http:').startsWith('http:');

/** The design tool's origin. It must use https, because the app sends it the member's session. */
function designToolOrigin(): string | undefined {
  if (!env.VELMORA_DESIGN_TOOL_ROOT) return undefined;
  const { protocol, origin } = new URL(env.VELMORA_DESIGN_TOOL_ROOT);
  if (protocol === 'https:' || (protocol === 'http:' && plainServer)) return origin;
  throw new Error('VELMORA_DESIGN_TOOL_ROOT has to begin with https://');
}

const facebook = Boolean(env.VELMORA_FACEBOOK_APP_ID && env.VELMORA_FACEBOOK_CLIENT_TOKEN);

/** The settings that the app reads at run time, through `src/core/build.ts`. They aren't secret. */
const extra = {
  apiRoot: env.VELMORA_API_ROOT,
  chatRoot: env.VELMORA_CHAT_ROOT,
  designToolOrigin: designToolOrigin(),
  pushProjectId: env.VELMORA_PUSH_PROJECT_ID,
  /** Whether Firebase is set up, which push notifications and incoming calls need. */
  firebase: Boolean(env.VELMORA_GOOGLE_SERVICES_FILE),
  mapTileKey: env.VELMORA_MAP_TILE_KEY,
  /** The host of the card checkout. The store opens no checkout page on another host. */
  checkoutHost: env.VELMORA_CHECKOUT_HOST ?? 'checkout.stripe.com',
  /** An additional origin for checkout pages, to try purchases without a card. */
  checkoutTrialOrigin: env.VELMORA_CHECKOUT_TRIAL_ORIGIN,
  facebookLoginEnabled: facebook && env.VELMORA_FACEBOOK_LOGIN !== 'off',
  facebookNativeSharing: facebook && env.VELMORA_FACEBOOK_SHARING !== 'off',
};
export type BuildSettings = typeof extra;

/** The app's fonts. They are listed with their weights, since Android can't find bold ones otherwise. */
const fonts = [
  'Montserrat_400Regular',
  'Montserrat_600SemiBold',
  'Montserrat_700Bold',
  'Montserrat_800ExtraBold',
  'Poppins_400Regular',
  'Poppins_500Medium',
  'Poppins_600SemiBold',
].map((fontFamily) => {
  const [family = '', cut = ''] = fontFamily.split('_');
  const path = `@expo-google-fonts/${family.toLowerCase()}/${cut}/${fontFamily}.ttf`;
  return { fontFamily, fontDefinitions: [{ path, weight: parseInt(cut) }] };
});

const config: ExpoConfig = {
  name: 'Velmora',
  slug: 'velmora',
  version: '1.0.0',
  scheme: 'velmora',
  orientation: 'portrait',
  // The app has its own themes. With the phone's light mode, Android would draw a white bar behind the
  // navigation buttons.
  userInterfaceStyle: 'dark',
  backgroundColor: '#000000',
  primaryColor: '#17191B',
  platforms: ['android', 'web'],
  icon: './assets/images/icon.png',
  android: {
    package: 'app.velmora',
    versionCode: 1,
    adaptiveIcon: {
      foregroundImage: './assets/images/icon-foreground.png',
      backgroundImage: './assets/images/icon-background.png',
      monochromeImage: './assets/images/icon-monochrome.png',
    },
    googleServicesFile: env.VELMORA_GOOGLE_SERVICES_FILE,
    // Permissions that libraries request but the app doesn't need.
    blockedPermissions: [
      'com.google.android.gms.permission.AD_ID',
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.DISABLE_KEYGUARD',
    ],
  },
  web: { output: 'single', bundler: 'metro', lang: 'es', favicon: './assets/images/favicon.png' },
  plugins: [
    './modules/calls/with-calls.ts',
    ['expo-router', { sitemap: false }],
    'expo-secure-store',
    ['expo-font', { android: { fonts } }],
    ['expo-status-bar', { style: 'light' }],
    // A black splash screen without an icon: the app animates its logo itself.
    [
      'expo-splash-screen',
      { backgroundColor: '#000000', android: { drawable: { icon: './assets/images/blank.xml' } } },
    ],
    [
      'expo-notifications',
      {
        icon: './assets/images/icon-notification.png',
        color: '#C59A4A',
        defaultChannel: 'default',
      },
    ],
    [
      'expo-image-picker',
      {
        photosPermission:
          'Velmora usa tus fotos para publicarlas o adjuntarlas cuando tú las eliges.',
        cameraPermission: 'Velmora usa la cámara para que hagas fotos de tus trabajos.',
        microphonePermission: 'Velmora usa el micrófono en notas de voz, dictado y llamadas.',
        colors: {
          cropToolbarColor: '#17191B',
          cropToolbarIconColor: '#FFFFFF',
          cropToolbarActionTextColor: '#D9B266',
          cropBackButtonIconColor: '#FFFFFF',
          cropBackgroundColor: '#000000',
        },
      },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission:
          'Velmora usa tu ubicación para mostrarte tapiceros cerca de ti y para registrar dónde fichas.',
      },
    ],
    [
      'expo-audio',
      {
        microphonePermission: 'Velmora usa el micrófono en notas de voz, dictado y llamadas.',
        enableBackgroundPlayback: false,
      },
    ],
    '@config-plugins/react-native-webrtc',
    ...(facebook
      ? [
          [
            'react-native-fbsdk-next',
            {
              appID: env.VELMORA_FACEBOOK_APP_ID,
              clientToken: env.VELMORA_FACEBOOK_CLIENT_TOKEN,
              displayName: 'Velmora',
              scheme: `fb${env.VELMORA_FACEBOOK_APP_ID}`,
              isAutoInitEnabled: false,
              autoLogAppEventsEnabled: false,
              advertiserIDCollectionEnabled: false,
              iosUserTrackingPermission: false,
            },
          ] as [string, object],
        ]
      : []),
  ],
  experiments: { reactCompiler: true, typedRoutes: true },
  extra,
};

/** Sets the colour of the text cursor and its handles, which is teal by default. */
const withCaretColour = withAndroidStyles(config, (native) => {
  native.modResults = AndroidConfig.Styles.assignStylesValue(native.modResults, {
    add: true,
    parent: AndroidConfig.Styles.getAppThemeGroup(),
    name: 'colorAccent',
    value: '#CB9A4B',
  });
  return native;
});

/** Allows plain http requests, which Android blocks by default, if the server needs them. */
export default withAndroidManifest(withCaretColour, (native) => {
  const application = AndroidConfig.Manifest.getMainApplicationOrThrow(native.modResults);
  application.$['android:usesCleartextTraffic'] = plainServer ? 'true' : 'false';
  return native;
});
