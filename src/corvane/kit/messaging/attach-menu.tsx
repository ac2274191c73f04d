import type { ReactNode } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useSettled } from '@/core/device/use-settled';
import { Layer } from '@/core/ui/layer';

import { useClearance } from './thread-frame';

type Props = {
  onClose: () => void;
  children: (maxHeight: number) => ReactNode;
};

/** The place of an `AttachmentPanel`: above the composer's button that opens it. */
export function AttachMenu({ onClose, children }: Props) {
  const { height } = useWindowDimensions();
  const settled = useSettled();
  const { top, bottom } = useSafeAreaInsets();
  const { top: headerHeight } = useClearance();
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
        {children(Math.max(200, Math.min(326, room)))}
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  backdrop: { backgroundColor: 'rgba(0,0,0,0.4)' },
  panel: { position: 'absolute', left: 10 },
});
