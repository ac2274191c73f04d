import { PixelRatio, Platform } from 'react-native';

/** How near its newest message a thread still follows what arrives, in points. */
export const NEAR_THE_NEWEST = 80;

/**
 * The `maintainVisibleContentPosition` of an inverted list of messages: new ones show when one reads
 * the newest, and leave everything in its place further up.
 */
export const HOLD_WHAT_IS_READ = {
  minIndexForVisible: 0,
  // Android takes it in the screen's own pixels.
  autoscrollToTopThreshold:
    Platform.OS === 'android'
      ? PixelRatio.getPixelSizeForLayoutSize(NEAR_THE_NEWEST)
      : NEAR_THE_NEWEST,
};
