/*
 * Picks one of four views from the clock entry and draws each of them around the same big timer.
 * The views hold no state: they derive the seconds from the entry on each tick and hand button
 * presses to the shared `actions`, which also say what is running. Each view with a running time
 * is a component of its own, so that its timer subscription starts and ends with that state and no
 * hook is called conditionally.
 */
import { useSyncExternalStore, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { everyMinute, everySecond } from '@/core/dates/ticks';
import { FittedText } from '@/core/device/fitted-text';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { text } from '@/corvane/kit/ui/styles';
import type { ClockEntry } from '@/corvane/live/clock/clock-entry';
import { endBreak, finishClock, startBreak } from '@/corvane/live/clock/time-entries';
import { secondsToHm, secondsToTimeString } from '@/corvane/records/time/durations';

import { ClockButton } from './clock-button';
import { clockState } from './clock-state';
import type { ClockActions } from './use-clock-actions';
import { breakElapsedSeconds, workedElapsedSeconds } from './worked-time';

type Props = {
  clock: ClockEntry | null;
  /** Whether the phone's location is being reported. */
  sharing: boolean;
  actions: ClockActions;
};

/** The time clock: the time worked or paused, and buttons such as "Check In" and "Start break". */
export function ClockFace({ clock, sharing, actions }: Props) {
  const state = clockState(clock);
  // An entry without a check-in time also counts as ready unless its status is Stop or Pause. The
  // test for null lets TypeScript treat `clock` as present further down.
  if (!clock || state === 'ready') {
    return (
      <Face label="Time clock" seconds={0} note="Ready to start your day">
        <Button
          title="Check In"
          large
          busy={actions.busy}
          style={styles.wide}
          onPress={actions.handleCheckIn}
        />
      </Face>
    );
  }
  const view = { clock, sharing, actions };
  if (state === 'completed') return <Completed {...view} />;
  return state === 'break' ? <OnBreak {...view} /> : <Working {...view} />;
}

type OpenProps = Props & { clock: ClockEntry };

function Working({ clock, sharing, actions }: OpenProps) {
  // The snapshot is a plain number, so React renders again only when it differs from the last one.
  // An object built here would be new on each call and cause endless renders.
  const worked = useSyncExternalStore(everySecond, () => workedElapsedSeconds(clock));
  // `running` names the action under way and puts the spinner on that button alone, while `busy`
  // locks both. During 'break', for example, the pause button spins and the stop button is just
  // dimmed.
  const { busy, running, runClockAction } = actions;
  return (
    <Face label="Time clock" seconds={worked} note={`Today's total: ${secondsToHm(worked)}`}>
      <Text style={text.caption}>{sharing ? 'Sharing location' : 'Location off'}</Text>
      <View style={styles.buttons}>
        <ClockButton
          icon="pause"
          label="Start break"
          color={colors.warning}
          busy={running === 'break'}
          disabled={busy}
          onPress={() => runClockAction('break', () => startBreak(clock.id))}
        />
        <ClockButton
          icon="stop"
          label="Clock out"
          color={colors.danger}
          busy={running === 'finish'}
          disabled={busy}
          onPress={() => runClockAction('finish', () => finishClock(clock.id, clock.order_id))}
        />
      </View>
    </Face>
  );
}

function OnBreak({ clock, actions }: OpenProps) {
  // Counts the break and not the shift, so the timer shows another figure here than while working.
  const paused = useSyncExternalStore(everySecond, () =>
    breakElapsedSeconds(clock.breack_check_ins),
  );
  // With no `disabled` passed, the button locks itself while any action is busy. Without a colour
  // it is filled, unlike the two outlined buttons of the working state.
  return (
    <Face label="On break" seconds={paused} note="Break in progress" color={colors.warning}>
      <ClockButton
        icon="play"
        label="End break"
        busy={actions.busy}
        onPress={() => actions.runClockAction('resume', () => endBreak(clock.id, clock.order_id))}
      />
    </Face>
  );
}

function Completed({ clock, actions }: OpenProps) {
  // Reads the time again every minute instead of every second, as the order is already completed.
  // Until the button below calls `finishClock`, the entry itself remains open.
  const worked = useSyncExternalStore(everyMinute, () => workedElapsedSeconds(clock));
  return (
    <>
      <View style={styles.disc}>
        <Icon name="checkmark" size={32} color={colors.onBrand} strokeWidth={3} />
      </View>
      <Face label="Order completed" seconds={worked} note="Finish to complete today's clock">
        <Button
          title="Finish & Complete"
          large
          busy={actions.busy}
          style={styles.wide}
          onPress={() =>
            actions.runClockAction('finish', () => finishClock(clock.id, clock.order_id))
          }
        />
      </Face>
    </>
  );
}

type FaceProps = {
  label: string;
  seconds: number;
  note: string;
  color?: string;
  children: ReactNode;
};

/**
 * The layout shared by all states. A colour tints the label and the time but not the note; without
 * one, the undefined style is ignored and the default colours stay.
 */
const Face = ({ label, seconds, note, color, children }: FaceProps) => (
  <View style={styles.face}>
    <Text style={[text.caption, color && { color }]}>{label}</Text>
    <FittedText style={[styles.time, color && { color }]} role="timer">
      {secondsToTimeString(seconds)}
    </FittedText>
    <Text style={text.body}>{note}</Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  face: { alignItems: 'center', gap: spacing.sm },
  time: {
    alignSelf: 'stretch',
    textAlign: 'center',
    fontFamily: fonts.semibold,
    fontSize: 56,
    lineHeight: 76,
    fontVariant: ['tabular-nums'],
    color: colors.text,
  },
  wide: { alignSelf: 'stretch', marginTop: spacing.lg },
  buttons: { flexDirection: 'row', gap: 40 },
  disc: {
    alignSelf: 'center',
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 32,
    backgroundColor: colors.brand,
  },
});
