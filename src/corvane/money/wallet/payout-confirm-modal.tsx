import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { SavingContext } from '@/core/ui/saving-context';
import { cents } from '@/corvane/kit/format/cents';
import { formatMoney } from '@/corvane/kit/format/money';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { PickerCard } from '@/corvane/kit/ui/forms/picker-card';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { text } from '@/corvane/kit/ui/styles';

import { MoneyButtons } from './money-buttons';
import { typedAmount } from './typed-amount';

type Props = {
  /** The balance: no payout is larger. */
  maxAmount: number;
  submitting: boolean;
  onConfirm: (amount: number) => void;
  onClose: () => void;
};

/** Asks how much is to be paid out: all of it, unless the member says otherwise. */
export function PayoutConfirmModal({ visible, ...props }: Props & { visible: boolean }) {
  return visible && <PayoutCard {...props} />;
}

function PayoutCard({ maxAmount, submitting, onConfirm, onClose }: Props) {
  const [typed, setTyped] = useState(() => (cents(maxAmount) / 100).toFixed(2));
  const amount = typedAmount(typed);
  const valid = amount !== null && cents(amount) <= cents(maxAmount);
  const close = () => {
    if (!submitting) onClose();
  };
  return (
    <PickerCard label="Request payout" typedOn onClose={close}>
      <View style={styles.head}>
        <Text style={[text.heading, styles.title]} role="heading">
          Request payout
        </Text>
        <IconButton atEdge icon="close" label="Close" disabled={submitting} onPress={close} />
      </View>
      <View style={styles.lead}>
        <Icon name="cash-outline" size={18} color={colors.textSecondary} />
        <Text style={text.detail}>You’re cashing out</Text>
      </View>
      <SavingContext value={submitting}>
        <TextField
          aria-label="Amount"
          kind="money"
          autoFocus
          value={typed}
          onChangeText={setTyped}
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
        busy={submitting}
        disabled={!valid}
        onConfirm={() => valid && onConfirm(amount)}
        onCancel={close}
      />
    </PickerCard>
  );
}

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
  amount: { minHeight: 64, textAlign: 'center', fontFamily: fonts.semibold, fontSize: 32 },
  hint: { marginBottom: spacing.lg },
  limit: { fontFamily: fonts.semibold, color: colors.text },
});
