/*
 * Draws the settings menu as one card of links, with the sign-out button below it. The rows come
 * from `SETTINGS_MENU` and their layout from `rowStyles`; a press pushes the entry's route, so
 * going back returns here. Signing out is left to `useAuth`, which receives the wording of a
 * confirmation question from this screen.
 */
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/corvane/kit/icons/icon';
import { useRouter } from '@/corvane/kit/navigation/router';
import { useAuth } from '@/corvane/kit/session/use-auth';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { Card } from '@/corvane/kit/ui/card';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import { text, uiStyles } from '@/corvane/kit/ui/styles';
import { usePageEnd } from '@/corvane/kit/ui/use-page-end';

import { rowStyles } from './row-styles';
import { SETTINGS_MENU } from './settings-menu';

/**
 * Each row but the first draws a line along its top edge, so the 13 entries have 12 lines between
 * them and none at the card's outer edges.
 */
export function SettingsScreen() {
  const end = usePageEnd();
  // `isLeaving` shows the button as busy. The press handler doesn't wait for `signOut`, so this
  // flag is the screen's only sign that it is still running.
  const { signOut, isLeaving } = useAuth();
  const router = useRouter();
  return (
    <Screen>
      <ScreenHeader title="Settings" fallbackHref="/" />
      <ScrollView contentContainerStyle={[styles.page, { paddingBottom: end }]}>
        <Card style={rowStyles.panel}>
          {SETTINGS_MENU.map((entry, i) => (
            <Pressable
              key={entry.route}
              role="link"
              style={({ pressed }) => [
                rowStyles.row,
                i > 0 && rowStyles.divided,
                pressed && uiStyles.pressed,
              ]}
              onPress={() => router.push(entry.route)}
            >
              <View style={styles.tile}>
                <Icon name={entry.icon} size={20} color={colors.text} />
              </View>
              <View style={rowStyles.texts}>
                <Text style={text.name} numberOfLines={1}>
                  {entry.label}
                </Text>
                <Text style={text.muted} numberOfLines={1}>
                  {entry.sub}
                </Text>
              </View>
              <Icon name="chevron-forward" size={18} color={colors.textMuted} />
            </Pressable>
          ))}
        </Card>
        <Button
          title="Sign out"
          kind="danger"
          icon="log-out-outline"
          busy={isLeaving}
          style={styles.signOut}
          onPress={() => void signOut(ANYWAY)}
        />
      </ScrollView>
    </Screen>
  );
}

/**
 * The wording that `signOut` gets for its question. It warns of a loss, so the action is marked as
 * destructive and the cancel label says what happens instead. It may stand below the component
 * because it is read only on a press, long after the module has loaded.
 */
const ANYWAY = {
  title: 'Sign out anyway?',
  message: 'What wasn’t saved is lost.',
  action: 'Sign out',
  cancel: 'Stay signed in',
  destructive: true,
};

/**
 * The tile is a fixed square, so the labels line up whatever the shape of the icon: an icon of 20
 * in a tile of 36 leaves 8 on each side.
 */
const styles = StyleSheet.create({
  page: { paddingTop: spacing.sm },
  tile: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: colors.surface4,
  },
  signOut: { marginTop: spacing.sm, marginHorizontal: spacing.lg },
});
