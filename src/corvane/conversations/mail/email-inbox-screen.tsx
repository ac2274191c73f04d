/*
 * Ties the mailbox, the folder, the search text and the selection together into one mail list. The
 * chosen account is reduced to request params, and these feed the folder counts, the list, the
 * sync and the actions, so switching accounts moves them all to the other mailbox together. Rows
 * report taps, toggles and actions back to this screen, which opens the mail, changes the
 * selection or sends the action. The account switcher and the compose modal are driven by local
 * state.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';

import { api } from '@/core/api/client';
import { tellNews } from '@/core/api/news';
import { useRouteTexts } from '@/core/navigation/route-params';
import { useDebounce } from '@/core/query/use-debounce';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { useQuery } from '@/corvane/kit/data/use-query';
import { Icon } from '@/corvane/kit/icons/icon';
import { useRouter } from '@/corvane/kit/navigation/router';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { FloatingButton } from '@/corvane/kit/ui/floating-button';
import { Header } from '@/corvane/kit/ui/header';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { RowList } from '@/corvane/kit/ui/row-list';
import { Screen } from '@/corvane/kit/ui/screen';
import { SearchBar } from '@/corvane/kit/ui/search-bar';

import { AccountSwitcherModal } from './account-switcher-modal';
import type { ComposeDraft } from './compose-draft';
import { ComposeModal } from './compose-modal';
import { EmailListItem, type EmailAction } from './email-list-item';
import {
  accountDisplayName,
  accountParams,
  messageId,
  type ChosenAccount,
  type EmailMessage,
} from './email-message';
import { FolderTabs } from './folder-tabs';
import { selectAccounts, selectFolderCounts } from './gmail-api';
import { SelectionBar } from './selection-bar';
import { useFolder } from './use-folder';
import { useMailActions } from './use-mail-actions';
import { useSelection } from './use-selection';

/**
 * The Record type makes the compiler demand a text here whenever an action is added to
 * `EmailAction`.
 */
const FAILED: Record<EmailAction, string> = {
  star: 'Error toggling star',
  archive: 'Error archiving email',
  trash: 'Error deleting email',
  markUnread: 'Error marking as unread',
};

/**
 * One constant object, so the compose modal gets the same `init` on each render while it is open
 * instead of a fresh draft each time.
 */
const NEW_MAIL: ComposeDraft = { mode: 'new' };
/**
 * Ids can be numbers, while route params and the selection work with text, so 42 becomes "42". The
 * list keys, the selection and the opened route must all use this function, or a selected mail
 * wouldn't be recognised in its row.
 */
const keyOf = (email: EmailMessage) => String(messageId(email));

/** The firm's mail client: the folders of the workstation's Gmail account or of a personal one. */
export function EmailInboxScreen() {
  const router = useRouter();
  // Only sets the initial state of the switcher: `useState` ignores later values, so closing the
  // modal isn't undone while the param is still in the route.
  const opensAccounts = useRouteTexts().accounts === '1';
  const workstation = useActiveWorkstation();
  const [folder, setFolder] = useState('INBOX');
  const [typed, setTyped] = useState('');
  // The search bar shows `typed` at once, but the list is queried with this value, which follows
  // 400 ms after the typing pauses.
  const search = useDebounce(typed, 400);
  // Null stands for the workstation's mailbox. The choice is kept even while its account is
  // missing from the list; `active` is the value to use for requests.
  const [chosen, setChosen] = useState<ChosenAccount | null>(null);
  const [switching, setSwitching] = useState(opensAccounts);
  const [composing, setComposing] = useState(false);
  const syncing = useOneAtATime();

  const accounts = useQuery('admin/user-gmail/accounts', undefined, selectAccounts);
  // If the chosen account was removed, fall back to the workstation's mailbox.
  const isThere = accounts.data?.personal_accounts.some(({ id }) => id === chosen?.id);
  // With account 7 chosen and only 8 in the personal list, this is null, and `accountParams` then
  // gives the workstation's params. The same happens while the accounts are still loading. The
  // comparison is strict, so ids must keep the type the server gave them.
  const active = isThere ? chosen : null;
  const mailbox = accountParams(active, workstation);
  const counts = useQuery('admin/gmail/folder-counts', mailbox, selectFolderCounts);
  const rows = useFolder(folder, search, mailbox);
  // `mailbox` is a new object on each render, so it is turned into text that stays equal while the
  // folder and the account do. The text changes with either of them, but not with the search.
  const selection = useSelection(JSON.stringify([folder, mailbox]));

  // Refetch the stored mails even if the sync fails.
  const sync = () =>
    syncing.run(() =>
      api.post('admin/gmail/sync', { mode: 'incremental', ...mailbox }).catch(() => tellNews()),
    );

  const { act } = useMailActions(mailbox);
  // The row doesn't wait for the outcome; a failure is described by the text from `FAILED`.
  const actOnOne = (action: EmailAction, email: EmailMessage) =>
    void act(action, [email], FAILED[action]);

  const open = (email: EmailMessage) =>
    router.push({ pathname: '/email/[id]', params: { id: keyOf(email) } });
  const { toggle: toggleId } = selection;
  // Rows hand over whole mails, while the selection stores their keys.
  const toggle = (email: EmailMessage) => toggleId(keyOf(email));

  // Pulling to refresh normally starts a server sync. If the list itself failed to load, it calls
  // the list's own refresh instead, as the first need is then to get the stored mails. The spinner
  // covers both the list's refresh and a running sync. A row counts as being in selection mode as
  // soon as one mail is selected, wherever it is in the list.
  return (
    <Screen>
      <Header
        title="Gmail"
        right={
          <>
            <IconButton
              icon="reader-outline"
              label="Templates"
              onPress={() => router.push('/email-templates')}
            />
            <Pressable role="button" style={styles.account} onPress={() => setSwitching(true)}>
              <Icon name="person-outline" size={15} color={colors.textSecondary} />
              <Text style={styles.accountName} numberOfLines={1}>
                {nameOfAccount(active ?? accounts.data?.workstation_account)}
              </Text>
              <Icon name="chevron-down" size={13} color={colors.textMuted} />
            </Pressable>
          </>
        }
      />
      <FolderTabs folder={folder} counts={counts.data ?? {}} onSelect={setFolder} />
      <SearchBar value={typed} onChangeText={setTyped} placeholder="Search mail" />
      <SelectionBar selection={selection} mailbox={mailbox} />
      <RowList
        list={{
          ...rows,
          refreshing: rows.refreshing || syncing.busy,
          refresh: rows.error === null ? sync : rows.refresh,
        }}
        keyOf={keyOf}
        loading="Loading email…"
        empty="No emails"
        emptyIcon="mail-outline"
        renderRow={(email) => (
          <EmailListItem
            email={email}
            selected={selection.ids.includes(keyOf(email))}
            selectionMode={selection.ids.length > 0}
            onPress={open}
            onToggleSelect={toggle}
            onAction={actOnOne}
          />
        )}
      />
      <FloatingButton
        icon="create-outline"
        label="New message"
        onPress={() => setComposing(true)}
      />
      <AccountSwitcherModal
        visible={switching}
        accounts={accounts.data}
        active={active}
        onClose={() => setSwitching(false)}
        onSelect={(account) => {
          // React batches both updates, so the new mailbox and the closed switcher appear in the
          // same render.
          setChosen(account);
          setSwitching(false);
        }}
      />
      <ComposeModal
        init={composing ? NEW_MAIL : null}
        active={active}
        workstationId={workstation}
        onClose={() => setComposing(false)}
      />
    </Screen>
  );
}

/**
 * `accountDisplayName` would say "No account" for a missing one. That would be misleading while
 * the accounts are loading, so the button shows the neutral "Account" until then.
 */
const nameOfAccount = (account: Parameters<typeof accountDisplayName>[0]) =>
  account ? accountDisplayName(account) : 'Account';

/**
 * A radius of 18 is half the minimum height of 36, which gives the account button fully round
 * ends.
 */
const styles = StyleSheet.create({
  account: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    maxWidth: 160,
    minHeight: 36,
    paddingHorizontal: spacing.md,
    borderRadius: 18,
    backgroundColor: colors.surface3,
  },
  accountName: {
    flexShrink: 1,
    fontFamily: fonts.medium,
    fontSize: 13,
    lineHeight: 19,
    color: colors.text,
  },
});
