import type { ExpoConfig } from 'expo/config';
import { AndroidConfig, withAndroidManifest, withAndroidStyles } from 'expo/config-plugins';

/**
 * Everything a build takes from its environment stands here. Without any of it the app runs against
 * the stand-in server, and what needs a missing setting is simply not offered. After a change of the
 * Facebook or Firebase settings the Android project has to be made anew (expo prebuild --clean).
 */
const { env } = process;

/** Without https between the app and its server, as when the app is tried, nothing else needs it. */
const plainServer = (env.VELMORA_API_ROOT ?? 'http:').startsWith('http:');

/** The design tool gets the member's session, so that must not travel in plain text. */
function designToolOrigin(): string | undefined {
  if (!env.VELMORA_DESIGN_TOOL_ROOT) return undefined;
  const { protocol, origin } = new URL(env.VELMORA_DESIGN_TOOL_ROOT);
  if (protocol === 'https:' || (protocol === 'http:' && plainServer)) return origin;
  throw new Error('VELMORA_DESIGN_TOOL_ROOT has to begin with https://');
}

const facebook = Boolean(env.VELMORA_FACEBOOK_APP_ID && env.VELMORA_FACEBOOK_CLIENT_TOKEN);

/** What the app itself reads of it, through src/core/build.ts. Nothing here is secret: it ships. */
const extra = {
  apiRoot: env.VELMORA_API_ROOT,
  chatRoot: env.VELMORA_CHAT_ROOT,
  designToolOrigin: designToolOrigin(),
  pushProjectId: env.VELMORA_PUSH_PROJECT_ID,
  /** Firebase carries push messages and incoming calls to an Android phone. */
  firebase: Boolean(env.VELMORA_GOOGLE_SERVICES_FILE),
  mapTileKey: env.VELMORA_MAP_TILE_KEY,
  /** The host of the page where cards are charged. The store sends people to no other. */
  checkoutHost: env.VELMORA_CHECKOUT_HOST ?? 'checkout.stripe.com',
  /** One more place to pay, to try purchases without a card: a whole origin. */
  checkoutTrialOrigin: env.VELMORA_CHECKOUT_TRIAL_ORIGIN,
  facebookLoginEnabled: facebook && env.VELMORA_FACEBOOK_LOGIN !== 'off',
  facebookNativeSharing: facebook && env.VELMORA_FACEBOOK_SHARING !== 'off',
};
export type BuildSettings = typeof extra;

/** Android finds a font for bold text only when it knows the font's weight from the start. */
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
  // The app has looks of its own. On a light phone, a white band would lie behind the buttons of its
  // navigation bar.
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
    // Brought along by libraries: the app shows no advertising, draws over no other app and unlocks
    // no phone.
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
    // The app opens on plain black and brings its logo in by itself.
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

/** The caret of text fields and its handles, which Android would draw in a teal of its own. */
const withCaretColour = withAndroidStyles(config, (native) => {
  native.modResults = AndroidConfig.Styles.assignStylesValue(native.modResults, {
    add: true,
    parent: AndroidConfig.Styles.getAppThemeGroup(),
    name: 'colorAccent',
    value: '#CB9A4B',
  });
  return native;
});

/** Android refuses plain http unless the app asks for it, which only a server without https needs. */
export default withAndroidManifest(withCaretColour, (native) => {
  const application = AndroidConfig.Manifest.getMainApplicationOrThrow(native.modResults);
  application.$['android:usesCleartextTraffic'] = plainServer ? 'true' : 'false';
  return native;
});
