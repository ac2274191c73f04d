import { LinearGradient } from 'expo-linear-gradient';
import { createContext, use, useState, type PropsWithChildren, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { KeyboardAvoidingView } from '@/core/device/keyboard';
import { TiledPicture } from '@/core/device/tiled-picture';
import leather from '@/corvane/assets/images/chat-bg.png';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { TopFade } from '@/corvane/kit/ui/top-fade';

const ClearanceContext = createContext({ top: 0, bottom: 0 });

/**
 * The heights of the header and the composer of a `ThreadFrame`, which cover the ends of the
 * message list, in dp.
 */
export const useClearance = () => use(ClearanceContext);

type Props = PropsWithChildren<{
  /**
   * The header, which floats over the messages. Leave it out if the conversation is inside a tab or
   * below other content.
   */
  header?: ReactNode;
  /** The composer and its extra controls, which float over the messages at the bottom. */
  dock?: ReactNode;
}>;

/** The layout of a conversation: messages that scroll beneath a floating header and composer. */
export function ThreadFrame({ header, dock, children }: Props) {
  const [headerHeight, setHeaderHeight] = useState(112);
  const [dockHeight, setDockHeight] = useState(52);
  const clearance = {
    top: header ? headerHeight : spacing.sm,
    bottom: (dock ? dockHeight : 0) + spacing.sm,
  };

  return (
    <KeyboardAvoidingView behavior="padding" automaticOffset={!header} style={styles.screen}>
      <View style={styles.frame}>
        <TiledPicture source={leather} size={TILE} />
        <ClearanceContext value={clearance}>{children}</ClearanceContext>
        {header && (
          <View
            style={styles.header}
            onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}
          >
            <TopFade />
            {header}
          </View>
        )}
        {dock && (
          <View
            style={styles.dock}
            onLayout={({ nativeEvent }) => setDockHeight(nativeEvent.layout.height)}
          >
            <LinearGradient
              colors={['rgba(0,0,0,0)', 'rgba(0,0,0,0.9)', 'rgba(0,0,0,1)']}
              locations={[0, 0.25, 1]}
              style={[StyleSheet.absoluteFill, styles.above]}
            />
            {dock}
          </View>
        )}
      </View>
    </KeyboardAvoidingView>
  );
}

/**
 * Wraps what a `ThreadFrame` shows if there are no messages, such as a loading indicator, and keeps
 * it clear of the header and the composer.
 */
export function InsteadOfMessages({ children }: PropsWithChildren) {
  const { top, bottom } = useClearance();
  return <View style={[styles.instead, { marginTop: top, marginBottom: bottom }]}>{children}</View>;
}

const TILE = { width: 84, height: 112 };

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.bg },
  frame: { flex: 1, overflow: 'hidden' },
  instead: { flex: 1 },
  header: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'box-none' },
  dock: { position: 'absolute', bottom: 0, left: 0, right: 0, pointerEvents: 'box-none' },
  // Extends the gradient above the composer, so that messages fade out before they reach it.
  above: { top: -spacing.xl, pointerEvents: 'none' },
});
