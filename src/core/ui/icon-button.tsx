import Ionicons from '@expo/vector-icons/Ionicons';
import { use } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import type { IconName } from './icon-name';
import { SavingContext } from './saving-context';

type Props = {
  icon: IconName;
  /** The label for screen readers. */
  label: string;
  onPress: () => void;
  /** A filled round button, for the main action of a screen, such as writing or sending. */
  primary?: boolean;
  /** The icon's colour. Defaults to the text colour. */
  color?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A button with only an icon, in a touch area of sufficient size. */
export function IconButton(props: Props) {
  const { icon, label, onPress, primary = false, color, disabled = false, style } = props;
  const { C, st } = useThemeStyles(styles);
  const off = use(SavingContext) || disabled;

  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={off}
      style={({ pressed }) => [
        st.touch,
        primary && st.disc,
        pressed && st.pressed,
        off && st.off,
        style,
      ]}
      onPress={() => onPress()}
    >
      <Ionicons
        name={icon}
        size={primary ? 20 : 24}
        color={color ?? (primary ? C.onAccent : C.text)}
      />
    </Pressable>
  );
}

const styles = (C: Tema) =>
  ({
    touch: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
    disc: { width: 48, height: 48, borderRadius: 24, backgroundColor: C.accent },
    pressed: { opacity: 0.5 },
    off: { opacity: 0.4 },
  }) as const;
