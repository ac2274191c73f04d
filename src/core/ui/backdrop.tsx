import { Pressable, StyleSheet } from 'react-native';

import { useSettled } from '@/core/device/use-settled';

type Props = { label: string; onPress: () => void };

/** Lies behind what opened over a screen: a tap beside that closes it, but no double tap that opened it. */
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
