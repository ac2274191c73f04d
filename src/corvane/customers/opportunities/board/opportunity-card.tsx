/*
 * Draws one opportunity as a card with its title, value, manager and source, above a row of icon
 * buttons. The card keeps no state: each tap hands the whole opportunity to a callback from the
 * props. Messages are the exception, as the card can open the messaging app itself. Optional
 * callbacks differ in effect: without onMove its button disappears, while the other buttons stay.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { openLink } from '@/core/device/links';
import { formatMoney } from '@/corvane/kit/format/money';
import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { displayText } from '@/corvane/kit/ui/display-text';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { text, uiStyles } from '@/corvane/kit/ui/styles';
import { dialable } from '@/corvane/live/phone/call-from';
import { tagList, type Opportunity } from '@/corvane/records/opportunities/opportunity';

import { opportunityPerson } from '../opportunity-person';

type Action = (opportunity: Opportunity) => void;
type Props = {
  opportunity: Opportunity;
  onPress: Action;
  /**
   * If omitted, there is no "Move to stage" button, as on the copy that follows the finger during
   * a drag.
   */
  onMove?: Action;
  /** Called when the user taps "Message". If omitted, the phone's messaging app opens. */
  onMessage?: Action;
  /**
   * If this or onTasks is omitted, the button is still drawn with its count, but a tap does
   * nothing.
   */
  onTags?: Action;
  onTasks?: Action;
};

/** An opportunity on the board. Memoised: there are hundreds of them. */
export const OpportunityCard = memo(function OpportunityCard(props: Props) {
  const { opportunity, onPress, onMove, onMessage, onTags, onTasks } = props;
  const { id, name, person, value, source, tasks } = opportunity;

  // A given onMessage is called even when there is no phone number, so that case is the caller's
  // to handle. Without onMessage, a missing number makes the tap do nothing.
  const message = () => {
    const phone = opportunityPerson(opportunity)?.phone;
    if (onMessage) onMessage(opportunity);
    else if (phone) void openLink(`sms:${dialable(phone)}`);
  };
  // The title falls back with ||, so an empty name counts as missing too: first the name, then the
  // person's text, then for example "Opportunity #12". A missing task list gives an undefined
  // count, which CardButton turns into 0 and shows without a badge.
  return (
    <ListCard
      style={styles.card}
      onPress={() => onPress(opportunity)}
      buttons={
        <View style={styles.actions}>
          <CardButton icon="chatbubble-outline" label="Message" onPress={message} />
          <CardButton
            icon="pricetag-outline"
            label="Tags"
            count={tagList(opportunity).length}
            onPress={() => onTags?.(opportunity)}
          />
          <CardButton
            icon="clipboard-outline"
            label="Tasks"
            count={tasks?.length}
            onPress={() => onTasks?.(opportunity)}
          />
          {onMove && (
            <CardButton
              icon="swap-horizontal"
              label="Move to stage"
              main
              onPress={() => onMove(opportunity)}
            />
          )}
        </View>
      }
    >
      <View style={styles.texts}>
        <View style={styles.top}>
          <Text style={[text.name, styles.title]} numberOfLines={1}>
            {name || displayText(person) || `Opportunity #${id}`}
          </Text>
          <Text style={styles.value}>{formatMoney(value)}</Text>
          <Manager opportunity={opportunity} />
        </View>
        {!!source && (
          <Text style={text.muted} numberOfLines={1}>
            Source: {source}
          </Text>
        )}
      </View>
    </ListCard>
  );
});

/**
 * Shows the initials or picture of the project manager. The second field is used only if the first
 * is null or undefined; if no name results from the chosen one, nothing is drawn.
 */
function Manager({ opportunity }: { opportunity: Opportunity }) {
  const manager = opportunity.project_manager ?? opportunity.project_manager_person;
  const name = displayText(manager);
  if (!name) return null;
  // Takes the first two words, whatever their number: "Ana Maria Lopez" gives A and M. With a
  // single word, second is undefined and so is the last name's initial.
  const [first, second] = name.split(/\s+/);
  return (
    <Avatar
      size={28}
      name={first?.charAt(0)}
      lastname={second?.charAt(0)}
      imageUrl={personAvatarUrl(manager)}
    />
  );
}

type ButtonProps = {
  icon: IconName;
  label: string;
  /**
   * Shown as a badge if above 0, and added to the spoken label.
   */
  count?: number;
  /** Highlights the button and aligns it right, apart from the others. */
  main?: boolean;
  onPress: () => void;
};

/**
 * Only the icon is visible, so the label serves screen readers. They get the exact count where the
 * badge is capped: 12 tasks are read as "Tasks: 12" but drawn as "9+". The hitSlop widens the 36
 * dp button to a touch target of 44 dp.
 */
function CardButton({ icon, label, count = 0, main = false, onPress }: ButtonProps) {
  return (
    <Pressable
      role="button"
      aria-label={count > 0 ? `${label}: ${count}` : label}
      hitSlop={4}
      style={({ pressed }) => [styles.button, main && styles.main, pressed && uiStyles.pressed]}
      onPress={onPress}
    >
      <Icon name={icon} size={18} color={main ? colors.onBrand : colors.textSecondary} />
      {count > 0 && (
        <View style={styles.badge}>
          <Text style={styles.count}>{count > 9 ? '9+' : count}</Text>
        </View>
      )}
    </Pressable>
  );
}

/**
 * The minimum height of top equals the 28 dp avatar, so the row doesn't become lower without a
 * manager. The zero minWidth lets a long title shrink and be cut off instead of pushing the value
 * aside.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'column', alignItems: 'stretch', gap: spacing.xs },
  texts: { flex: 1, minWidth: 0, gap: spacing.xs },
  top: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 28 },
  title: { flex: 1, minWidth: 0 },
  value: { fontFamily: fonts.semibold, fontSize: 14, lineHeight: 21, color: colors.text },
  actions: { flexDirection: 'row', gap: spacing.sm, marginTop: spacing.xs },
  button: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.sm,
    backgroundColor: colors.surface3,
  },
  badge: {
    position: 'absolute',
    top: -4,
    right: -4,
    minWidth: 16,
    paddingHorizontal: 3,
    borderRadius: 8,
    backgroundColor: colors.brand,
  },
  count: {
    textAlign: 'center',
    fontFamily: fonts.semibold,
    fontSize: 10,
    lineHeight: 16,
    color: colors.onBrand,
  },
  main: { marginLeft: 'auto', backgroundColor: colors.brand },
});
