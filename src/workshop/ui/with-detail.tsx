import { useEffect, type PropsWithChildren, type ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { Coverable } from '@/core/device/covered-screen';
import { FreshScreen } from '@/core/device/fresh-screen';
import { InFrontProvider } from '@/core/navigation/use-in-front';

type Props = PropsWithChildren<{
  /** What was opened from the screen, as large as the screen itself. */
  detail: ReactNode;
}>;

/** A screen that stays below what is opened from it, so that the person comes back to the same place. */
export function WithDetail({ detail, children }: Props) {
  const covered = !!detail;
  useEffect(() => {
    // A search below would keep the keyboard open.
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
