/*
 * Connects the clock service, the clock's actions and the consent dialog to the screen. The
 * service supplies the entry and its loading state, `useClockActions` builds the actions from that
 * entry, and `ClockFace` triggers them. When an action needs consent first, `asksConsent` opens
 * the dialog, whose answer goes back to the same actions.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { RefreshControl } from '@/core/device/refresh-control';
import type { SignedInUser } from '@/core/session/types';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';
import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import { colors, spacing, tabBarSpace } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { Card } from '@/corvane/kit/ui/card';
import { refreshLook } from '@/corvane/kit/ui/refresh-look';
import { RetryLine } from '@/corvane/kit/ui/retry-line';
import { ErrorView, Loading } from '@/corvane/kit/ui/state-views';
import { text } from '@/corvane/kit/ui/styles';
import {
  useClockLocation,
  type ClockLocationState,
} from '@/corvane/live/clock/clock-location-provider';

import { ClockFace } from './clock-face';
import { readName, readRole } from './clock-state';
import { ConsentModal } from './consent-modal';
import { ILLINOIS_WORKSTATION_ID } from './consent-texts';
import { useClockActions } from './use-clock-actions';

type Props = { user: SignedInUser | null };

/** The signed-in user's own time clock. */
export function MyClockTab({ user }: Props) {
  // The service can be absent, and hooks can't be skipped within a component. `MyClock` is
  // therefore separate and is mounted only once there is a service.
  const service = useClockLocation();
  return service ? <MyClock service={service} user={user} /> : <Loading label={LOADING} />;
}

/**
 * Shared by both waiting states, so the text doesn't change when the service appears but is still
 * loading.
 */
const LOADING = 'Loading clock…';

function MyClock({ service, user }: Props & { service: ClockLocationState }) {
  // `known` decides how an error is shown. Without a known clock it fills the screen; with one,
  // the clock stays usable and a retry line appears above it.
  const { clock, known, loading, refreshing, error, locationSharing, refresh } = service;
  const actions = useClockActions(clock);
  // Follows the active workstation and not the phone's position, and decides whether the dialog
  // includes the second notice and checkbox.
  const isIllinois = useActiveWorkstation() === ILLINOIS_WORKSTATION_ID;

  return (
    <>
      {loading ? (
        <Loading label={LOADING} />
      ) : error !== null && !known ? (
        <ErrorView message={error} onRetry={() => refresh()} />
      ) : (
        <ScrollView
          contentContainerStyle={styles.content}
          refreshControl={
            <RefreshControl {...refreshLook} refreshing={refreshing} onRefresh={() => refresh()} />
          }
        >
          {error !== null && <RetryLine message={error} onRetry={() => refresh()} />}
          <Card style={styles.card}>
            <UserLine user={user} />
            <ClockFace clock={clock} sharing={locationSharing} actions={actions} />
          </Card>
          {actions.problem && (
            <Text style={styles.problem} role="alert" accessibilityLiveRegion="assertive">
              {actions.problem}
            </Text>
          )}
        </ScrollView>
      )}
      {/* The consent dialog is rendered in all states, so that a connection error doesn't close it. */}
      <ConsentModal
        visible={actions.asksConsent}
        isIllinois={isIllinois}
        consentVersion={actions.consentVersion}
        submitting={actions.busy}
        onCancel={actions.refuseConsent}
        onConfirm={actions.confirmConsent}
      />
    </>
  );
}

/**
 * Prefers the user's own photo and falls back to that of the linked person. Name and role have
 * fixed fallbacks, so the line also works while `user` is null.
 */
const UserLine = ({ user }: Props) => (
  <View style={styles.user}>
    <Avatar
      size={52}
      name={readName(user)}
      lastname={user?.lastname}
      imageUrl={personAvatarUrl(user) ?? personAvatarUrl(user?.person)}
    />
    <View style={styles.who}>
      <Text style={text.name} numberOfLines={1}>
        {readName(user)}
      </Text>
      <Text style={text.muted} numberOfLines={1}>
        {readRole(user)}
      </Text>
    </View>
  </View>
);

/**
 * The bottom padding leaves room for the tab bar, so that the end of the content can be scrolled
 * clear of it.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: spacing.xs, paddingBottom: tabBarSpace },
  card: { gap: spacing.xl, paddingVertical: spacing.lg },
  user: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  who: { flex: 1 },
  problem: {
    ...text.body,
    textAlign: 'center',
    paddingHorizontal: spacing.xl,
    color: colors.danger,
  },
});
