/*
 * Shows a sheet with a colleague, an amount and a note, and either sends that colleague money or
 * asks them for it. `mode` picks the wording, the draft and the call made on submit; the fields
 * are the same for both. The team list comes from its own query, while the typed values, the
 * saving flag and the error come from `useFormDraft`. Nothing is submitted until the user's own
 * id, a listed colleague and a valid amount are all there.
 */
import { StyleSheet, Text, View } from 'react-native';

import { typedAmount } from '@/core/format/typed-amount';
import { SavingContext } from '@/core/ui/saving-context';
import { listOf } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';
import { formatMoney } from '@/corvane/kit/format/money';
import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { BottomSheet } from '@/corvane/kit/ui/bottom-sheet';
import { SelectField } from '@/corvane/kit/ui/forms/select-field';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import { text } from '@/corvane/kit/ui/styles';

import { MoneyButtons } from './money-buttons';
import { requestMoneyOnce, sendMoneyOnce } from './money-once';
import type { TransferMode } from './quick-actions';
import { TEAM_PATH } from './wallet-api';
import { memberName } from './wallet-people';
import type { WalletMember } from './wallet-records';

/**
 * The wording for each `TransferMode`. `failed` is the reason the form gives when a save fails,
 * and `as const` keeps the icon names as literal types.
 */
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
  /**
   * Null when the user's id is unknown. The form still opens then, but can't be submitted.
   */
  myPersonId: number | null;
  onClose: () => void;
};

/** The form that sends money to a colleague or requests it from one. Mount it only while it is open. */
export function TransferModal({ mode, myPersonId, onClose }: Props) {
  const words = WORDS[mode];
  const team = useQuery(TEAM_PATH, undefined, listOf<WalletMember>);
  // `place` differs by mode, "send money" or "request money", so the two forms don't go under one
  // name.
  const form = useFormDraft({
    place: `${mode} money`,
    title: words.title,
    start: { memberId: null as number | null, amount: '', note: '' },
    whyNot: words.failed,
    onClose,
  });
  const { saving } = form;
  const { error } = form.frame;
  // Closing during a save keeps the draft, so reopening shows the request still in flight.
  const close = saving ? onClose : form.close;

  // Leaves the user out of the choices, since money goes between two people. `Number` makes the
  // comparison hold even if the server sends the id as text. With a null `myPersonId` nobody is
  // left out.
  const members = (team.data ?? []).filter(({ id }) => Number(id) !== myPersonId);
  // Looked up in the current list on each render, so a chosen colleague who is no longer in it
  // counts as not chosen and the button is disabled.
  const member = members.find(({ id }) => id === form.fields.memberId);
  const amount = typedAmount(form.fields.amount);
  // The amount is compared with null and not tested for truth, because null is how `typedAmount`
  // marks text that can't be used.
  const isReady = myPersonId !== null && !!member && amount !== null;

  const submit = async () => {
    // The button is disabled in this case too. The check also narrows the three values, so that
    // the calls below take them without null checks.
    if (!isReady) return;
    // `fromPersonId` is whoever pays, so it changes sides with the mode. If user 7 picks colleague
    // 12, sending goes from 7 to 12, while requesting names 12 as `fromPersonId` and doesn't pass
    // 7 at all.
    await form.save(({ note }) =>
      mode === 'send'
        ? sendMoneyOnce(
            { fromPersonId: myPersonId, toPersonId: member.id, amount, description: note },
            memberName(member),
          )
        : requestMoneyOnce({ fromPersonId: member.id, amount, note }, memberName(member)),
    );
  };

  // `visible` is constant because mounting the component is what opens the sheet. The sheet's own
  // closing and the Cancel button share `close`, so both treat the draft alike.
  return (
    <BottomSheet
      visible
      title={words.title}
      onClose={close}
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
            busy={saving}
            disabled={!isReady}
            onConfirm={submit}
            onCancel={close}
          />
        </>
      }
    >
      <SavingContext value={saving}>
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
            {...form.field('memberId')}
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
            {...form.text('amount')}
          />
          <TextField
            label="Note (optional)"
            placeholder={words.note}
            maxLength={500}
            {...form.text('note')}
          />
        </View>
      </SavingContext>
    </BottomSheet>
  );
}

/**
 * Defined below its user, which works because `TransferModal` reads it only when it renders, after
 * the module has loaded.
 */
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
