import { PixelRatio, Platform } from 'react-native';

/**
 * A thread auto-scrolls to new messages while it is within this distance of the newest, in points.
 */
export const NEAR_THE_NEWEST = 80;

/**
 * The `maintainVisibleContentPosition` of an inverted message list: scrolls to new messages if the
 * user is at the newest, and otherwise keeps the scroll position.
 */
export const HOLD_WHAT_IS_READ = {
  minIndexForVisible: 0,
  // Android expects this threshold in physical pixels.
  autoscrollToTopThreshold:
    Platform.OS === 'android'
      ? PixelRatio.getPixelSizeForLayoutSize(NEAR_THE_NEWEST)
      : NEAR_THE_NEWEST,
};
