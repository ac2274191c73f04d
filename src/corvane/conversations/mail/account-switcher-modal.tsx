/*
 * Shows the workstation's mailbox and the user's personal ones in a bottom sheet, marks the
 * selected one and reports a tap to the parent. The parent owns both the list and the selection,
 * so a row appears, disappears or changes its mark only when new props arrive. Removing an account
 * runs as a job that carries its own confirmation text. The button to connect an account is shown
 * only while the list of personal accounts is empty, and it closes the sheet after the sign-in
 * page was opened and closed again.
 */
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';

import { deleteRecord } from '@/core/api/carry-out';
import { errorMessage } from '@/core/api/errors';
import { path } from '@/core/api/path';
import { showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, radius, spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { BottomSheet } from '@/corvane/kit/ui/bottom-sheet';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { Pill } from '@/corvane/kit/ui/pill';
import { text, uiStyles } from '@/corvane/kit/ui/styles';

import { connectGmail } from './connect-gmail';
import { accountDisplayName, type ChosenAccount, type EmailAccount } from './email-message';
import type { EmailAccounts } from './gmail-api';

type Props = {
  visible: boolean;
  accounts: EmailAccounts | null;
  /** The selected account. Null for the workstation's mailbox. */
  active: ChosenAccount | null;
  /**
   * Also called after a completed trip to the sign-in page, not just when the user dismisses the
   * sheet.
   */
  onClose: () => void;
  /**
   * Gets the account together with its type. Selecting doesn't call `onClose`, so the parent
   * decides whether the sheet stays open.
   */
  onSelect: (account: ChosenAccount) => void;
};

const removeAccount = (id: number | string) => deleteRecord(path`admin/user-gmail/accounts/${id}`);

/** A sheet to switch between mailboxes, and to connect or remove personal ones. */
export function AccountSwitcherModal(props: Props) {
  const { visible, accounts, active, onClose, onSelect } = props;
  const { busy: connecting, run } = useOneAtATime();
  const removal = useJobs('mail accounts', 'Mail account');
  const shared = accounts?.workstation_account;
  const own = accounts?.personal_accounts ?? [];

  // Compares the type as well as the id, so equal ids in the two groups don't mark two rows. With
  // a personal account 5 selected, a workstation account 5 stays unmarked. With nothing selected,
  // the workstation's row is the marked one.
  const isActive = (account: EmailAccount, type: ChosenAccount['accountType']) =>
    active ? active.id === account.id && active.accountType === type : type === 'workstation';

  // The job's name contains the account's id, which keeps the removals of two accounts apart.
  // Nothing is taken out of `own` here: the row stays until the parent passes a list without it.
  const remove = ({ id, email }: EmailAccount) =>
    removal.run(`remove ${id}`, () => removeAccount(id), 'Remove account', {
      whyNot: 'Error removing account',
      ask: {
        title: 'Remove account?',
        message: `Remove ${email}? All synced emails for this account will be deleted.`,
        action: 'Remove',
        destructive: true,
      },
    });

  // The promise given to `run` lasts until the sign-in page is closed, not just until the address
  // has arrived.
  const connect = () =>
    run(async () => {
      // There are two ways to fail: `connectGmail` resolves to false if it gets no usable address,
      // and rejects if the request itself fails. Both show an alert and leave the sheet open, so
      // the user can try again from the same button.
      try {
        if (!(await connectGmail())) {
          return showAlert('Connect account', 'Could not start the Gmail connection flow.');
        }
        // Reached once the page is closed, which doesn't prove that an account was connected: the
        // user may have closed it without signing in.
        onClose();
      } catch (failure) {
        // The last text is the fallback passed along with the error.
        showAlert('Connect account', errorMessage(failure, 'Error connecting account'));
      }
    });

  return (
    <BottomSheet
      visible={visible}
      title="Gmail / Google Workspace"
      closesOnTapOutside
      onClose={onClose}
    >
      {shared && (
        <>
          <Text style={text.muted}>Google · Workstation</Text>
          <AccountRow
            account={shared}
            active={isActive(shared, 'workstation')}
            onPress={() => onSelect({ ...shared, accountType: 'workstation' })}
          />
        </>
      )}
      <Text style={text.muted}>Google · Personal</Text>
      {own.map((account) => (
        <AccountRow
          key={account.id}
          account={account}
          active={isActive(account, 'personal')}
          onPress={() => onSelect({ ...account, accountType: 'personal' })}
          onRemove={() => void remove(account)}
        />
      ))}
      {own.length === 0 && (
        <>
          <Text style={[text.body, styles.none]}>No personal accounts connected</Text>
          <Pressable
            role="button"
            aria-busy={connecting}
            disabled={connecting}
            style={({ pressed }) => [styles.row, pressed && uiStyles.pressed]}
            onPress={connect}
          >
            {connecting ? (
              <ActivityIndicator size="small" color={colors.brand} />
            ) : (
              <Icon name="add" size={20} color={colors.text} />
            )}
            <Text style={text.name}>Connect Gmail / Workspace</Text>
          </Pressable>
        </>
      )}
    </BottomSheet>
  );
}

type RowProps = {
  account: EmailAccount;
  active: boolean;
  onPress: () => void;
  /** Omit for the workstation's mailbox, which can't be removed. */
  onRemove?: () => void;
};

/**
 * The remove button is a sibling of the pressable area, not a child, so a tap on it doesn't also
 * select the account. Leaving out `onRemove` both hides that button and shows the building icon
 * that marks the workstation's mailbox.
 */
function AccountRow({ account, active, onPress, onRemove }: RowProps) {
  const name = accountDisplayName(account);
  return (
    <View style={styles.account}>
      <Pressable
        role="button"
        aria-selected={active}
        style={({ pressed }) => [styles.row, styles.texts, pressed && uiStyles.pressed]}
        onPress={onPress}
      >
        <Avatar name={name} imageUrl={account.profile_picture} />
        <View style={styles.texts}>
          <Text style={text.name} numberOfLines={1}>
            {name}
          </Text>
          <Text style={text.muted} numberOfLines={1}>
            {account.email}
          </Text>
        </View>
        {active && <Pill label="Active" active />}
        {!onRemove && <Icon name="business-outline" size={18} color={colors.textMuted} />}
      </Pressable>
      {onRemove && (
        <IconButton
          icon="close"
          label={`Remove ${name}`}
          color={colors.textMuted}
          onPress={onRemove}
        />
      )}
    </View>
  );
}

/**
 * `texts` serves twice: it makes the pressable area fill the width beside the remove button, and
 * the text column fill the space beside the avatar. Its `minWidth: 0` lets the column become
 * narrower than a long name, which is then cut to one line.
 */
const styles = StyleSheet.create({
  account: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 60,
    paddingHorizontal: spacing.md,
    borderRadius: radius.md,
    backgroundColor: colors.surface3,
  },
  texts: { flex: 1, minWidth: 0 },
  none: { color: colors.textSecondary },
});
