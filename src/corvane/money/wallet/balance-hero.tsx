/*
 * Shows the wallet's balance and, if there is money in it, a button to request a payout. The
 * component keeps no state: the caller supplies the balance and the availability, and handles the
 * press.
 */
import { StyleSheet, Text, View } from 'react-native';

import { FittedText } from '@/core/device/fitted-text';
import { cents } from '@/core/format/cents';
import { formatMoney } from '@/corvane/kit/format/money';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { Card } from '@/corvane/kit/ui/card';
import { text } from '@/corvane/kit/ui/styles';

/**
 * The two values are independent: the balance decides whether the payout button is there, and the
 * availability whether it can be pressed.
 */
type Props = {
  walletBalance: number;
  payoutAvailable: boolean;
  onRequestPayout: () => void;
};

export function BalanceHero(props: Props) {
  const { walletBalance, payoutAvailable, onRequestPayout } = props;
  // A balance of zero or less counts as empty, which changes the sentence and removes the button.
  // With 25 dollars and payouts unavailable, the button stays visible but disabled, and a notice
  // below it says whom to contact.
  const hasMoney = cents(walletBalance) > 0;
  return (
    <Card style={styles.card}>
      <View style={styles.caption}>
        <Icon name="cash-outline" size={16} color={colors.textMuted} />
        <Text style={text.caption}>Balance</Text>
      </View>
      <FittedText style={styles.balance}>{formatMoney(walletBalance)}</FittedText>
      <Text style={text.muted}>
        {hasMoney ? 'Funds available to send, receive or cash out.' : 'Your wallet is empty.'}
      </Text>
      {hasMoney && (
        <Button
          title="Request payout"
          icon="download-outline"
          disabled={!payoutAvailable}
          style={styles.payout}
          onPress={onRequestPayout}
        />
      )}
      {hasMoney && !payoutAvailable && (
        <Text style={[text.muted, styles.notice]}>
          Contact your Manager, this service is not available right now.
        </Text>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: spacing.lg },
  caption: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  balance: { fontFamily: fonts.semibold, fontSize: 36, lineHeight: 52, color: colors.text },
  payout: { marginTop: spacing.lg },
  notice: { marginTop: spacing.sm, textAlign: 'center' },
});
