const { env } = process;

module.exports = {
  dependencies: {
    // Without its settings Facebook's library ends the app as soon as it starts, so it stays out.
    'react-native-fbsdk-next':
      env.VELMORA_FACEBOOK_APP_ID && env.VELMORA_FACEBOOK_CLIENT_TOKEN
        ? {}
        : { platforms: { android: null } },
  },
};
