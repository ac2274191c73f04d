/*
 * Draws a rating as a row of five stars, with a label for screen readers that keeps the unrounded
 * value.
 */
import { StyleSheet, View } from 'react-native';

import { Icon } from '@/corvane/kit/icons/icon';
import { colors } from '@/corvane/kit/theme/tokens';

export function Stars({ rating }: { rating: number }) {
  // Whole stars only: 4.4 fills four, 4.5 fills five. A value above 5 fills all five.
  const full = Math.round(rating);
  return (
    <View style={styles.row} role="img" aria-label={`${rating} of 5 stars`}>
      {[1, 2, 3, 4, 5].map((star) => (
        <Icon
          key={star}
          name={star <= full ? 'star' : 'star-outline'}
          size={13}
          color={star <= full ? colors.text : colors.textMuted}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 2 } });
