import type { PropsWithChildren } from 'react';
import { Pressable, View, type StyleProp, type ViewStyle } from 'react-native';

import { useSideMargins } from './side-margins';
import { uiStyles } from './styles';

type Props = PropsWithChildren<{
  onPress?: () => void;
  /** Opens what can be done to it. */
  onLongPress?: () => void;
  /** What a screen reader calls it, where its texts together say too much. */
  label?: string;
  style?: StyleProp<ViewStyle>;
}>;

/** A row of a list that holds whatever the screen puts in it. */
export function ListCard({ onPress, onLongPress, label, children, style }: Props) {
  const margins = useSideMargins();
  // What can't be pressed must not switch off the buttons in it.
  if (!onPress) {
    return (
      <View aria-label={label} style={[uiStyles.listCard, margins, style]}>
        {children}
      </View>
    );
  }
  return (
    <Pressable
      role="button"
      aria-label={label}
      style={({ pressed }) => [uiStyles.listCard, margins, pressed && uiStyles.pressed, style]}
      onPress={onPress}
      onLongPress={onLongPress}
      delayLongPress={300}
    >
      {children}
    </Pressable>
  );
}
