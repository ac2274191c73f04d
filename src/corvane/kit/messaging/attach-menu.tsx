/*
 * Lays a dimmed, full-screen backdrop and the attachment panel over the thread, and gives the
 * panel a height that fits the window. A tap on the backdrop calls `onClose`; all other props go
 * to the panel unchanged.
 */
import type { ComponentProps } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useSettled } from '@/core/device/use-settled';
import { Layer } from '@/core/ui/layer';

import { AttachmentPanel } from './attachment-panel';
import { useClearance } from './thread-frame';

type Props = ComponentProps<typeof AttachmentPanel> & { onClose: () => void };

/** Shows an `AttachmentPanel` as a menu above the composer's attach button. */
export function AttachMenu({ onClose, ...panel }: Props) {
  const { height } = useWindowDimensions();
  // The backdrop ignores taps until this is true.
  const settled = useSettled();
  const { top, bottom } = useSafeAreaInsets();
  const { top: headerHeight } = useClearance();
  // The height left for the list, kept between 200 and 326 below. With a height of 500, insets of
  // 50 and 34 and a header of 56, it is 280.
  const room = height - top - headerHeight - bottom - 80;

  return (
    <Layer onClose={onClose}>
      <Pressable
        role="button"
        aria-label="Close attachment menu"
        disabled={!settled}
        style={[StyleSheet.absoluteFill, styles.backdrop]}
        onPress={onClose}
      />
      <View style={[styles.panel, { bottom: bottom + 90 }]}>
        <AttachmentPanel {...panel} maxHeight={Math.max(200, Math.min(326, room))} />
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  backdrop: { backgroundColor: 'rgba(0,0,0,0.4)' },
  panel: { position: 'absolute', left: 10 },
});
