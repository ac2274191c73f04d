import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { errorMessage } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { SavingContext } from '@/core/ui/saving-context';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { listOf } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';
import { formatMoney } from '@/corvane/kit/format/money';
import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { BottomSheet } from '@/corvane/kit/ui/bottom-sheet';
import { SelectField } from '@/corvane/kit/ui/forms/select-field';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { text } from '@/corvane/kit/ui/styles';

import { requestMoneyOnce } from './ask-once';
import { MoneyButtons } from './money-buttons';
import type { TransferMode } from './quick-actions';
import { sendMoneyOnce } from './send-money-once';
import { typedAmount } from './typed-amount';
import { TEAM_PATH } from './wallet-api';
import { memberName } from './wallet-people';
import type { WalletMember } from './wallet-records';

const WORDS = {
  send: {
    title: 'Send money',
    member: 'Send to',
    note: 'What is this for?',
    submit: 'Send',
    icon: 'paper-plane-outline',
    failed: 'Transfer failed.',
  },
  request: {
    title: 'Request money',
    member: 'Request from',
    note: 'Why you need it?',
    submit: 'Send request',
    icon: 'download-outline',
    failed: 'Could not send the request.',
  },
} as const;

type Props = {
  mode: TransferMode;
  myPersonId: number | null;
  onClose: () => void;
};

/** Sends money to a colleague, or asks one for it. It is mounted for as long as it is open. */
export function TransferModal({ mode, myPersonId, onClose }: Props) {
  const words = WORDS[mode];
  const team = useQuery(TEAM_PATH, undefined, listOf<WalletMember>);
  const [memberId, setMemberId] = useState<number | null>(null);
  const [typed, setTyped] = useState('');
  const [note, setNote] = useState('');
  const { busy: submitting, run } = useOneAtATime();
  const [error, setError] = useState<string | null>(null);
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const members = (team.data ?? []).filter(({ id }) => Number(id) !== myPersonId);
  const member = members.find(({ id }) => id === memberId);
  const amount = typedAmount(typed);

  const handleSubmit = async () => {
    if (myPersonId === null || !member || amount === null) return;
    setError(null);
    const sent =
      mode === 'send'
        ? sendMoneyOnce({
            fromPersonId: myPersonId,
            toPersonId: member.id,
            amount,
            description: note,
          })
        : requestMoneyOnce({ fromPersonId: member.id, amount, note });
    const problem = await sent.then(
      () => null,
      (failure: unknown) => errorMessage(failure, words.failed),
    );
    if (problem === null) {
      // Another dialog may be open by now.
      if (isOpen.current) onClose();
    } else if (isOpen.current) setError(problem);
    else showAlert(words.title, problem);
  };

  return (
    <BottomSheet
      visible
      title={words.title}
      onClose={onClose}
      footer={
        <>
          {error !== null && (
            <Text style={[text.detail, styles.error]} role="alert">
              {error}
            </Text>
          )}
          <MoneyButtons
            title={words.submit}
            icon={words.icon}
            busyTitle="Working…"
            busy={submitting}
            disabled={myPersonId === null || !member || amount === null}
            onConfirm={() => void run(handleSubmit)}
            onCancel={onClose}
          />
        </>
      }
    >
      <SavingContext value={submitting}>
        <View>
          <SelectField
            label={words.member}
            placeholder={team.waiting ? 'Loading team…' : 'Select a team member'}
            disabled={team.waiting}
            picture={member && <MemberAvatar member={member} />}
            options={members.map((one) => ({
              id: one.id,
              label: memberName(one),
              sublabel: one.role_name,
              avatarUrl: personAvatarUrl(one),
              avatarName: one.name,
              avatarLastname: one.lastname,
            }))}
            value={memberId}
            onChange={setMemberId}
            searchable
            searchPlaceholder="Search team members"
            noOptions="No team members available."
            noMatches="No match."
            loading={team.waiting}
            error={team.error && 'Could not load your team.'}
            onRetry={team.refetch}
          />
          <TextField
            label="Amount"
            kind="money"
            hint={amount === null ? undefined : formatMoney(amount)}
            value={typed}
            onChangeText={setTyped}
          />
          <TextField
            label="Note (optional)"
            placeholder={words.note}
            maxLength={500}
            value={note}
            onChangeText={setNote}
          />
        </View>
      </SavingContext>
    </BottomSheet>
  );
}

const MemberAvatar = ({ member }: { member: WalletMember }) => (
  <Avatar
    size={28}
    name={member.name}
    lastname={member.lastname}
    imageUrl={personAvatarUrl(member)}
  />
);

const styles = StyleSheet.create({
  error: { marginBottom: spacing.md, color: colors.danger },
});
