import type { PropsWithChildren } from 'react';
import { View } from 'react-native';

import { useSettled } from '@/core/device/use-settled';

/** A screen that takes no touch until the double tap that may have opened it is over. */
export function FreshScreen({ children }: PropsWithChildren) {
  const settled = useSettled();
  return <View style={{ flex: 1, pointerEvents: settled ? 'auto' : 'none' }}>{children}</View>;
}
