/*
 * Reads the wallet and flattens the query's result into one object, with empty defaults until
 * there is data. `refresh` refetches the wallet and raises `refreshTick`, so effects that depend
 * on the tick run again.
 */
import { useState } from 'react';

import { useQuery } from '@/corvane/kit/data/use-query';

import { readWallet, WALLET_PATH } from './wallet-api';
import type { WalletSummary } from './wallet-records';

/**
 * Lets callers map over the lists before the first response.
 */
const EMPTY: WalletSummary = {
  contactWallet: null,
  workOrders: [],
  payoutBills: [],
  payoutAvailable: true,
};

/** The signed-in member's wallet. What is read beside it follows `refreshTick`. */
export function useWalletData() {
  const { data, waiting, refreshing, error, refetch } = useQuery(
    WALLET_PATH,
    undefined,
    readWallet,
  );
  const [refreshTick, setRefreshTick] = useState(0);
  const refresh = () => {
    refetch();
    setRefreshTick((tick) => tick + 1);
  };
  return {
    ...(data ?? EMPTY),
    loading: waiting,
    refreshing,
    error: error === null ? null : 'Could not load wallet.',
    refreshTick,
    refresh,
  };
}
