/*
 * Draws an icon and text as one button, in the colours the caller gives or the theme's muted one.
 * The caller holds all state but the pressed look.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, Text } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import type { IconName } from '@/core/ui/icon-name';

type Props = {
  icon: IconName;
  text: string | number;
  /** The button's accessibility label. */
  label: string;
  /**
   * Colours the text, and the icon too unless `iconColor` is given.
   */
  color?: string;
  /**
   * Applies to the icon alone, as for a logo whose text stays muted.
   */
  iconColor?: string;
  selected?: boolean;
  onPress: () => void;
};

/** A button below a post, such as the one that shares it: an icon and a short text. */
export function PostAction(props: Props) {
  const { C, st } = useThemeStyles(styles);
  const { icon, text, label, selected, onPress } = props;
  const color = props.color ?? C.muted;
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-selected={selected}
      onPress={onPress}
      style={({ pressed }) => [st.action, pressed && st.pressed]}
    >
      <Ionicons name={icon} size={24} color={props.iconColor ?? color} />
      <Text style={[st.text, { color }]}>{text}</Text>
    </Pressable>
  );
}

/**
 * The theme isn't needed, since the colours are set in the component.
 */
const styles = (_: Tema) =>
  ({
    action: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      minWidth: 44,
      minHeight: 44,
    },
    pressed: { opacity: 0.5 },
    text: { fontSize: 14, fontWeight: '500' },
  }) as const;
