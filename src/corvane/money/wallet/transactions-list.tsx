/*
 * Shows the wallet's transactions as one scrolling list, with the caller's content, a heading and
 * the tab switch as its header. The feed arrives already filtered: choosing a tab only calls
 * `onTabChange`, and the caller passes back both the new `tab` and a matching `feed`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';

import type { RowSource } from '@/corvane/kit/data/row-source';
import { spacing } from '@/corvane/kit/theme/tokens';
import { RowList } from '@/corvane/kit/ui/row-list';
import { Segmented } from '@/corvane/kit/ui/segmented';
import { text } from '@/corvane/kit/ui/styles';

import { TransactionRow } from './transaction-row';
import type { FeedTab, WalletFeedEntry } from './wallet-feed';

/**
 * The keys are the values of `FeedTab`, which `ofTab` filters by.
 */
const TABS = [
  { key: 'all', label: 'All' },
  { key: 'workorders', label: 'Work Orders' },
  { key: 'payouts', label: 'Payouts' },
] as const;

type Props = Pick<RowSource<WalletFeedEntry>, 'refreshing' | 'refresh'> & {
  feed: WalletFeedEntry[];
  tab: FeedTab;
  onTabChange: (tab: FeedTab) => void;
  /** The content above the list, which scrolls with it. */
  children: ReactNode;
};

/**
 * `source` collects what is left of the props, `refreshing` and `refresh`, which pass straight to
 * the list.
 */
export function TransactionsList({ feed, tab, onTabChange, children, ...source }: Props) {
  // Loading and failure are fixed as absent here, so the caller has to deal with both before it
  // mounts the list. `WalletScreen` does so by wrapping it in a `RecordView`.
  return (
    <RowList
      list={{ ...source, items: feed, loading: false, error: null }}
      header={
        <>
          {children}
          <Text style={[text.heading, styles.title]} role="heading">
            Transactions
          </Text>
          <Segmented options={TABS} value={tab} onChange={onTabChange} />
        </>
      }
      empty="Nothing to show here yet."
      emptyIcon="cash-outline"
      renderRow={(item) => <TransactionRow item={item} />}
    />
  );
}

const styles = StyleSheet.create({
  title: { marginTop: spacing.sm, marginHorizontal: spacing.lg, marginBottom: spacing.md },
});
