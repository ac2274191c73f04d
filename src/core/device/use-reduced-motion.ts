import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Whether the phone wants things to lie still. Asked once; undefined until it has answered. */
export function useReducedMotion(): boolean | undefined {
  const [reduced, setReduced] = useState<boolean>();
  useEffect(() => {
    let here = true;
    void AccessibilityInfo.isReduceMotionEnabled().then((answer) => here && setReduced(answer));
    return () => {
      here = false;
    };
  }, []);
  return reduced;
}
