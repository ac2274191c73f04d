import { useEffect, type PropsWithChildren, type ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { Coverable } from '@/core/device/covered-screen';
import { FreshScreen } from '@/core/shell/fresh-screen';

type Props = PropsWithChildren<{
  /** What was opened from the list, as a whole screen. */
  detail: ReactNode;
}>;

/** A screen with a list. What is opened lies over it, so that the person comes back to the same row. */
export function ListWithDetail({ detail, children }: Props) {
  const covered = !!detail;
  useEffect(() => {
    // A search below would keep the keyboard open.
    if (covered) Keyboard.dismiss();
  }, [covered]);
  return (
    <View style={styles.screen}>
      <Coverable covered={covered}>
        <FreshScreen since={covered}>{children}</FreshScreen>
      </Coverable>
      {covered && <View style={StyleSheet.absoluteFill}>{detail}</View>}
    </View>
  );
}

const styles = { screen: { flex: 1 } } as const;
