import { colors } from '@/corvane/kit/theme/tokens';

/** The appearance of the pull-to-refresh indicator in the business area. */
export const refreshLook = {
  accessibilityLabel: 'Refresh',
  colors: [colors.brand],
  tintColor: colors.brand,
  progressBackgroundColor: colors.surface4,
};
