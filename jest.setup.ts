// The native libraries' own mocks.
jest.mock('react-native-keyboard-controller', () =>
  require('react-native-keyboard-controller/jest'),
);
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
jest.mock('@expo/vector-icons/Ionicons', () => 'Icon');
// An in-memory version of the phone's secure store.
jest.mock('expo-secure-store', () => {
  const values = new Map<string, string>();
  return {
    getItemAsync: async (key: string) => values.get(key) ?? null,
    setItemAsync: async (key: string, value: string) => void values.set(key, value),
    deleteItemAsync: async (key: string) => void values.delete(key),
  };
});
// Lists only render the rows that fit. Views have no size in tests, so give them one.
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => {
  const measure = (width: number, height: number) => () => ({ x: 0, y: 0, width, height });
  return {
    ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
    measureParentSize: measure(400, 900),
    measureFirstChildLayout: measure(400, 900),
    measureItemLayout: measure(400, 300),
  };
});
// Tests can't swipe a row, so render its hidden buttons next to it.
jest.mock('react-native-gesture-handler/ReanimatedSwipeable', () => {
  const { createElement, Fragment } = jest.requireActual('react');
  const still = { value: 0 };
  return (row: { renderRightActions: (...drawn: object[]) => null; children: null }) =>
    createElement(Fragment, null, row.renderRightActions(still, still), row.children);
});
// Tests can't restart the app's JavaScript.
jest.mock('@/core/device/fresh-start', () => ({
  isFreshStart: false,
  startAnew: jest.fn(async () => undefined),
}));
// Tests tap quickly, so don't ignore taps after an overlay has closed, as the app does.
jest.mock('@/core/device/use-settled', () => ({
  ...jest.requireActual('@/core/device/use-settled'),
  useResting: () => false,
}));
// A silent audio player.
jest.mock('expo-audio', () => ({
  useAudioPlayer: () => ({
    addListener: () => ({ remove: () => {} }),
    play: () => {},
    pause: () => {},
    seekTo: async () => {},
  }),
  useAudioPlayerStatus: () => ({ playing: false }),
  setAudioModeAsync: async () => {},
}));
// Tests that run the whole app need more native mocks, and the stand-in server.
if ((globalThis as any).isWholeApp) module.exports = require('./phone/setup');
