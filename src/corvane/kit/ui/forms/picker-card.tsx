import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { KeyboardAvoidingView } from '@/core/device/keyboard';
import { Layer } from '@/core/ui/layer';
import { colors, radius, spacing } from '@/corvane/kit/theme/tokens';

import { KeyboardDismissOverlay } from '../keyboard-dismiss-overlay';

type Props = PropsWithChildren<{
  label: string;
  onClose: () => void;
  /** Set if the card has a text field: a tap outside then only hides the keyboard. */
  typedOn?: boolean;
}>;

/** A small centred card for a picker. Mount it only while it is open. */
export function PickerCard({ label, onClose, typedOn = false, children }: Props) {
  return (
    <Layer onClose={onClose}>
      <KeyboardAvoidingView behavior="padding" style={styles.ground}>
        <View style={styles.middle}>
          {typedOn ? (
            <KeyboardDismissOverlay />
          ) : (
            <Pressable style={StyleSheet.absoluteFill} aria-hidden onPress={onClose} />
          )}
          <View style={styles.card} role="dialog" aria-label={label}>
            {children}
          </View>
        </View>
      </KeyboardAvoidingView>
    </Layer>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: 'rgba(0,0,0,0.6)' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: spacing.xl },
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
