import { StyleSheet } from 'react-native';

import { spacing } from '@/corvane/kit/theme/tokens';

import { Button } from './button';

type Props = {
  /** "Search older invoices" */
  title: string;
  /** A `usePaginatedList`. */
  list: { hasMore: boolean; loadingMore: boolean; moreFailed: boolean; loadMore: () => void };
};

/**
 * The foot of a list that shows only some of the rows that are loaded. What one looks for may be on the
 * next page, and a short list has no end to scroll to.
 */
export const SearchOlder = ({ title, list }: Props) =>
  list.hasMore &&
  !list.moreFailed && (
    <Button
      title={title}
      kind="secondary"
      busy={list.loadingMore}
      style={styles.button}
      onPress={list.loadMore}
    />
  );

const styles = StyleSheet.create({ button: { alignSelf: 'center', marginTop: spacing.md } });
