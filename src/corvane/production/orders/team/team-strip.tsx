/*
 * Draws the team as a row of overlapping round pictures that scrolls sideways, next to a button
 * for managing the team. It keeps no state: the order of the pictures is that of `team`, and a
 * press goes back to the parent through `onManage`.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { SectionTitle } from '@/corvane/kit/ui/section-title';

import type { Teammate } from './order-team';

type Props = {
  /** The name of the order's chat. */
  name?: string | null;
  /**
   * Each `key` has to be unique, as React tells the pictures apart by it.
   */
  team: Teammate[];
  onManage: () => void;
};

/** A row with the pictures of an order's team, shown above the order's chat. */
export function TeamStrip({ name, team, onManage }: Props) {
  return (
    <View style={styles.strip}>
      <View style={styles.people}>
        <SectionTitle>{name || 'Team'}</SectionTitle>
        <ScrollView horizontal showsHorizontalScrollIndicator={false}>
          {team.map((person, i) => (
            <View
              key={person.key}
              aria-label={person.name}
              style={[styles.person, i > 0 && styles.next]}
            >
              <Avatar name={person.name} imageUrl={person.picture} size={36} filled />
            </View>
          ))}
        </ScrollView>
      </View>
      <IconButton
        icon="person-add-outline"
        label="Manage team members"
        circled
        onPress={onManage}
      />
    </View>
  );
}

/**
 * A picture of 36 with a border of 2 on both sides is 40 wide, so the radius of 20 makes the ring
 * round. The margin of -12 leaves 28 from the start of one picture to the next.
 */
const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingTop: spacing.xs,
    paddingBottom: spacing.sm,
  },
  people: { flex: 1, minWidth: 0, gap: spacing.sm },
  // The border separates the overlapping pictures.
  person: { borderRadius: 20, borderWidth: 2, borderColor: colors.bg },
  next: { marginLeft: -12 },
});
