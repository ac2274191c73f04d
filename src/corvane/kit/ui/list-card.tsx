import type { PropsWithChildren } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';

import { useSideMargins } from './side-margins';
import { uiStyles } from './styles';

type Props = PropsWithChildren<{
  onPress?: () => void;
  /** What a screen reader calls it, where its texts together say too much. */
  label?: string;
  style?: StyleProp<ViewStyle>;
}>;

/** A row of a list that holds whatever the screen puts in it. */
export function ListCard({ onPress, label, children, style }: Props) {
  const margins = useSideMargins();
  return (
    <Pressable
      role={onPress && 'button'}
      aria-label={label}
      disabled={!onPress}
      style={({ pressed }) => [uiStyles.listCard, margins, pressed && uiStyles.pressed, style]}
      onPress={onPress}
    >
      {children}
    </Pressable>
  );
}
