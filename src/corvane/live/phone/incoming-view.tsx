/*
 * Asks whether to take a ringing call, showing who calls above one button to decline and one to
 * accept. It keeps no state and leaves both decisions to its callbacks, so it stays until the
 * parent sees another status and draws a different screen.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { holdDialogs } from '@/core/device/dialogs';
import { spacing } from '@/corvane/kit/theme/tokens';

import { CallButton } from './call-button';
import { Caller } from './caller';

type Props = { name: string; subtitle?: string; onAccept: () => void; onReject: () => void };

export function IncomingView({ name, subtitle, onAccept, onReject }: Props) {
  // `holdDialogs` is itself the effect: the empty list makes it run on mount and not after each
  // render, and a cleanup function it returns runs on unmount.
  useEffect(holdDialogs, []);
  return (
    <SafeAreaView style={styles.screen}>
      <Caller name={name || 'Unknown caller'} subtitle={subtitle} status="Incoming call…" />
      <View style={styles.answers}>
        <CallButton
          icon="call"
          label="Decline"
          spokenLabel="Decline call"
          color="#E5484D"
          size={72}
          turned
          onPress={onReject}
        />
        <CallButton
          icon="call"
          label="Accept"
          spokenLabel="Accept call"
          color="#30A46C"
          size={72}
          onPress={onAccept}
        />
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.xl,
    paddingTop: 48,
    paddingBottom: 72,
  },
  answers: { width: '70%', flexDirection: 'row', justifyContent: 'space-between' },
});
