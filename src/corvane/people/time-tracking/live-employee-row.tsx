/*
 * Shows one clocked-in person with their status, the age of their last position and a button that
 * opens it on a map. The texts are mostly prepared by `mapEmployee`; the row only chooses between
 * them.
 */
import { StyleSheet, Text, View } from 'react-native';

import { colors } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { Pill } from '@/corvane/kit/ui/pill';
import { text } from '@/corvane/kit/ui/styles';

import type { LiveEmployee } from './live-employee';
import { openPosition } from './open-position';
import { StatusDot } from './status-dot';
import { formatTime } from './zoned-times';

export function LiveEmployeeRow({ employee }: { employee: LiveEmployee }) {
  const { name, role, isActive, breakSince, freshness, lat, lng } = employee;
  // The start of a break takes precedence over the check-in, so someone on a break is shown with
  // its start and not that of the shift.
  const since = breakSince
    ? `break since ${formatTime(breakSince)}`
    : `since ${formatTime(employee.checkIn)}`;
  // Coordinates are compared with null because 0 is a valid latitude and longitude. One missing
  // number is enough for "No GPS". A position 25 minutes old reads "Location 25m ago · may be out
  // of date".
  return (
    <ListCard>
      <Avatar size={42} name={name} imageUrl={employee.photoUrl} />
      <View style={styles.facts}>
        <Text style={text.name} numberOfLines={1}>
          {name}
        </Text>
        {role && (
          <Text style={text.muted} numberOfLines={1}>
            {role}
          </Text>
        )}
        <StatusDot active={isActive} label={employee.statusLabel} since={since} />
        {freshness && (
          <Text style={[text.small, freshness.stale && styles.stale]}>
            {freshness.stale
              ? `Location ${freshness.label} · may be out of date`
              : `Location updated ${freshness.label}`}
          </Text>
        )}
      </View>
      {lat === null || lng === null ? (
        <Pill label="No GPS" />
      ) : (
        <IconButton
          icon="location"
          label={`Show ${name} on the map`}
          filled
          onPress={() => openPosition(lat, lng, name)}
        />
      )}
    </ListCard>
  );
}

const styles = StyleSheet.create({
  facts: { flex: 1 },
  stale: { color: colors.warning },
});
