import { useEffect, useState, type PropsWithChildren } from 'react';
import { View } from 'react-native';

const DOUBLE_TAP_MS = 300;

/**
 * A screen that has just opened takes no touch yet: the second tap on what opened it would press
 * whatever stands in the same place here.
 */
export function FreshScreen({ children }: PropsWithChildren) {
  const [ready, setReady] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setReady(true), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, []);
  return <View style={{ flex: 1, pointerEvents: ready ? 'auto' : 'none' }}>{children}</View>;
}
