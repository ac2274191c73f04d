import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/**
 * Gives the phone's way back to a view that stands in its screen's place: it runs the action, and the
 * screen stays. Of several such views the last one shown has it, as long as none is drawn inside another
 * one that asks for it too.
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
