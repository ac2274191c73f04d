/*
 * Puts the wallet together: it loads the wallet and the money requests, holds the user's choices,
 * and passes both down to the views. The tab, period and offset go through `useWalletFeed` to
 * become the listed transactions. `mode` and `cashingOut` decide which of the two sheets is open.
 * The balance and feed are worked out on each render from the query's data, so a refetch updates
 * them without copying anything into state.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';

import { personIdOf } from '@/core/session/person';
import { useQuery } from '@/corvane/kit/data/use-query';
import { numberOf } from '@/corvane/kit/format/money';
import { useRouter } from '@/corvane/kit/navigation/router';
import { useAuth } from '@/corvane/kit/session/use-auth';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Header } from '@/corvane/kit/ui/header';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { Screen } from '@/corvane/kit/ui/screen';
import { text } from '@/corvane/kit/ui/styles';

import { BalanceHero } from './balance-hero';
import { PayoutConfirmModal } from './payout-confirm-modal';
import { PendingRequests } from './pending-requests';
import { PeriodBar } from './period-bar';
import { QuickActions, type TransferMode } from './quick-actions';
import { TransactionsList } from './transactions-list';
import { TransferModal } from './transfer-modal';
import { useMoneyRequests } from './use-money-requests';
import { useWalletFeed } from './use-wallet-feed';
import { readWallet, WALLET_PATH } from './wallet-api';
import type { FeedTab, Period } from './wallet-feed';
import type { WalletSummary } from './wallet-records';

/**
 * Stands in until the wallet has loaded. The hooks below run on every render, even before there is
 * data, and need lists to work on.
 */
const EMPTY: WalletSummary = {
  contactWallet: null,
  workOrders: [],
  payoutBills: [],
  payoutAvailable: true,
};

/** The user's own wallet: balance, pending money requests, work orders and payouts. */
export function WalletScreen() {
  const router = useRouter();
  const { user } = useAuth();
  const wallet = useQuery(WALLET_PATH, undefined, readWallet, () => 'Could not load wallet.');
  const { contactWallet, workOrders, payoutBills, payoutAvailable } = wallet.data ?? EMPTY;
  const requests = useMoneyRequests();
  const [tab, setTab] = useState<FeedTab>('all');
  const [period, setPeriod] = useState<Period>('month');
  // Counts whole periods from the current one: 0 is this month, -1 the month before.
  const [periodOffset, setPeriodOffset] = useState(0);
  // Null while the transfer sheet is closed.
  const [mode, setMode] = useState<TransferMode | null>(null);
  const [cashingOut, setCashingOut] = useState(false);
  const { filteredFeed } = useWalletFeed({ workOrders, payoutBills, period, periodOffset, tab });

  const walletBalance = numberOf(contactWallet?.balance);
  // A missing or unreadable id becomes NaN, which `||` turns into null, as it does 0.
  // `TransferModal` refuses to submit with null.
  const myPersonId = Number(personIdOf(user)) || null;

  // The transfer sheet is mounted only while a mode is set, whereas the payout sheet stays mounted
  // and opens through `visible`. Both sit outside `RecordView`, so they don't depend on what it
  // chooses to show.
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
      <RecordView query={wallet} loading="Loading wallet…">
        {() => (
          <TransactionsList
            feed={filteredFeed}
            tab={tab}
            onTabChange={setTab}
            refreshing={wallet.refreshing}
            refresh={() => {
              wallet.refetch();
              // The money requests come from a query of their own, so refetching the wallet alone
              // would leave them as they were.
              requests.refetch(true);
            }}
          >
            <Text style={[text.caption, styles.caption]}>Personal Wallet</Text>
            <BalanceHero
              walletBalance={walletBalance}
              payoutAvailable={payoutAvailable}
              onRequestPayout={() => setCashingOut(true)}
            />
            <QuickActions onTransferMode={setMode} />
            <PeriodBar
              period={period}
              periodOffset={periodOffset}
              onPeriodChange={(chosen) => {
                setPeriod(chosen);
                // The offset counts in units of the period, so keeping it would jump far away: -3
                // chosen for weeks would become three years back.
                setPeriodOffset(0);
              }}
              onOffsetChange={setPeriodOffset}
            />
            <PendingRequests requests={requests} />
          </TransactionsList>
        )}
      </RecordView>
      {mode && <TransferModal mode={mode} myPersonId={myPersonId} onClose={() => setMode(null)} />}
      <PayoutConfirmModal
        visible={cashingOut}
        maxAmount={walletBalance}
        known={payoutBills}
        onClose={() => setCashingOut(false)}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  caption: { marginHorizontal: spacing.lg, marginBottom: spacing.sm },
});
