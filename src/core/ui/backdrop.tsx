import { Pressable, StyleSheet } from 'react-native';

import { useSettled } from '@/core/device/use-settled';

type Props = { label: string; onPress: () => void };

/**
 * The backdrop of a menu or sheet. A tap closes it, except for the second tap of a double tap that
 * opened it.
 */
export function Backdrop({ label, onPress }: Props) {
  const settled = useSettled();
  return (
    <Pressable
      role="button"
      aria-label={label}
      style={StyleSheet.absoluteFill}
      onPress={() => settled && onPress()}
    />
  );
}
