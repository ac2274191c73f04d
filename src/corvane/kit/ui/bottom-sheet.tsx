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
  /** Called by the close control and the system back action. Null while the sheet has to stay. */
  onClose: (() => void) | null;
  /** A sheet without a title has a grab handle in place of the header. */
  title?: string;
  /** The most that the sheet takes of the screen's height; it is as tall as its content. */
  maxHeight?: number;
  /** Takes that height at once: where one searches, the field stays in its place. */
  tall?: boolean;
  /** Stays below the content that scrolls, above the keyboard. */
  footer?: ReactNode;
  /** A tap beside the sheet hides the keyboard, unless it is to close the sheet. */
  closesOnTapOutside?: boolean;
  /** False for content that scrolls by itself, such as a `RowList`; it keeps `useSheetBottom` free. */
  scrolls?: boolean;
}>;

/** The frame of the area's bottom sheets. */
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
