/*
 * Turns one clock entry into a card: the person, date and status on top, and below them the
 * check-in, check-out, break and worked time. Dates and times pass through the zone helpers with
 * the entry's own `timezone`, while both durations are shown as they arrive in the entry.
 */
import { StyleSheet, Text, View } from 'react-native';

import { fullName } from '@/corvane/kit/format/names';
import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { StatusBadge } from '@/corvane/kit/ui/status-badge';
import { text } from '@/corvane/kit/ui/styles';
import type { ClockEntry } from '@/corvane/live/clock/clock-entry';

import { formatDateIn, formatTimeIn, zoneAbbrev } from './zoned-times';

/**
 * Wording for the statuses of an open shift. A status not listed here is shown unchanged, so
 * 'Stop' stays "Stop", and an entry without a status gets a dash.
 */
const STATUS: Record<string, string> = { Play: 'Active', Pause: 'On Break' };

/** A row of the timesheets: one person's shift, with times in the time zone where it was worked. */
export function EntryRow({ entry }: { entry: ClockEntry }) {
  const { check_in, check_out, timezone, status, employee } = entry;
  // Takes the time as well as the zone because an abbreviation can change with daylight saving:
  // New York is EST in January and EDT in July. Without an abbreviation the label stands alone,
  // with no empty brackets.
  const labelIn = (label: string, time: ClockEntry['check_in']) => {
    const zone = zoneAbbrev(time, timezone);
    return zone ? `${label} (${zone})` : label;
  };
  // A shift that is still open has no check-out time, so that label takes its zone from the
  // check-in. Missing durations appear as zeros.
  return (
    <ListCard style={styles.card}>
      <View style={styles.head}>
        <Avatar
          size={34}
          name={employee?.name}
          lastname={employee?.lastname}
          imageUrl={personAvatarUrl(employee)}
        />
        <View style={styles.who}>
          <Text style={text.smallName} numberOfLines={1}>
            {fullName(employee?.name, employee?.lastname, 'Unknown')}
          </Text>
          <Text style={text.small}>{formatDateIn(check_in, timezone)}</Text>
        </View>
        <StatusBadge status={status ? (STATUS[status] ?? status) : '—'} />
      </View>
      <View style={styles.cells}>
        <Cell label={labelIn('Check In', check_in)} value={formatTimeIn(check_in, timezone)} />
        <Cell
          label={labelIn('Check Out', check_out || check_in)}
          value={formatTimeIn(check_out, timezone)}
        />
        <Cell label="Break" value={entry.total_break_time || '00:00:00'} />
        <Cell label="Worked" value={entry.total_hours_worked || '00:00:00'} strong />
      </View>
    </ListCard>
  );
}

type CellProps = { label: string; value: string; strong?: boolean };

const Cell = ({ label, value, strong }: CellProps) => (
  <View style={styles.cell}>
    <Text style={text.small} numberOfLines={1}>
      {label}
    </Text>
    <Text style={[text.detail, styles.value, strong && styles.strong]} numberOfLines={1}>
      {value}
    </Text>
  </View>
);

/**
 * At half the width each, the four cells form two rows of two.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'column', alignItems: 'stretch' },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  who: { flex: 1 },
  cells: { flexDirection: 'row', flexWrap: 'wrap', rowGap: spacing.sm },
  cell: { width: '50%' },
  value: { fontVariant: ['tabular-nums'] },
  strong: { fontFamily: fonts.semibold, color: colors.text },
});
