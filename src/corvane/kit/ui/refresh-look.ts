import { colors } from '@/corvane/kit/theme/tokens';

/** Pull to refresh as the area draws it. */
export const refreshLook = {
  accessibilityLabel: 'Refresh',
  colors: [colors.brand],
  tintColor: colors.brand,
  progressBackgroundColor: colors.surface4,
};
