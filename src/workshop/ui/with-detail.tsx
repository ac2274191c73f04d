import { useEffect, type PropsWithChildren, type ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { Coverable } from '@/core/device/covered-screen';
import { FreshScreen } from '@/core/device/fresh-screen';
import { InFrontProvider } from '@/core/navigation/use-in-front';

type Props = PropsWithChildren<{
  /** The page that was opened from the screen and covers it, such as a record of the list. */
  detail: ReactNode;
}>;

/**
 * Keeps a screen mounted while a page that was opened from it covers it, so that the user returns
 * to the same scroll position.
 */
export function WithDetail({ detail, children }: Props) {
  const covered = !!detail;
  useEffect(() => {
    // Close the keyboard, which a focused search field below the page would keep open.
    if (covered) Keyboard.dismiss();
  }, [covered]);
  return (
    <View style={styles.screen}>
      <Coverable covered={covered}>
        <InFrontProvider covered={covered}>
          <FreshScreen since={covered}>{children}</FreshScreen>
        </InFrontProvider>
      </Coverable>
      {covered && (
        <View style={StyleSheet.absoluteFill}>
          <FreshScreen>{detail}</FreshScreen>
        </View>
      )}
    </View>
  );
}

const styles = { screen: { flex: 1 } } as const;
