/*
 * Renders one collapsible card whose open state belongs to the parent: `open` comes in, and a tap
 * only asks for a change through `onToggle`. The press handler notes in a ref whether the tap is
 * about to open the card, and the layout event that follows hands the new position to `onOpened`.
 * The children are mounted only while the card is open, so state kept inside them is lost when it
 * closes.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useRef, type PropsWithChildren } from 'react';
import { Pressable, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import type { IconName } from '@/core/ui/icon-name';
import { OnCard } from '@/core/ui/on-card';

type Props = PropsWithChildren<{
  /** The title of the section. Like `detail`, it is shown in Spanish in every language. */
  name: string;
  detail: string;
  icon: IconName;
  open: boolean;
  onToggle: () => void;
  /**
   * Called with the card's position after a tap has opened it: a section closing above may have
   * moved it.
   */
  onOpened: (y: number) => void;
}>;

/** A section of the settings that can be expanded and collapsed. */
export function SectionCard({ name, detail, icon, open, onToggle, onOpened, children }: Props) {
  const { C, st } = useThemeStyles(styles);
  // Kept in a ref because the press handler writes it and a later layout event reads it, and
  // neither needs a new render.
  const opening = useRef(false);

  return (
    <View
      style={st.card}
      onLayout={({ nativeEvent: { layout } }) => {
        // Layout events also come on mount and when a neighbour moves the card. The flag lets just
        // the first one after an opening tap through, so the page doesn't scroll at other times.
        if (opening.current) onOpened(layout.y);
        opening.current = false;
      }}
    >
      <Pressable
        role="button"
        aria-expanded={open}
        style={({ pressed }) => [st.header, pressed && st.pressed]}
        onPress={() => {
          // `open` still has its value from before the tap: a closed card sets the flag to true,
          // an open one to false.
          opening.current = !open;
          onToggle();
        }}
      >
        <View style={st.icon}>
          <Ionicons name={icon} size={22} color={C.accent} aria-hidden />
        </View>
        <View style={st.texts}>
          <AppText kind="strong">{name}</AppText>
          <AppText kind="detail">{detail}</AppText>
        </View>
        <Ionicons
          name={open ? 'chevron-up' : 'chevron-forward'}
          size={20}
          color={C.muted}
          aria-hidden
        />
      </Pressable>
      {open && (
        <View style={st.content}>
          <OnCard value>{children}</OnCard>
        </View>
      )}
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    card: {
      overflow: 'hidden',
      borderRadius: 14,
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.card,
    },
    header: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 72, padding: 14 },
    pressed: { opacity: 0.6 },
    icon: {
      width: 44,
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 12,
      backgroundColor: C.accentSoft,
    },
    texts: { flex: 1, gap: 2 },
    content: { gap: 20, paddingHorizontal: 14, paddingTop: 6, paddingBottom: 18 },
  }) as const;
