import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { spacing } from '@/corvane/kit/theme/tokens';

/** What a page without a bottom bar leaves free below its content: the phone's own bar lies over it. */
export function usePageEnd(usual: number = spacing.xxl): number {
  return Math.max(usual, useSafeAreaInsets().bottom + spacing.lg);
}
