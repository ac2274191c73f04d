import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import type { Href } from '@/corvane/kit/navigation/router';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

import { BackButton } from './back-button';

type Props = {
  title: string;
  right?: ReactNode;
  /** Where the way back leads on a screen that was opened directly: home, when left out. */
  fallback?: Href;
};

/** The head of the area's lists. Detail and settings screens have `ScreenHeader`. */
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
