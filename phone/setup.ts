import './network';
import Constants from 'expo-constants';

import { startServer } from './server';

/** Sets up the global objects of React Native that Node lacks or implements differently. */
const { installFormDataPatch } = jest.requireActual('expo/src/winter/FormData');
const { default: PhoneFormData } = jest.requireActual('react-native/Libraries/Network/FormData');
const { default: XMLHttpRequest } = jest.requireActual(
  'react-native/Libraries/Network/XMLHttpRequest',
);
installFormDataPatch(PhoneFormData);
Object.assign(globalThis, {
  FormData: PhoneFormData,
  XMLHttpRequest,
  navigator: { product: 'ReactNative' },
});

/* eslint-disable @typescript-eslint/no-require-imports */
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
jest.mock('pdfkit', () => (globalThis as any).requireOfNode('pdfkit'));
jest.mock('expo-notifications', () => require('./notifications'));
jest.mock('expo-image-picker', () => require('./pickers'));
jest.mock('expo-document-picker', () => require('./pickers'));

/** Starts the server before the app is imported, since the app reads the server's URL on import. */
module.exports = async () => {
  const { url } = await startServer();
  Object.assign(Constants, {
    __rawManifest_TEST: {
      extra: { apiRoot: url, checkoutTrialOrigin: url, pushProjectId: 'velmora' },
    },
  });
};
