/*
 * Shows a black cover, adds the logo after a while and finally calls `onDone`. It doesn't hide
 * itself: the cover stays until the parent stops rendering it.
 */
import { Image } from 'expo-image';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import logo from '@/assets/images/velmora-logo.png';

import { sinceOpened } from './start-time';

/** Covers the app while it starts. Touches pass through to the screens that are already there. */
export function AnimatedSplash({ onDone }: { onDone: () => void }) {
  const [logoShown, setLogoShown] = useState(false);
  // Lets the timer call the newest `onDone` although the effect runs only on mount.
  const finish = useEffectEvent(onDone);

  useEffect(() => {
    // Time that has already passed shortens both delays: after 300 ms the logo comes in 700 ms and
    // the end in 3700. A negative delay fires at once.
    const passed = sinceOpened();
    const showLogo = setTimeout(() => setLogoShown(true), 1000 - passed);
    const end = setTimeout(() => finish(), 4000 - passed);
    return () => {
      clearTimeout(showLogo);
      clearTimeout(end);
    };
  }, []);

  return (
    <View style={st.cover} testID="splash">
      <StatusBar style="light" />
      {logoShown && <Image source={logo} style={st.logo} contentFit="contain" />}
    </View>
  );
}

const st = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    zIndex: 999,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#000',
    pointerEvents: 'none',
  },
  logo: { width: 170, height: 170 },
});
