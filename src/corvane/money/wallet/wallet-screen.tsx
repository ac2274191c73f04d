import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';

import { errorMessage } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { personIdOf } from '@/core/session/person';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { numberOf } from '@/corvane/kit/format/money';
import { useRouter } from '@/corvane/kit/navigation/router';
import { useAuth } from '@/corvane/kit/session/use-auth';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Header } from '@/corvane/kit/ui/header';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { Screen } from '@/corvane/kit/ui/screen';
import { ErrorView, Loading } from '@/corvane/kit/ui/state-views';
import { text } from '@/corvane/kit/ui/styles';

import { payOutOnce } from './ask-once';
import { BalanceHero } from './balance-hero';
import { LostAnswer } from './lost-answer';
import { PayoutConfirmModal } from './payout-confirm-modal';
import { PendingRequests } from './pending-requests';
import { PeriodBar } from './period-bar';
import { QuickActions, type TransferMode } from './quick-actions';
import { TransactionsList } from './transactions-list';
import { TransferModal } from './transfer-modal';
import { useWalletData } from './use-wallet-data';
import { useWalletFeed } from './use-wallet-feed';
import type { FeedTab, Period } from './wallet-feed';

/** The member's own money: what they earned with the firm, and where it goes. */
export function WalletScreen() {
  const router = useRouter();
  const { user } = useAuth();
  const wallet = useWalletData();
  const { workOrders, payoutBills, refresh } = wallet;
  const [tab, setTab] = useState<FeedTab>('all');
  const [period, setPeriod] = useState<Period>('month');
  const [periodOffset, setPeriodOffset] = useState(0);
  const [mode, setMode] = useState<TransferMode | null>(null);
  const [cashingOut, setCashingOut] = useState(false);
  const { busy: requesting, run } = useOneAtATime();
  const { filteredFeed } = useWalletFeed({ workOrders, payoutBills, period, periodOffset, tab });

  const walletBalance = numberOf(wallet.contactWallet?.balance);
  const myPersonId = Number(personIdOf(user)) || null;

  const confirmPayout = (amount: number) =>
    run(async () => {
      try {
        await payOutOnce(amount, payoutBills);
        showAlert('Payout requested', 'Your payout request was submitted.');
        setCashingOut(false);
        refresh();
      } catch (failure) {
        const isLost = failure instanceof LostAnswer;
        const why = errorMessage(failure, 'Could not submit payout request.');
        showAlert(isLost ? 'Not confirmed' : 'Payout failed', why);
        if (isLost) refresh();
      }
    });

  return (
    <Screen>
      <Header
        title="Wallet"
        right={
          <IconButton
            icon="list-outline"
            label="Transactions ledger"
            circled
            onPress={() => router.push('/transactions')}
          />
        }
      />
      {wallet.loading ? (
        <Loading label="Loading wallet…" />
      ) : wallet.error !== null ? (
        <ErrorView message={wallet.error} onRetry={refresh} />
      ) : (
        <TransactionsList
          feed={filteredFeed}
          tab={tab}
          onTabChange={setTab}
          refreshing={wallet.refreshing}
          refresh={refresh}
        >
          <Text style={[text.caption, styles.caption]}>Personal Wallet</Text>
          <BalanceHero
            walletBalance={walletBalance}
            requesting={requesting || wallet.refreshing}
            payoutAvailable={wallet.payoutAvailable}
            onRequestPayout={() => setCashingOut(true)}
          />
          <QuickActions onTransferMode={setMode} />
          <PeriodBar
            period={period}
            periodOffset={periodOffset}
            onPeriodChange={(chosen) => {
              setPeriod(chosen);
              setPeriodOffset(0);
            }}
            onOffsetChange={setPeriodOffset}
          />
          <PendingRequests refreshTick={wallet.refreshTick} onAnyChange={refresh} />
        </TransactionsList>
      )}
      {mode && (
        <TransferModal
          mode={mode}
          myPersonId={myPersonId}
          onClose={() => setMode(null)}
          onSuccess={refresh}
        />
      )}
      <PayoutConfirmModal
        visible={cashingOut}
        maxAmount={walletBalance}
        submitting={requesting}
        onConfirm={(amount) => void confirmPayout(amount)}
        onClose={() => setCashingOut(false)}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  caption: { marginHorizontal: spacing.lg, marginBottom: spacing.sm },
});
