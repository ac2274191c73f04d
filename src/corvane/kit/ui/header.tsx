import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import type { Href } from '@/corvane/kit/navigation/router';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

import { BackButton } from './back-button';

type Props = {
  title: string;
  right?: ReactNode;
  /**
   * The route that the back button opens if there is no previous screen. Defaults to the business
   * area's home.
   */
  fallback?: Href;
};

/**
 * The header of a list screen: a back button and a large title. Detail and settings screens use
 * `ScreenHeader`.
 */
export function Header({ title, right, fallback }: Props) {
  return (
    <View style={styles.row}>
      <BackButton fallback={fallback} />
      <Text style={styles.title} role="heading" numberOfLines={1}>
        {title}
      </Text>
      {right}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    minHeight: 60,
    paddingLeft: spacing.sm,
    paddingRight: spacing.lg,
    paddingVertical: spacing.sm,
  },
  title: { flex: 1, fontFamily: fonts.semibold, fontSize: 24, lineHeight: 36, color: colors.text },
});
