import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/**
 * Runs `action` on Android's Back instead of leaving the screen, for a view that replaces its
 * screen's content. Of several such views the last mounted one wins; don't nest them.
 */
export function useBackAction(action: () => void): void {
  const inFront = useIsFocused();
  const goBack = useEffectEvent(action);
  useEffect(() => {
    if (!inFront) return;
    const listener = BackHandler.addEventListener('hardwareBackPress', () => {
      goBack();
      return true;
    });
    return () => listener.remove();
  }, [inFront]);
}
