/*
 * Draws the home tab with the dashboard: a header with the workstation selector, the notification
 * bell and the settings button, and the dashboard's body below. The body receives the tab bar's
 * space as its bottom padding.
 */
import { StyleSheet, View } from 'react-native';

import { useActiveWorkstation } from '@/core/spaces/active-workstation';
import { SelectorWorkstation } from '@/core/spaces/space-switcher';
import { NotificationBell } from '@/corvane/home/notifications/notification-bell';
import { useRouter } from '@/corvane/kit/navigation/router';
import { spacing, tabBarSpace } from '@/corvane/kit/theme/tokens';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { Screen } from '@/corvane/kit/ui/screen';

import { DashboardBody } from './dashboard-body';

export function DashboardTab() {
  const router = useRouter();
  return (
    <Screen>
      <View style={st.header}>
        <View style={st.selector}>
          <WorkstationSelector />
        </View>
        <NotificationBell />
        <IconButton
          icon="settings-outline"
          label="Settings"
          onPress={() => router.push('/settings')}
        />
      </View>
      <DashboardBody bottomPad={tabBarSpace} />
    </Screen>
  );
}

/**
 * Reads the active workstation itself, so whoever renders it need not pass one. A null becomes
 * undefined before it reaches the selector.
 */
export const WorkstationSelector = () => (
  <SelectorWorkstation negocioId={useActiveWorkstation() ?? undefined} compacto />
);

/**
 * `flex: 1` gives the selector the remaining width and so pushes the two buttons to the right
 * edge.
 */
const st = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingVertical: spacing.sm,
    paddingLeft: spacing.lg,
    paddingRight: spacing.sm,
  },
  selector: { flex: 1, marginRight: spacing.xs },
});
