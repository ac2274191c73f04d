/*
 * Wraps a message row so that it can be opened or archived, with a different way to archive for
 * each kind of input. A swipe, a screen reader action and the browser's button all end in the same
 * `onArchive`. Taps and drags both pass through `useDrawnAside`, which supplies the row's press
 * handlers and is told when a drag starts and when the row settles.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useLayoutEffect, useRef, useState, type PropsWithChildren } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Swipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';

import { useHovered } from '@/core/device/use-hovered';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { IconButton } from '@/core/ui/icon-button';
import { useDrawnAside } from '@/core/ui/use-drawn-aside';

import { useMailWords } from './words';

type Props = PropsWithChildren<{
  /**
   * The id of the shown message. When a recycled row gets another message, its archive button is
   * hidden again.
   */
  of: number;
  /** The row's accessibility label. */
  label: string;
  /**
   * Gives the row the same background as while it is pressed.
   */
  highlighted: boolean;
  /**
   * Turns off swiping, opening and both archive buttons together.
   */
  disabled: boolean;
  onPress: () => void;
  onArchive: () => void;
}>;

/**
 * A row that uncovers its archive button when swiped left. On the phone, screen readers get a row
 * action for it. In the browser a button shows on hover and on focus.
 */
export function ArchivableRow(props: Props) {
  const { of, label, highlighted, disabled, onPress, onArchive, children } = props;
  const { C, st } = useThemeStyles(styles);
  const { t } = useMailWords();
  const archive = t('Archivar correo');
  const row = useRef<View>(null);
  // Null means that there is no hovering to track, which is how the phone is told apart from the
  // browser. False means a browser whose pointer is elsewhere, so the check below must compare
  // with null and not test for a falsy value.
  const hovered = useHovered(row);
  const inBrowser = hovered !== null;
  // Focus is tracked apart from hover because a keyboard user never hovers. The button beside the
  // row is made transparent rather than removed, so that it can still receive the focus that
  // reveals it.
  const [focused, setFocused] = useState(false);
  // The row takes its handlers from `press` and not from `onPress` directly, so that the hook
  // stands between a touch and the opening of the message.
  const { draw, release, press } = useDrawnAside(onPress);
  const swipeable = useRef<SwipeableMethods>(null);
  // The cleanup runs when `of` changes and on unmount, where the ref may already be empty. A
  // layout effect does this before the next paint; a plain effect could briefly show the new
  // message with the old one's button uncovered.
  useLayoutEffect(() => () => swipeable.current?.reset(), [of]);

  // There are no left actions and overshoot is off, so the row moves only to the left and no
  // further than the width of the action. The accessibility handler needn't check the action's
  // name, as `archive` is the only one offered.
  return (
    <View ref={row} style={st.ruled}>
      <Swipeable
        ref={swipeable}
        enabled={!disabled}
        overshootLeft={false}
        overshootRight={false}
        onSwipeableOpenStartDrag={draw}
        onSwipeableCloseStartDrag={draw}
        onSwipeableWillOpen={release}
        onSwipeableWillClose={release}
        renderRightActions={() => (
          <Pressable
            role="button"
            aria-label={archive}
            // Hidden in the browser, where keyboards and screen readers use the button that shows
            // on hover.
            aria-hidden={inBrowser}
            tabIndex={inBrowser ? -1 : 0}
            disabled={disabled}
            style={({ pressed }) => [st.action, (pressed || disabled) && st.dimmed]}
            onPress={onArchive}
          >
            <Ionicons name="archive-outline" size={22} color={C.onAccent} />
            <AppText kind="detail" style={st.actionText}>
              {t('Archivar')}
            </AppText>
          </Pressable>
        )}
      >
        <Pressable
          role="button"
          aria-label={label}
          accessibilityActions={[{ name: 'archive', label: archive }]}
          disabled={disabled}
          style={({ pressed }) => [st.row, (highlighted || pressed) && st.highlighted]}
          onAccessibilityAction={onArchive}
          {...press}
        >
          {children}
        </Pressable>
        {inBrowser && (
          <View
            style={[st.beside, !(hovered || focused) && st.unseen]}
            onFocus={() => setFocused(true)}
            onBlur={() => setFocused(false)}
          >
            <IconButton
              icon="archive-outline"
              label={archive}
              disabled={disabled}
              onPress={onArchive}
            />
          </View>
        )}
      </Swipeable>
    </View>
  );
}

/**
 * The action lies behind the row while it is closed, so `row` needs a background of its own to
 * cover it.
 */
const styles = (C: Tema) =>
  ({
    ruled: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: C.border },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 14,
      paddingHorizontal: 16,
      paddingVertical: 12,
      backgroundColor: C.bg,
    },
    highlighted: { backgroundColor: C.card },
    action: {
      width: 92,
      alignItems: 'center',
      justifyContent: 'center',
      gap: 4,
      backgroundColor: C.accent,
    },
    dimmed: { opacity: 0.6 },
    actionText: { color: C.onAccent },
    beside: {
      position: 'absolute',
      right: 8,
      bottom: 4,
      borderRadius: 22,
      backgroundColor: C.card,
    },
    unseen: { opacity: 0, pointerEvents: 'none' },
  }) as const;
