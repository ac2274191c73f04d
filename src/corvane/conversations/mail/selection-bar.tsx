import { StyleSheet, Text, View } from 'react-native';

import { askToConfirm } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import type { IconName } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { IconButton } from '@/corvane/kit/ui/icon-button';

import { tryMailAction } from './mail-actions';
import type { Selection } from './use-selection';

const ACTIONS = [
  ['archive', 'archive-outline', 'Archive', 'Error archiving emails'],
  ['trash', 'trash-outline', 'Move to trash', 'Error deleting emails'],
  ['markRead', 'mail-open-outline', 'Mark read', 'Error marking read'],
  ['markUnread', 'mail-unread-outline', 'Mark unread', 'Error marking unread'],
] as const satisfies readonly (readonly [string, IconName, string, string])[];

type Props = {
  selection: Selection;
  /** Names the account. */
  mailbox: object;
};

/** What can be done to all mails that were picked. */
export function SelectionBar({ selection, mailbox }: Props) {
  const { ids, clear } = selection;
  const { busy, run } = useOneAtATime();

  const act = ([action, , , failed]: (typeof ACTIONS)[number]) =>
    run(async () => {
      const question = {
        title: `${ids.length} email(s)`,
        message: 'Apply this action?',
        action: 'Confirm',
        cancel: 'Cancel',
        destructive: true,
      };
      if (action === 'trash' && !(await askToConfirm(question))) return;
      for (const id of ids) await tryMailAction(action, { id }, mailbox, failed);
      clear();
    });

  if (!ids.length) return null;
  return (
    <View style={styles.bar}>
      <IconButton icon="close" label="Clear selection" onPress={clear} />
      <Text style={styles.count}>{ids.length} selected</Text>
      {ACTIONS.map((item) => (
        <IconButton
          key={item[0]}
          icon={item[1]}
          label={item[2]}
          disabled={busy}
          onPress={() => act(item)}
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
  count: { flex: 1, fontFamily: fonts.medium, fontSize: 14, color: colors.text },
});
