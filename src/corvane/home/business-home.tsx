/*
 * Draws the home tab with the menu: a fixed header with the workstation selector and the settings
 * button, and below it the menu grid in a scrolling area. The active workstation comes from its
 * own hook and is passed to the selector, while the state of a drag in the menu decides whether
 * the page may scroll.
 */
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

import { useActiveWorkstation } from '@/core/spaces/active-workstation';
import { SelectorWorkstation } from '@/core/spaces/space-switcher';
import { Icon } from '@/corvane/icons/icon';
import { useMenuDrag } from '@/corvane/menu/menu-drag-provider';
import { MenuGrid } from '@/corvane/menu/menu-grid';
import { useRouter } from '@/corvane/navigation/router';
import { colors, fonts, spacing, tabBarSpace } from '@/corvane/theme/tokens';
import { Screen } from '@/corvane/ui/screen';

export function DashboardTab() {
  const router = useRouter();
  const workstation = useActiveWorkstation();
  // Scrolling is switched off as long as this key is set; otherwise the page could move along with
  // the entry being dragged.
  const { draggingKey } = useMenuDrag();

  return (
    <Screen>
      <View style={st.header}>
        <View style={st.selector}>
          <SelectorWorkstation negocioId={workstation ?? undefined} compacto />
        </View>
        <Pressable
          role="button"
          aria-label="Settings"
          onPress={() => router.push('/settings')}
          style={st.settings}
        >
          <Icon name="settings-outline" size={22} color={colors.text} />
        </Pressable>
      </View>
      <ScrollView scrollEnabled={!draggingKey} contentContainerStyle={st.content}>
        <Text role="heading" style={st.title}>
          Menu
        </Text>
        <MenuGrid />
      </ScrollView>
    </Screen>
  );
}

/**
 * The selector takes the width that the settings button leaves. That button measures 44 by 44
 * around an icon of 22, which gives the finger a larger target. The bottom padding leaves room for
 * the tab bar below the last entries.
 */
const st = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingVertical: spacing.sm,
    paddingLeft: spacing.lg,
    paddingRight: spacing.sm,
  },
  selector: { flex: 1 },
  settings: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  content: { paddingHorizontal: spacing.sm, paddingTop: spacing.lg, paddingBottom: tabBarSpace },
  title: {
    marginBottom: spacing.sm,
    paddingHorizontal: spacing.sm,
    fontFamily: fonts.semibold,
    fontSize: 12,
    letterSpacing: 1,
    textTransform: 'uppercase',
    color: colors.textMuted,
  },
});
