import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { Layer } from '@/core/ui/layer';
import { colors, radius, spacing } from '@/corvane/kit/theme/tokens';

type Props = PropsWithChildren<{ label: string; onClose: () => void }>;

/** A small card in the middle of the screen, mounted for as long as something is picked from it. */
export function PickerCard({ label, onClose, children }: Props) {
  return (
    <Layer onClose={onClose}>
      <View style={styles.backdrop}>
        <Pressable style={StyleSheet.absoluteFill} aria-hidden onPress={onClose} />
        <View style={styles.card} role="dialog" aria-label={label}>
          {children}
        </View>
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing.xl,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  card: {
    width: '100%',
    maxWidth: 340,
    maxHeight: '100%',
    padding: spacing.lg,
    borderRadius: radius.xl,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface2,
  },
});
