/*
 * Draws one entry of the wallet's feed as a card: an icon, the title with its badges and date, and
 * the amount with the time of day. `item.kind` decides nearly everything that differs, from the
 * icon and badges to the colour and sign of the amount. The entry comes ready from `walletFeed`,
 * so the row only formats it and keeps no state.
 */
import { StyleSheet, Text, View } from 'react-native';

import { formatMoney } from '@/corvane/kit/format/money';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { StatusBadge } from '@/corvane/kit/ui/status-badge';
import { text, uiStyles } from '@/corvane/kit/ui/styles';

import { formatShortDate, formatTime, prettyStatus, type WalletFeedEntry } from './wallet-feed';

/** A row of the wallet's transactions: a work order or a payout. */
export function TransactionRow({ item }: { item: WalletFeedEntry }) {
  // TypeScript carries this check over to `item`, so the branches on `isPayout` can read fields
  // that only one kind of entry has.
  const isPayout = item.kind === 'payout';
  // The feed holds payouts as negative amounts. The sign is dropped here and a minus is put before
  // the text below, so -40 is formatted as 40 and shown with one minus.
  const amount = formatMoney(Math.abs(item.amount));
  const facts = [formatShortDate(item.when)];
  // The remaining balance is null when the server gave no known sum, and then a partly paid payout
  // shows only its date.
  if (isPayout && item.payoutStatus === 'partial' && item.balanceRemaining !== null) {
    facts.push(`${formatMoney(Math.abs(item.balanceRemaining))} still pending`);
  }
  // `prettyStatus` returns an empty string for a missing status, so such a work order reads
  // "Open". A payment status other than exactly "paid" reads "Unpaid".
  return (
    <ListCard style={styles.row}>
      <View style={uiStyles.optionIcon}>
        <Icon
          name={isPayout ? 'arrow-down-circle-outline' : 'briefcase-outline'}
          size={18}
          color={colors.textSecondary}
        />
      </View>
      <View style={styles.texts}>
        <Text style={text.smallName} numberOfLines={1}>
          {item.title}
        </Text>
        <View style={styles.facts}>
          {isPayout ? (
            <StatusBadge status={prettyStatus(item.payoutStatus)} />
          ) : (
            <>
              <StatusBadge status={prettyStatus(item.status) || 'Open'} />
              <StatusBadge status={item.paymentStatus === 'paid' ? 'Paid' : 'Unpaid'} />
            </>
          )}
          <Text style={text.small}>{facts.join(' · ')}</Text>
        </View>
      </View>
      <View style={styles.amount}>
        <Text style={[text.smallName, isPayout && styles.paidOut]}>
          {isPayout ? `−${amount}` : amount}
        </Text>
        <Text style={text.small}>{formatTime(item.when)}</Text>
      </View>
    </ListCard>
  );
}

/**
 * `minWidth: 0` lets the text column shrink below the width of its title, so a long title is cut
 * to one line and leaves room for the amount.
 */
const styles = StyleSheet.create({
  row: { gap: spacing.sm },
  texts: { flex: 1, minWidth: 0, gap: spacing.xs },
  facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.xs },
  amount: { alignItems: 'flex-end' },
  paidOut: { color: colors.danger },
});
