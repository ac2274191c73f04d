/** What native libraries offer to stand in for them in tests of components. */
jest.mock('react-native-keyboard-controller', () =>
  require('react-native-keyboard-controller/jest'),
);
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
jest.mock('@expo/vector-icons/Ionicons', () => 'Icon');
/** The phone's key store. */
jest.mock('expo-secure-store', () => {
  const values = new Map<string, string>();
  return {
    getItemAsync: async (key: string) => values.get(key) ?? null,
    setItemAsync: async (key: string, value: string) => void values.set(key, value),
    deleteItemAsync: async (key: string) => void values.delete(key),
  };
});
/** Lists draw the rows that fit into their place, which has no size in tests. */
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => {
  const measure = (width: number, height: number) => () => ({ x: 0, y: 0, width, height });
  return {
    ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
    measureParentSize: measure(400, 900),
    measureFirstChildLayout: measure(400, 900),
    measureItemLayout: measure(400, 300),
  };
});
/** Nobody draws a row aside in tests: what that uncovers stands beside it. */
jest.mock('react-native-gesture-handler/ReanimatedSwipeable', () => {
  const { createElement, Fragment } = jest.requireActual('react');
  const still = { value: 0 };
  return (row: { renderRightActions: (...drawn: object[]) => null; children: null }) =>
    createElement(Fragment, null, row.renderRightActions(still, still), row.children);
});
/** The script goes on in tests, where the phone would start it anew. */
jest.mock('@/core/device/fresh-start', () => ({
  isFreshStart: false,
  startAnew: jest.fn(async () => undefined),
}));
/** Tests tap one thing after the other in no time, and mean each tap. */
jest.mock('@/core/device/use-settled', () => ({
  ...jest.requireActual('@/core/device/use-settled'),
  useResting: () => false,
}));
/** Sound, which nobody hears in tests. */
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
/** Tests that run the whole app need more of a phone, and a server. */
if ((globalThis as any).isWholeApp) module.exports = require('./phone/setup');
