/*
 * Renders one labelled row and leaves it out when there is nothing to tell, so callers can pass
 * optional fields without checking them first.
 */
import { Pressable, StyleSheet, Text } from 'react-native';

import { FieldRow } from '@/corvane/kit/ui/card';
import { text, uiStyles } from '@/corvane/kit/ui/styles';

type Props = { label: string; value?: string | number | null; onPress?: () => void };

/** A labelled fact about a lead. Hidden without a value, and shown as a link with `onPress`. */
export function Fact({ label, value, onPress }: Props) {
  // Null, undefined and an empty string hide the row, but a 0 is still shown. Because this check
  // comes first, `onPress` can't be tapped for a missing value, which callers rely on when they
  // write `email!`.
  if (value == null || value === '') return null;
  if (!onPress) return <FieldRow label={label} value={value} />;
  return (
    <FieldRow label={label}>
      <Pressable
        role="link"
        hitSlop={8}
        style={({ pressed }) => [styles.link, pressed && uiStyles.pressed]}
        onPress={onPress}
      >
        <Text style={[text.smallName, styles.text]} numberOfLines={3}>
          {value}
        </Text>
      </Pressable>
    </FieldRow>
  );
}

const styles = StyleSheet.create({
  link: { flexShrink: 1 },
  text: { textAlign: 'right', textDecorationLine: 'underline' },
});
