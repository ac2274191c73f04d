import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

import { BackButton } from './back-button';

type Props = { title: string; right?: ReactNode };

/** The head of the area's lists. Detail and settings screens have `ScreenHeader`. */
export function Header({ title, right }: Props) {
  return (
    <View style={styles.row}>
      <BackButton />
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
  title: { flex: 1, fontFamily: fonts.semibold, fontSize: 24, color: colors.text },
});
