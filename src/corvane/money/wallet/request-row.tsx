/*
 * Draws one money request: the other person's avatar, a title, the note with its date, the amount
 * and the action buttons. The parent chooses the person, title and actions, so the same row serves
 * incoming and outgoing requests. A press is reported through `onAction`, and `running` comes back
 * to mark the matching button as busy.
 */
import { StyleSheet, Text, View } from 'react-native';

import { formatMoney } from '@/corvane/kit/format/money';
import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import { joined } from '@/corvane/kit/format/words';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { text } from '@/corvane/kit/ui/styles';

import { formatShortDate } from './wallet-feed';
import type { MoneyRequest, RequestAction, WalletPerson } from './wallet-records';

/**
 * Spread into `IconButton` as props. `as const` keeps the icon names as literal types instead of
 * plain strings.
 */
const BUTTONS = {
  approve: { icon: 'checkmark', label: 'Approve', filled: true },
  reject: { icon: 'close', label: 'Reject', color: colors.danger },
  cancel: { icon: 'arrow-undo-outline', label: 'Cancel request' },
} as const;

type Props = {
  request: MoneyRequest;
  /** The colleague who sent the money request, or who is asked to pay it. */
  person: WalletPerson | null | undefined;
  title: string;
  /**
   * The buttons appear in this order. Each action is also its button's React key, so it must not
   * occur twice.
   */
  actions: RequestAction[];
  /** The action in flight and its request id: "approve 12". */
  running: string | null;
  onAction: (action: RequestAction) => void;
};

export function RequestRow({ request, person, title, actions, running, onAction }: Props) {
  const { note, amount, created_at } = request;
  // A no-break space keeps the date on one line: "May 5" can't be split between its month and its
  // day. `replace` with a string changes just the first space.
  const day = formatShortDate(created_at).replace(' ', '\u00A0');
  // A button is busy only if both action and id match: "approve 12" marks Approve on request 12,
  // but neither its Reject button nor other rows. An empty note reads "No note", as a missing one
  // does.
  return (
    <View style={styles.row}>
      <Avatar
        size={34}
        name={person?.name}
        lastname={person?.lastname}
        imageUrl={personAvatarUrl(person)}
      />
      <View style={styles.texts}>
        <Text style={text.smallName} numberOfLines={2}>
          {title}
        </Text>
        <Text style={text.small} numberOfLines={3}>
          {joined([note ? `“${note}”` : 'No note', day], ' · ')}
        </Text>
      </View>
      <View style={styles.end}>
        <Text style={text.smallName}>{formatMoney(amount)}</Text>
        <View style={styles.buttons}>
          {actions.map((action) => (
            <IconButton
              key={action}
              {...BUTTONS[action]}
              busy={running === `${action} ${request.id}`}
              onPress={() => onAction(action)}
            />
          ))}
        </View>
      </View>
    </View>
  );
}

/**
 * `minWidth: 0` lets long texts shrink and wrap instead of pushing the amount out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm, paddingVertical: spacing.sm },
  texts: { flex: 1, minWidth: 0 },
  end: { alignItems: 'flex-end', gap: spacing.xs },
  // Offsets the last button's padding, so that its icon lines up with the card's texts.
  buttons: { flexDirection: 'row', gap: spacing.sm, marginRight: -spacing.sm },
});
