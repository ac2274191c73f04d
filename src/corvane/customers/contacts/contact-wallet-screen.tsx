/*
 * Shows a customer's balance above a list of transactions. Two queries run side by side, and the
 * screen treats them as one: it waits for both, reports one error and refreshes them together.
 * Once both have data, a later error goes to the list instead of replacing the screen. Each row
 * then takes its arrow, colours and sign from whether the transaction is a credit.
 */
import { StyleSheet, Text, View } from 'react-native';

import { useRouteId } from '@/core/navigation/route-params';
import { rowsIn } from '@/corvane/kit/data/list-of';
import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import { useQuery } from '@/corvane/kit/data/use-query';
import { isMoneyKnown, money, MONEY_HIDDEN } from '@/corvane/kit/format/money';
import { formatDate } from '@/corvane/kit/format/written-dates';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { NotFound } from '@/corvane/kit/ui/not-found';
import { RowList } from '@/corvane/kit/ui/row-list';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import { ErrorView, Loading } from '@/corvane/kit/ui/state-views';
import { text } from '@/corvane/kit/ui/styles';

import {
  isCredit,
  selectWallet,
  signedAmount,
  transactionsPath,
  transactionTitle,
  walletPath,
  whyNoWallet,
  type WalletTransaction,
} from './wallet';

const TITLE = 'Customer Wallet';

/** The wallet of a customer: the balance and the latest transactions. */
export function ContactWalletScreen() {
  // Also used as the `key` of `Wallet`, so another customer starts with fresh queries.
  const id = useRouteId();
  if (!id) return <NotFound title={TITLE} message="Contact not found" fallbackHref="/contacts" />;
  return (
    <Screen>
      <ScreenHeader title={TITLE} fallbackHref="/contacts" />
      <Wallet key={id} id={id} />
    </Screen>
  );
}

/**
 * Loads and combines both halves of the wallet. It needs a valid id, which the screen has checked
 * before.
 */
function Wallet({ id }: { id: number }) {
  // `whyNoWallet` goes to both queries, so a failure is explained the same way whichever of them
  // it hits.
  const wallet = useQuery(walletPath(id), undefined, selectWallet, whyNoWallet);
  // Asks for one page of 50 transactions.
  const latest = { per_page: 50 };
  const rowsOf = rowsIn<WalletTransaction>;
  const transactions = useQuery(transactionsPath(id), latest, rowsOf, whyNoWallet);
  // Fetches both again, because a new transaction changes the balance too. Refreshing one alone
  // could show a balance that doesn't fit the rows.
  const refresh = () => [wallet, transactions].forEach(({ refetch }) => refetch());

  // Waits for both, so the balance never appears above a list that is still loading.
  if (wallet.waiting || transactions.waiting) return <Loading label="Loading wallet…" />;
  // If both failed, the wallet's error is the one shown.
  const error = wallet.error ?? transactions.error;
  const { data } = wallet;
  // Either half missing replaces the whole view, with a retry that fetches both. The `!` relies on
  // a query that neither waits nor has data having an error.
  if (!data || !transactions.data) return <ErrorView message={error!} onRetry={refresh} />;
  // `error` and `refresh` come after the spread on purpose: they replace the transactions' own, so
  // the list also reports a failed balance and pulls in both queries. A balance that isn't known
  // shows `MONEY_HIDDEN` instead of an amount.
  return (
    <RowList
      list={{ ...rowsOfQuery(transactions), error, refresh }}
      header={
        <View style={styles.head}>
          <Text style={text.caption}>Balance</Text>
          <Text style={styles.balance}>
            {isMoneyKnown(data.balance) ? money(data.balance) : MONEY_HIDDEN}
          </Text>
        </View>
      }
      empty="No transactions"
      emptyIcon="wallet-outline"
      renderRow={(transaction) => <TransactionRow transaction={transaction} />}
    />
  );
}

/**
 * One transaction with its title, its date if it has one, and its signed amount.
 */
function TransactionRow({ transaction }: { transaction: WalletTransaction }) {
  // Decides the whole look: a credit gets a downward arrow in the success colour, anything else an
  // upward arrow in the danger colour.
  const credit = isCredit(transaction);
  const ink = credit ? colors.success : colors.danger;
  return (
    <View style={styles.row}>
      <View style={[styles.badge, credit ? styles.credit : styles.debit]}>
        <Icon name={credit ? 'arrow-down' : 'arrow-up'} size={18} color={ink} />
      </View>
      <View style={styles.content}>
        <View style={styles.texts}>
          <Text style={text.smallName} numberOfLines={1}>
            {transactionTitle(transaction)}
          </Text>
          {!!transaction.created_at && (
            <Text style={text.muted}>{formatDate(transaction.created_at)}</Text>
          )}
        </View>
        <Text style={[text.smallName, { color: ink }]}>{signedAmount(transaction, money)}</Text>
      </View>
    </View>
  );
}

/**
 * The badge is a circle, as its radius of 17 is half its size of 34. `minWidth: 0` lets a long
 * title be cut rather than push the amount aside.
 */
const styles = StyleSheet.create({
  head: { padding: spacing.lg, paddingBottom: spacing.xl },
  balance: { fontFamily: fonts.semibold, fontSize: 36, lineHeight: 52, color: colors.text },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingLeft: spacing.lg },
  badge: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 17,
  },
  credit: { backgroundColor: 'rgba(52,195,143,0.15)' },
  debit: { backgroundColor: 'rgba(239,68,68,0.15)' },
  // The divider below a row belongs to this box, so that it starts at the text, not at the icon.
  content: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 64,
    paddingRight: spacing.lg,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: 'rgba(255,255,255,0.1)',
  },
  texts: { flex: 1, minWidth: 0 },
});
