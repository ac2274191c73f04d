import { StyleSheet, Text, View } from 'react-native';

import { rowsIn } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';
import { formatMoney, formatMoneyOrHidden } from '@/corvane/kit/format/money';
import { formatDate } from '@/corvane/kit/format/written-dates';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';
import { Card } from '@/corvane/kit/ui/card';
import { RetryLine } from '@/corvane/kit/ui/retry-line';
import { PaddedContext } from '@/corvane/kit/ui/side-margins';
import { ErrorView, Loading } from '@/corvane/kit/ui/state-views';
import { text } from '@/corvane/kit/ui/styles';

import {
  isCredit,
  selectWallet,
  signedAmount,
  transactionsPath,
  transactionTitle,
  walletPath,
  type ContactWallet,
  type WalletTransaction,
} from '../wallet';
import type { ContactTabProps } from './tab-props';

/** The wallet of a contact: the balance and the transactions. */
export function PaymentsTab({ contactId }: Pick<ContactTabProps, 'contactId'>) {
  const wallet = useQuery(walletPath(contactId), undefined, selectWallet);
  const latest = { per_page: 100 };
  const transactions = useQuery(transactionsPath(contactId), latest, rowsIn<WalletTransaction>);

  if (wallet.waiting || transactions.waiting) return <Loading label="Loading wallet…" />;
  if (!wallet.data) return <ErrorView message={wallet.error!} onRetry={wallet.refetch} />;
  const rows = transactions.data ?? [];
  return (
    <>
      {wallet.error !== null && <RetryLine message={wallet.error} onRetry={wallet.refetch} />}
      <Summary wallet={wallet.data} />
      <Card title="Transactions">
        {transactions.error !== null ? (
          <PaddedContext value>
            <RetryLine message={transactions.error} onRetry={transactions.refetch} />
          </PaddedContext>
        ) : (
          rows.length === 0 && <Text style={[text.muted, styles.none]}>No transactions yet.</Text>
        )}
        {rows.map((row, i) => (
          <TransactionRow key={row.id ?? `row ${i}`} transaction={row} first={i === 0} />
        ))}
      </Card>
    </>
  );
}

function Summary({ wallet }: { wallet: ContactWallet }) {
  return (
    <Card>
      <Text style={text.caption}>Balance</Text>
      <Text style={styles.balance}>{formatMoneyOrHidden(wallet.balance)}</Text>
      <View style={styles.sums}>
        {(
          [
            ['arrow-up-circle-outline', 'Credits', wallet.total_credits],
            ['arrow-down-circle-outline', 'Debits', wallet.total_debits],
          ] as const
        ).map(([icon, label, amount]) => (
          <View key={label} style={styles.sum}>
            <Icon name={icon} size={20} color={colors.textSecondary} />
            <View style={styles.texts}>
              <Text style={text.muted}>{label}</Text>
              <Text style={text.smallName} numberOfLines={1}>
                {formatMoneyOrHidden(amount)}
              </Text>
            </View>
          </View>
        ))}
      </View>
    </Card>
  );
}

type RowProps = { transaction: WalletTransaction; first: boolean };

const TransactionRow = ({ transaction, first }: RowProps) => (
  <View style={[styles.row, !first && styles.separated]}>
    <View style={styles.icon}>
      <Icon
        name={isCredit(transaction) ? 'arrow-up-circle-outline' : 'arrow-down-circle-outline'}
        size={18}
        color={colors.textSecondary}
      />
    </View>
    <View style={styles.texts}>
      <Text style={text.smallName} numberOfLines={1}>
        {transactionTitle(transaction)}
      </Text>
      <Text style={text.muted}>{formatDate(transaction.created_at)}</Text>
    </View>
    <Text style={text.smallName}>{signedAmount(transaction, formatMoney)}</Text>
  </View>
);

const styles = StyleSheet.create({
  balance: { fontFamily: fonts.semibold, fontSize: 30, lineHeight: 44, color: colors.text },
  sums: {
    flexDirection: 'row',
    gap: spacing.md,
    marginTop: spacing.md,
    paddingTop: spacing.md,
    borderTopWidth: 1,
    borderTopColor: colors.borderSubtle,
  },
  sum: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  texts: { flex: 1, minWidth: 0 },
  none: { paddingVertical: spacing.lg, textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingVertical: spacing.md },
  separated: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.border },
  icon: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.sm,
    backgroundColor: colors.surface3,
  },
});
