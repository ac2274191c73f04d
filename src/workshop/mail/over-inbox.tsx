/*
 * Lays a full-size page over its parent: the children go into a keyboard-aware scroll view, and
 * the optional `actions` into a bar that sticks to the keyboard below them. Going back is left to
 * the caller's `onBack`; the page keeps no open or closed state of its own.
 */
import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardAwareScrollView, KeyboardStickyView } from '@/core/device/keyboard';
import { useBackAction } from '@/core/device/use-back-action';
import { useSettled } from '@/core/device/use-settled';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

type Props = PropsWithChildren<{
  onBack: () => void;
  /** Buttons that stay visible at the bottom of the page. */
  actions?: ReactNode;
}>;

/** A page that covers the inbox. The inbox stays mounted and keeps its scroll position. */
export function OverInbox({ onBack, actions, children }: Props) {
  const { st } = useThemeStyles(styles);
  // The bottom inset is counted once: by the scrolled content if there are no actions, otherwise
  // by the action bar. With an inset of 34, the content pads 58 without actions; with them it pads
  // 24 and the bar pads 44.
  const { bottom } = useSafeAreaInsets();
  // Until this is true, the whole page ignores touches through the `untouchable` style.
  const settled = useSettled();
  useBackAction(onBack);

  return (
    <View style={[st.page, !settled && st.untouchable]}>
      <KeyboardAwareScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[st.content, { paddingBottom: actions ? 24 : bottom + 24 }]}
        bottomOffset={actions ? 96 : 24}
      >
        {children}
      </KeyboardAwareScrollView>
      {actions && (
        <KeyboardStickyView offset={{ opened: bottom }}>
          <View style={[st.actions, { paddingBottom: bottom + 10 }]}>{actions}</View>
        </KeyboardStickyView>
      )}
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    page: { ...StyleSheet.absoluteFill, backgroundColor: C.bg },
    untouchable: { pointerEvents: 'none' },
    content: { gap: 12, padding: 16, paddingTop: 8 },
    actions: {
      flexDirection: 'row',
      gap: 8,
      paddingHorizontal: 16,
      paddingTop: 10,
      borderTopWidth: 1,
      borderTopColor: C.border,
      backgroundColor: C.bg,
    },
  }) as const;
