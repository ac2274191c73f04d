import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { spacing } from '@/corvane/kit/theme/tokens';
import { text } from '@/corvane/kit/ui/styles';

type Props = {
  /** The number of entries in the tab, or the status of the search for more. */
  message: string;
  /** The buttons that add entries to the tab. */
  children: ReactNode;
};

export const TabHead = ({ message, children }: Props) => (
  <View style={styles.head}>
    <Text style={text.name} role="status" accessibilityLiveRegion="polite">
      {message}
    </Text>
    <View style={styles.buttons}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  head: { gap: spacing.sm, marginHorizontal: spacing.lg, marginVertical: spacing.md },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
