/*
 * Shows a bar with the number of selected mails and a button for each bulk action, and disappears
 * when nothing is selected. A tap passes the selected ids to the shared mail actions, together
 * with the text for a failure and the callback that clears the selection. Only moving to the trash
 * supplies a question to ask.
 */
import { StyleSheet, Text, View } from 'react-native';

import type { IconName } from '@/corvane/kit/icons/icon';
import { spacing } from '@/corvane/kit/theme/tokens';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { text } from '@/corvane/kit/ui/styles';

import { useMailActions } from './use-mail-actions';
import type { Selection } from './use-selection';

/**
 * Each row holds the action, icon, label and failure text, read by position below. The const
 * assertion keeps the action names as literals, while satisfies still checks the icon names.
 */
const ACTIONS = [
  ['archive', 'archive-outline', 'Archive', 'Error archiving emails'],
  ['trash', 'trash-outline', 'Move to trash', 'Error deleting emails'],
  ['markRead', 'mail-open-outline', 'Mark read', 'Error marking read'],
  ['markUnread', 'mail-unread-outline', 'Mark unread', 'Error marking unread'],
] as const satisfies readonly (readonly [string, IconName, string, string])[];

type Props = {
  selection: Selection;
  /** The request params that select the account. */
  mailbox: object;
};

/** The buttons that apply an action to all selected mails. */
export function SelectionBar({ selection, mailbox }: Props) {
  const { ids, clear } = selection;
  // While busy is true, all four action buttons are disabled, but the selection can still be
  // cleared.
  const { busy, act } = useMailActions(mailbox);

  const actOnAll = ([action, , , failed]: (typeof ACTIONS)[number]) => {
    const question = {
      title: `${ids.length} email(s)`,
      message: 'Apply this action?',
      action: 'Confirm',
      destructive: true,
    };
    // The selection holds ids only, so each is wrapped as a mail that has no other field.
    const emails = ids.map((id) => ({ id }));
    const ask = action === 'trash' ? question : undefined;
    void act(action, emails, failed, { ask, ended: clear });
  };

  // This return has to stay below the hook call, since React needs the same hooks on every render.
  if (!ids.length) return null;
  return (
    <View style={styles.bar}>
      <IconButton icon="close" label="Clear selection" onPress={clear} />
      <Text style={[text.smallName, styles.count]}>{ids.length} selected</Text>
      {ACTIONS.map((item) => (
        <IconButton
          key={item[0]}
          icon={item[1]}
          label={item[2]}
          disabled={busy}
          onPress={() => actOnAll(item)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: spacing.sm,
    paddingBottom: spacing.sm,
  },
  count: { flex: 1 },
});
