/*
 * Shows the result of an action as an icon and a text. The banner's kind settles role, icon and
 * colours together; there is no state or timer here, so the caller decides when it appears and
 * goes.
 */
import { StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';
import { useSideMargins } from '@/corvane/kit/ui/side-margins';

import type { Banner } from './use-banner';

export function StatusBanner({ kind, text }: Banner) {
  // Every kind but 'err' is drawn as a success, so a third kind added to `Banner` would get the
  // checkmark too.
  const failed = kind === 'err';
  return (
    <View
      style={[styles.banner, useSideMargins()]}
      role={failed ? 'alert' : 'status'}
      accessibilityLiveRegion="polite"
    >
      <Icon
        name={failed ? 'alert-circle' : 'checkmark-circle'}
        size={18}
        color={failed ? colors.danger : colors.success}
      />
      <Text style={[styles.text, failed && styles.failed]}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    marginHorizontal: spacing.lg,
    marginBottom: spacing.md,
    padding: spacing.md,
    borderRadius: radius.md,
    backgroundColor: colors.surface3,
  },
  text: { flex: 1, fontFamily: fonts.medium, fontSize: 13, lineHeight: 19, color: colors.text },
  failed: { color: colors.danger },
});
