/*
 * Draws one ledger transaction as a card: an arrow for its direction, the title beside the amount,
 * then the detail line and status badges if there are any. The wording comes from the
 * transaction's own helpers, and this component adds only layout and colour.
 */
import { StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { StatusBadge } from '@/corvane/kit/ui/status-badge';
import { text } from '@/corvane/kit/ui/styles';

import { isIncome, transactionTexts, type LedgerTransaction } from './transaction';

export function LedgerRow({ transaction }: { transaction: LedgerTransaction }) {
  const { title, detail, amount } = transactionTexts(transaction);
  const { payment_status, status } = transaction;
  // The sign in the amount text is decided by the same function, so arrow, colour and sign agree.
  // Whatever isn't income is drawn as an expense.
  const income = isIncome(transaction);
  return (
    <ListCard style={styles.row}>
      <Icon
        name={income ? 'arrow-up' : 'arrow-down'}
        size={20}
        color={income ? colors.success : colors.textSecondary}
      />
      <View style={styles.texts}>
        <View style={styles.first}>
          <Text style={[text.smallName, styles.title]} numberOfLines={2}>
            {title}
          </Text>
          <Text style={[text.smallName, income && styles.income]}>{amount}</Text>
        </View>
        {detail !== '' && <Text style={text.small}>{detail}</Text>}
        {(payment_status || status) && (
          <View style={styles.badges}>
            <StatusBadge status={payment_status} />
            <StatusBadge status={status} />
          </View>
        )}
      </View>
    </ListCard>
  );
}

/**
 * The title takes the width that the amount leaves and wraps within it. The zero minimum width
 * lets the text column become narrower than its content.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'flex-start' },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  first: { flexDirection: 'row', gap: spacing.md },
  title: { flex: 1 },
  income: { color: colors.success },
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: spacing.xs },
});
