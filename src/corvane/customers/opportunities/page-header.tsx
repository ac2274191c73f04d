/*
 * Lays out a page's top bar with an icon button on the left and a one-line title in the middle.
 * The props other than `title` go to the button unchanged.
 */
import { StyleSheet, Text, View } from 'react-native';

import type { IconName } from '@/corvane/kit/icons/icon';
import { spacing } from '@/corvane/kit/theme/tokens';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { text } from '@/corvane/kit/ui/styles';

type Props = { title: string; icon: IconName; label: string; onPress: () => void };

/** The header of a page over the board: its close or back button, then the title. */
export function PageHeader({ title, ...way }: Props) {
  return (
    <View style={styles.row}>
      <IconButton {...way} />
      <Text style={[text.heading, styles.title]} role="heading" numberOfLines={1}>
        {title}
      </Text>
      <View style={styles.balance} />
    </View>
  );
}

/**
 * The empty `balance` view takes up 40 on the right to offset the button, so that the title is
 * centered in the whole row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    paddingHorizontal: spacing.sm,
  },
  title: { flex: 1, textAlign: 'center' },
  balance: { width: 40 },
});
