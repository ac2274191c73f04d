import type { PropsWithChildren } from 'react';
import { View } from 'react-native';

import { useResting, useSettled } from './use-settled';

type Props = PropsWithChildren<{
  /**
   * Change this value when a mounted screen becomes visible again. Touches are then ignored for a
   * moment, as after mounting.
   */
  since?: boolean;
}>;

/**
 * Ignores touches briefly after it appears, so that the second tap of a double tap presses nothing.
 */
export function FreshScreen({ since, children }: Props) {
  const settled = useSettled(since);
  const resting = useResting();
  const pointerEvents = settled && !resting ? 'auto' : 'none';
  return <View style={{ flex: 1, pointerEvents }}>{children}</View>;
}
