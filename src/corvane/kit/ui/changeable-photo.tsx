import type { PropsWithChildren } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';

import { Icon } from '@/corvane/kit/icons/icon';
import { colors } from '@/corvane/kit/theme/tokens';

import { uiStyles } from './styles';

type Props = PropsWithChildren<{
  /** The label for screen readers, such as "Change photo". */
  label: string;
  /** Whether a new picture is being uploaded. */
  busy: boolean;
  onPress: () => void;
}>;

/** Lets the user tap a round picture, such as an `Avatar`, to replace it. */
export function ChangeablePhoto({ label, busy, onPress, children }: Props) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-busy={busy}
      disabled={busy}
      style={({ pressed }) => pressed && uiStyles.pressed}
      onPress={() => onPress()}
    >
      {children}
      {busy && (
        <View style={[StyleSheet.absoluteFill, styles.veil]}>
          <ActivityIndicator color={colors.text} />
        </View>
      )}
      <View style={styles.badge}>
        <Icon name="camera" size={16} color={colors.onBrand} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  veil: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 999,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  badge: {
    position: 'absolute',
    right: 2,
    bottom: 2,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    borderWidth: 2,
    borderColor: colors.bg,
    backgroundColor: colors.brand,
  },
});
