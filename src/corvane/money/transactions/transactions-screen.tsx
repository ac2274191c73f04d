import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';

import { TransactionsLedger } from './transactions-ledger';

export const TransactionsScreen = () => (
  <Screen>
    <ScreenHeader title="Transactions" fallbackHref="/" />
    <TransactionsLedger />
  </Screen>
);
