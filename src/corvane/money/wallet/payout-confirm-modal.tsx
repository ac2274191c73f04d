/*
 * Lets the user type an amount up to the wallet's balance and confirm it as a payout. The typed
 * text lives in a form draft; each render parses it and checks it against the balance, which
 * decides the confirm button's title and whether it's enabled. Confirming runs `payOutOnce`
 * through the draft's `save`, and a success alert follows once that reports the payout as saved.
 */
import { StyleSheet, Text, View } from 'react-native';

import { showAlert } from '@/core/device/dialogs';
import { cents } from '@/core/format/cents';
import { typedAmount } from '@/core/format/typed-amount';
import { SavingContext } from '@/core/ui/saving-context';
import { formatMoney } from '@/corvane/kit/format/money';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { PickerCard } from '@/corvane/kit/ui/forms/picker-card';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { text } from '@/corvane/kit/ui/styles';

import { MoneyButtons } from './money-buttons';
import { payOutOnce } from './money-once';
import type { PayoutBill } from './wallet-records';

type Props = {
  /** The wallet's balance in dollars, the most that can be paid out. */
  maxAmount: number;
  /** The payouts already listed, to recognise the new one after a lost response. */
  known: PayoutBill[];
  onClose: () => void;
};

/** The dialog that requests a payout. The amount starts as the wallet's whole balance. */
export function PayoutConfirmModal({ visible, ...props }: Props & { visible: boolean }) {
  // The card is a component of its own so that its hooks run only while the dialog is shown:
  // hiding it unmounts the card.
  return visible && <PayoutCard {...props} />;
}

function PayoutCard({ maxAmount, known, onClose }: Props) {
  // The balance is rounded to whole cents before it becomes text, so 150.5 starts the field as
  // "150.50".
  const form = useFormDraft({
    place: 'payout',
    title: 'Request payout',
    start: { amount: (cents(maxAmount) / 100).toFixed(2) },
    alertTitle: 'Payout failed',
    whyNot: 'Could not submit payout request.',
    onClose,
  });
  const { saving, close } = form;
  const amount = typedAmount(form.fields.amount);
  // Both sides are compared in whole cents, so fractions of a cent in the balance can't decide it.
  // With a balance of 150, "150.00" passes and "150.01" doesn't. As `valid` and `amount` are
  // constants, TypeScript also knows in the button's title that the amount isn't null.
  const valid = amount !== null && cents(amount) <= cents(maxAmount);
  const confirm = async () => {
    // `amount!` relies on the confirm button being disabled while the amount isn't valid. `known`
    // lets `payOutOnce` take the highest listed id as its starting point: ids 4 and 9 give 9, and
    // an empty list gives 0.
    const { saved } = await form.save(() => payOutOnce(amount!, known));
    if (saved) showAlert('Payout requested', 'Your payout request was submitted.');
  };
  // While saving, the confirm button is passed as busy and not as disabled, even if the amount
  // stops being valid meanwhile.
  return (
    <PickerCard label="Request payout" typedOn onClose={close}>
      <View style={styles.head}>
        <Text style={[text.heading, styles.title]} role="heading">
          Request payout
        </Text>
        <IconButton atEdge icon="close" label="Close" disabled={saving} onPress={close} />
      </View>
      <View style={styles.lead}>
        <Icon name="cash-outline" size={18} color={colors.textSecondary} />
        <Text style={text.detail}>You’re cashing out</Text>
      </View>
      <SavingContext value={saving}>
        <TextField
          aria-label="Amount"
          kind="money"
          autoFocus
          {...form.text('amount')}
          style={styles.amount}
        />
      </SavingContext>
      <Text style={[text.muted, styles.hint]}>
        Up to <Text style={styles.limit}>{formatMoney(maxAmount)}</Text>. We’ll create a Bill in
        QuickBooks so Finance can pay you out. Your wallet balance drops right away.
      </Text>
      <MoneyButtons
        title={valid ? `Confirm ${formatMoney(amount)}` : 'Confirm payout'}
        icon="download-outline"
        busyTitle="Requesting…"
        busy={saving}
        disabled={!valid && !saving}
        onConfirm={confirm}
        onCancel={close}
      />
    </PickerCard>
  );
}

/**
 * `limit` sets just the font and colour, because a nested `Text` inherits the rest from the hint
 * around it.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', marginTop: -spacing.sm },
  title: { flex: 1 },
  lead: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    marginVertical: spacing.sm,
  },
  amount: {
    minHeight: 64,
    textAlign: 'center',
    fontFamily: fonts.semibold,
    fontSize: 32,
    lineHeight: 48,
  },
  hint: { marginBottom: spacing.lg },
  limit: { fontFamily: fonts.semibold, color: colors.text },
});
