import type { PropsWithChildren } from 'react';
import { View } from 'react-native';

import { useSettled } from '@/core/device/use-settled';

type Props = PropsWithChildren<{
  /** Changes when the screen, there all along, comes into sight again. */
  since?: boolean;
}>;

/** A screen that takes no touch until the double tap that may have opened it is over. */
export function FreshScreen({ since, children }: Props) {
  const settled = useSettled(since);
  return <View style={{ flex: 1, pointerEvents: settled ? 'auto' : 'none' }}>{children}</View>;
}
