/*
 * Puts the transactions ledger on a screen of its own, under a header.
 */
import { Header } from '@/corvane/kit/ui/header';
import { Screen } from '@/corvane/kit/ui/screen';

import { TransactionsLedger } from './transactions-ledger';

export const TransactionsScreen = () => (
  <Screen>
    <Header title="Transactions" />
    <TransactionsLedger />
  </Screen>
);
