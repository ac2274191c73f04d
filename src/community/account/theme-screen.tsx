/*
 * Puts the theme selector on a scrolling page and scrolls to the page's end when the selector
 * reports a failure.
 */
import { useRef } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { SelectorTema } from '@/core/theme/theme-selector';
import { PantallaTaller } from '@/core/ui/titled-screen';

/** The account's screen for choosing the app's theme. */
export function TemaCuenta() {
  const { bottom } = useSafeAreaInsets();
  // The ref is null before the page is mounted and after it is unmounted, so a late failure
  // scrolls nothing instead of throwing.
  const page = useRef<ScrollView>(null);
  return (
    <PantallaTaller titulo="Apariencia">
      <ScrollView
        ref={page}
        contentContainerStyle={{ paddingHorizontal: 16, paddingTop: 4, paddingBottom: bottom + 16 }}
      >
        <SelectorTema onFailure={() => page.current?.scrollToEnd()} />
      </ScrollView>
    </PantallaTaller>
  );
}
