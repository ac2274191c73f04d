import type { PropsWithChildren, ReactNode } from 'react';
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardAvoidingView, useKeyboardVisible } from '@/core/device/keyboard';
import { SlideUp } from '@/core/device/slide-up';
import { Layer } from '@/core/ui/layer';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, radius, spacing } from '@/corvane/kit/theme/tokens';

import { KeyboardDismissOverlay, TapBeside } from './keyboard-dismiss-overlay';
import { SheetBottomContext } from './sheet-bottom';
import { SheetScroller } from './sheet-scroller';
import { PaddedContext } from './side-margins';
import { text } from './styles';

type Props = PropsWithChildren<{
  visible: boolean;
  /**
   * Called by the close button and the system's back button. Null while the sheet can't be closed.
   */
  onClose: (() => void) | null;
  /**
   * The title in the sheet's header. Without one, the sheet has a grab handle instead of the
   * header.
   */
  title?: string;
  /** The maximum height of the sheet, as a fraction of the screen's height. */
  maxHeight?: number;
  /**
   * Keeps the sheet at its maximum height, so that a search field doesn't move when the results
   * change.
   */
  tall?: boolean;
  /** Content that stays at the bottom of the sheet, above the keyboard, while the rest scrolls. */
  footer?: ReactNode;
  /** Whether a tap outside the sheet closes it. Otherwise such a tap only hides the keyboard. */
  closesOnTapOutside?: boolean;
  /**
   * Set to false for content that scrolls by itself, such as a `RowList`. The content then has to
   * leave `useSheetBottom` free at its end.
   */
  scrolls?: boolean;
}>;

/**
 * A panel that slides up from the bottom of the screen. The basis of all bottom sheets in the
 * business area.
 */
export function BottomSheet({
  visible,
  onClose,
  title,
  maxHeight = 0.9,
  tall = false,
  footer,
  closesOnTapOutside = false,
  scrolls = true,
  children,
}: Props) {
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const typing = useKeyboardVisible();
  const edge = typing ? spacing.md : Math.max(34, bottom + spacing.sm);
  const listEnds = !scrolls && !footer;
  const close = () => onClose?.();

  return (
    <Layer visible={visible} onClose={close}>
      <KeyboardAvoidingView behavior="padding" style={styles.backdrop}>
        {closesOnTapOutside ? <TapBeside onPress={close} /> : <KeyboardDismissOverlay />}
        <SlideUp
          style={[
            styles.sheet,
            tall ? { height: height * maxHeight } : { maxHeight: height * maxHeight },
            { paddingBottom: listEnds ? 0 : edge },
          ]}
        >
          {title === undefined ? (
            <View style={styles.handle} />
          ) : (
            <View style={styles.header}>
              <Text style={[text.heading, styles.title]} role="heading" numberOfLines={1}>
                {title}
              </Text>
              <Pressable
                role="button"
                aria-label="Close"
                disabled={!onClose}
                hitSlop={12}
                style={!onClose && styles.resting}
                onPress={close}
              >
                <Icon name="close" size={22} color={colors.textSecondary} />
              </Pressable>
            </View>
          )}
          <PaddedContext value={scrolls}>
            {scrolls ? (
              <SheetScroller>{children}</SheetScroller>
            ) : (
              <SheetBottomContext value={listEnds ? edge : 0}>{children}</SheetBottomContext>
            )}
          </PaddedContext>
          {footer && <View style={styles.footer}>{footer}</View>}
        </SlideUp>
      </KeyboardAvoidingView>
    </Layer>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(0,0,0,0.6)' },
  sheet: {
    flexShrink: 1,
    overflow: 'hidden',
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
    borderWidth: 1,
    borderBottomWidth: 0,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface2,
  },
  handle: {
    alignSelf: 'center',
    width: 36,
    height: 4,
    marginVertical: spacing.md,
    borderRadius: 2,
    backgroundColor: colors.borderStrong,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 60,
    paddingHorizontal: spacing.lg,
  },
  title: { flex: 1 },
  resting: { opacity: 0.4 },
  footer: {
    padding: spacing.lg,
    paddingBottom: 0,
    borderTopWidth: 1,
    borderTopColor: colors.borderSubtle,
  },
});
