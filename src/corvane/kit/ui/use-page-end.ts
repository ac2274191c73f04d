import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { spacing } from '@/corvane/kit/theme/tokens';

/**
 * The space to leave free below a page's content, in dp. It is at least the height of the phone's
 * navigation bar, which covers the end of the page.
 */
export function usePageEnd(usual: number = spacing.xxl): number {
  return Math.max(usual, useSafeAreaInsets().bottom + spacing.lg);
}
