import type { PropsWithChildren } from 'react';
import { View } from 'react-native';

import { useResting, useSettled } from './use-settled';

type Props = PropsWithChildren<{
  /** Changes when the screen, there all along, comes into sight again. */
  since?: boolean;
}>;

/** A screen that takes no touch until the double tap that may have opened it is over. */
export function FreshScreen({ since, children }: Props) {
  const settled = useSettled(since);
  const resting = useResting();
  const pointerEvents = settled && !resting ? 'auto' : 'none';
  return <View style={{ flex: 1, pointerEvents }}>{children}</View>;
}
