import type { PropsWithChildren, ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardAvoidingView } from '@/core/device/keyboard';
import { SlideUp } from '@/core/device/slide-up';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import { AppText } from './app-text';
import { Backdrop } from './backdrop';
import { IconButton } from './icon-button';
import { Layer } from './layer';

type FrameProps = PropsWithChildren<{
  visible: boolean;
  /** Called by the system back action. */
  onClose: () => void;
  /** The top of the sheet, which doesn't scroll with its content. */
  bar: ReactNode;
  /** The view behind the sheet. */
  backdrop?: ReactNode;
  /** The sheet's maximum height, in percent of the screen's. */
  maxHeight?: `${number}%`;
  /**
   * Takes all of `maxHeight` from the start, for content that scrolls by itself, such as a long
   * list.
   */
  tall?: boolean;
}>;

/** The base of all sheets: a panel that slides up from the bottom and stays above the keyboard. */
export function SheetFrame(props: FrameProps) {
  const { visible, onClose, bar, backdrop, maxHeight = '90%', tall = false, children } = props;
  const { st } = useThemeStyles(styles);
  const { bottom } = useSafeAreaInsets();
  return (
    <Layer visible={visible} onClose={onClose}>
      <KeyboardAvoidingView behavior="padding" style={st.backdrop}>
        {backdrop}
        <SlideUp style={[st.sheet, { maxHeight }, tall && { height: maxHeight }]}>
          {bar}
          {tall ? (
            children
          ) : (
            <ScrollView
              keyboardShouldPersistTaps="handled"
              contentContainerStyle={[st.content, { paddingBottom: bottom + 24 }]}
            >
              {children}
            </ScrollView>
          )}
        </SlideUp>
      </KeyboardAvoidingView>
    </Layer>
  );
}

type Props = PropsWithChildren<{
  visible: boolean;
  /** The sheet's title, in the user's language. */
  title: string;
  onClose: () => void;
  /** The label of the close controls for screen readers. */
  closeLabel?: string;
  maxHeight?: FrameProps['maxHeight'];
}>;

/**
 * A sheet with information or options. A tap outside closes it, so use `Formulario` for anything
 * typed.
 */
export function Sheet(props: Props) {
  const { visible, title, onClose, closeLabel = 'Cerrar', maxHeight, children } = props;
  const { st } = useThemeStyles(styles);
  return (
    <SheetFrame
      visible={visible}
      onClose={onClose}
      maxHeight={maxHeight}
      bar={
        <View style={st.bar}>
          <AppText kind="title" style={st.name} numberOfLines={1}>
            {title}
          </AppText>
          <IconButton icon="close" label={closeLabel} onPress={onClose} />
        </View>
      }
      backdrop={<Backdrop label={closeLabel} onPress={onClose} />}
    >
      {children}
    </SheetFrame>
  );
}

const styles = (C: Tema) =>
  ({
    backdrop: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(0, 0, 0, 0.66)' },
    sheet: {
      flexShrink: 1,
      overflow: 'hidden',
      borderTopLeftRadius: 20,
      borderTopRightRadius: 20,
      borderTopWidth: 1,
      borderColor: C.border,
      backgroundColor: C.bg,
    },
    bar: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 56, paddingLeft: 16 },
    name: { flex: 1 },
    content: { gap: 20, padding: 16 },
  }) as const;
