import { createContext, useRef, type PropsWithChildren } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { spacing } from '@/corvane/kit/theme/tokens';

/** Access to the scroll view of a bottom sheet, for dropdowns that open below one of its fields. */
type SheetContent = {
  /** Scrolls the sheet until the given view is at the top. */
  bringUp: (view: View) => void;
  /**
   * Subscribes to any touch in the sheet, before its target gets it. Returns the unsubscribe
   * function.
   */
  onTouch: (listener: () => void) => () => void;
};

export const SheetContentContext = createContext<SheetContent>({
  bringUp: () => undefined,
  onTouch: () => () => undefined,
});

/** The scroll view for a bottom sheet's content. */
export function SheetScroller({ children }: PropsWithChildren) {
  const scroller = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const listeners = useRef(new Set<() => void>());
  const sheet: SheetContent = {
    bringUp: (view) =>
      view.measureLayout(content.current!, (_, y) => scroller.current?.scrollTo({ y })),
    onTouch: (listener) => {
      const all = listeners.current.add(listener);
      return () => all.delete(listener);
    },
  };
  const tell = () => {
    listeners.current.forEach((listener) => listener());
    return false;
  };
  return (
    <ScrollView
      ref={scroller}
      style={styles.scroller}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
    >
      <View ref={content} style={styles.content} onStartShouldSetResponderCapture={tell}>
        <SheetContentContext value={sheet}>{children}</SheetContentContext>
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  scroller: { flexGrow: 0, flexShrink: 1 },
  content: { gap: spacing.md, paddingHorizontal: spacing.lg, paddingBottom: spacing.xs },
});
