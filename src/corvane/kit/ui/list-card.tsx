import type { PropsWithChildren, ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { spacing } from '@/corvane/kit/theme/tokens';

import { useSideMargins } from './side-margins';
import { uiStyles } from './styles';

type Props = PropsWithChildren<{
  onPress?: () => void;
  /** Called on a long press, for example to open a menu of actions for the row. */
  onLongPress?: () => void;
  /** The row's label for screen readers, which otherwise read out all of its texts. */
  label?: string;
  /**
   * The row's buttons. They sit beside the pressable area: inside it, screen readers can't reach
   * them.
   */
  buttons?: ReactNode;
  style?: StyleProp<ViewStyle>;
}>;

/**
 * A row of a list, with any content. For a row with a title, a subtitle and a status, use
 * `ListItem`.
 */
export function ListCard({ onPress, onLongPress, label, buttons, children, style }: Props) {
  const card = [uiStyles.listCard, useSideMargins(), style];
  // A plain view, since a disabled `Pressable` would also disable the buttons inside it.
  if (!onPress) {
    return (
      <View aria-label={label} style={card}>
        {children}
        {buttons}
      </View>
    );
  }
  const press = { role: 'button', 'aria-label': label, onPress, onLongPress } as const;
  if (!buttons) {
    return (
      <Pressable
        {...press}
        style={({ pressed }) => [card, pressed && uiStyles.pressed]}
        delayLongPress={300}
      >
        {children}
      </Pressable>
    );
  }
  return (
    <View style={card}>
      <Pressable
        {...press}
        hitSlop={spacing.md}
        style={({ pressed }) => [styles.content, pressed && uiStyles.pressed]}
        delayLongPress={300}
      >
        {children}
      </Pressable>
      {buttons}
    </View>
  );
}

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minWidth: 0,
  },
});
