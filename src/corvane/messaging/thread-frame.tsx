/*
 * Stacks a tiled background, the messages, and over them a floating header and dock, each on a
 * gradient. Header and dock are measured on layout, and their heights go to `children` as the
 * clearance, so that the first and last messages can be kept clear of them. The messages are drawn
 * before the overlays and therefore lie beneath them.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';

import { TiledPicture } from '@/core/device/tiled-picture';
import leather from '@/corvane/assets/images/chat-bg.png';
import { colors, spacing } from '@/corvane/theme/tokens';

/** What the header and the dock cover of the messages beneath them. */
export type Clearance = { top: number; bottom: number };

type Props = {
  header: ReactNode;
  /** The composer, and what belongs to it. */
  dock?: ReactNode;
  /**
   * A function, so that it runs again with new numbers when the header or the dock changes height,
   * as when the composer grows.
   */
  children: (clearance: Clearance) => ReactNode;
};

/** The frame of every conversation: its messages pass beneath a floating header and the composer. */
export function ThreadFrame({ header, dock, children }: Props) {
  // Estimates for the first render, replaced as soon as `onLayout` reports. A good guess keeps the
  // messages from jumping.
  const [headerHeight, setHeaderHeight] = useState(112);
  // Counts only while there is a dock: 52 gives a bottom clearance of 52 plus `spacing.sm`, and no
  // dock gives `spacing.sm` alone.
  const [dockHeight, setDockHeight] = useState(52);

  return (
    <KeyboardAvoidingView behavior="padding" style={styles.screen}>
      <View style={styles.frame}>
        <TiledPicture source={leather} size={TILE} />
        {children({ top: headerHeight, bottom: (dock ? dockHeight : 0) + spacing.sm })}
        <View
          style={styles.header}
          onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}
        >
          <LinearGradient
            colors={['rgba(0,0,0,0.92)', 'rgba(0,0,0,0.5)', 'rgba(0,0,0,0)']}
            locations={[0, 0.5, 1]}
            style={[StyleSheet.absoluteFill, styles.fade]}
          />
          {header}
        </View>
        {dock && (
          <View
            style={styles.dock}
            onLayout={({ nativeEvent }) => setDockHeight(nativeEvent.layout.height)}
          >
            <LinearGradient
              colors={['rgba(0,0,0,0)', 'rgba(0,0,0,1)']}
              style={[StyleSheet.absoluteFill, styles.fade]}
            />
            {dock}
          </View>
        )}
      </View>
    </KeyboardAvoidingView>
  );
}

const TILE = { width: 84, height: 112 };

/**
 * With 'box-none', touches between the controls of the header and dock reach the messages beneath.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.bg },
  frame: { flex: 1, overflow: 'hidden' },
  header: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'box-none' },
  dock: { position: 'absolute', bottom: 0, left: 0, right: 0, pointerEvents: 'box-none' },
  fade: { pointerEvents: 'none' },
});
