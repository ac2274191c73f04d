/*
 * Lists the calls of a paginated log, one row each, with direction, title, number and details.
 * `selectCalls` turns the loaded data into entries, `RowList` shows them or the loading and empty
 * texts, and `describeCall` works out what each row says. Rows keep no state of their own; loading
 * and playing a recording is left to the player inside the row.
 */
import { StyleSheet, Text, View } from 'react-native';

import { usePaginatedList } from '@/corvane/kit/data/use-paginated-list';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { RowList } from '@/corvane/kit/ui/row-list';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import { text } from '@/corvane/kit/ui/styles';

import { describeCall, selectCalls } from './call-log';
import type { CallLogEntry } from './call-log-entry';
import { CallRecordingPlayer } from './call-recording-player';

/** The phone calls of the active workstation, the latest first. */
export function CallsScreen() {
  const calls = usePaginatedList('admin/twilio/call-logs', null, selectCalls);
  return (
    <Screen>
      <ScreenHeader title="Calls" fallbackHref="/" />
      <RowList
        list={calls}
        loading="Loading calls…"
        empty="No calls yet"
        emptyIcon="call-outline"
        renderRow={(call) => <CallRow call={call} />}
      />
    </Screen>
  );
}

/**
 * A missed call takes precedence over the direction: it gets the solid down arrow and the danger
 * colour on mark, icon and title. Otherwise an incoming call points down and an outgoing one up.
 * The phone line is left out when `phone` is empty. The player appears only for an entry with a
 * `recording_sid`, and fetches by the call's `id`, not by that sid.
 */
function CallRow({ call }: { call: CallLogEntry }) {
  const { incoming, missed, title, phone, details } = describeCall(call);
  return (
    <View style={styles.row}>
      <View style={[styles.mark, missed && styles.missedMark]}>
        <Icon
          name={missed ? 'arrow-down' : incoming ? 'arrow-down-outline' : 'arrow-up-outline'}
          size={18}
          color={missed ? colors.danger : colors.textSecondary}
        />
      </View>
      <View style={styles.texts}>
        <Text style={[text.name, missed && styles.missed]} numberOfLines={1}>
          {title}
        </Text>
        {!!phone && <Text style={text.detail}>{phone}</Text>}
        <Text style={styles.details} numberOfLines={1}>
          {details}
        </Text>
        {!!call.recording_sid && <CallRecordingPlayer callLogId={call.id} />}
      </View>
    </View>
  );
}

/**
 * The mark's radius is half its size (38 / 2 = 19), which makes it a circle; change them together.
 * `minWidth: 0` lets long titles shrink and be cut off inside the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.borderSubtle,
  },
  mark: {
    width: 38,
    height: 38,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 19,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
  },
  missedMark: { borderColor: colors.danger },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  missed: { color: colors.danger },
  details: {
    marginBottom: spacing.xs,
    fontFamily: fonts.regular,
    fontSize: 12.5,
    lineHeight: 18,
    color: colors.textMuted,
  },
});
