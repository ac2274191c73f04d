import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** The system's "reduce motion" setting, read once. Undefined until it is known. */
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
