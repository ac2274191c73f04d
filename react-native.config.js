const { env } = process;

module.exports = {
  dependencies: {
    // Leave out the Facebook SDK if it isn't configured: it would crash the app at start-up.
    'react-native-fbsdk-next':
      env.VELMORA_FACEBOOK_APP_ID && env.VELMORA_FACEBOOK_CLIENT_TOKEN
        ? {}
        : { platforms: { android: null } },
  },
};
