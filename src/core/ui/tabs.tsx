/*
 * Draws one button per entry of `names` and reports a press through `onChoose`. It holds no state:
 * the chosen tab is whatever the parent passes as `current`, so the highlight moves only when the
 * parent renders again with a new value. The colours come from the active theme through `styles`.
 */
import { Pressable, Text, View, type StyleProp, type ViewStyle } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

type Props<Tab extends string> = {
  /** The tabs' names, in display order and in the user's language. */
  names: Record<Tab, string>;
  current: Tab;
  /**
   * Also called when the current tab is pressed again, so it must tolerate a repeated choice.
   */
  onChoose: (tab: Tab) => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A row of tabs to switch between views. */
export function Tabs<Tab extends string>(props: Props<Tab>) {
  const { names, current, onChoose, disabled = false, style } = props;
  const { st } = useThemeStyles(styles);
  // Tabs follow the key order of `names`: insertion order, except that keys looking like integers
  // come first, ascending.
  return (
    <View style={[st.tabs, style]} role="tablist">
      {(Object.keys(names) as Tab[]).map((tab) => (
        <Pressable
          key={tab}
          role="tab"
          aria-selected={tab === current}
          disabled={disabled}
          style={({ pressed }) => [
            st.tabButton,
            tab === current && st.current,
            pressed && st.pressed,
          ]}
          onPress={() => onChoose(tab)}
        >
          <Text style={[st.tabText, tab === current && st.currentText]}>{names[tab]}</Text>
        </Pressable>
      ))}
    </View>
  );
}

/**
 * `as const` keeps literals such as 'row' from widening to `string`, which the style types don't
 * accept.
 */
const styles = (C: Tema) =>
  ({
    tabs: { flexDirection: 'row', gap: 8 },
    tabButton: {
      flex: 1,
      minHeight: 44,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 12,
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.card,
    },
    current: { borderColor: C.accent, backgroundColor: C.accentSoft },
    pressed: { opacity: 0.7 },
    tabText: { fontSize: 15, color: C.text },
    currentText: { fontWeight: '600', color: C.accent },
  }) as const;
