import { StyleSheet } from 'react-native';

import { spacing } from '@/corvane/kit/theme/tokens';

import { Button } from './button';

type Props = {
  /** The button's title, such as "Search older invoices". */
  title: string;
  /** The result of `usePaginatedList`. */
  list: { hasMore: boolean; loadingMore: boolean; moreFailed: boolean; loadMore: () => void };
};

/**
 * A button that loads the next page, for the end of a list that only searches the rows loaded so
 * far. Such a list can be too short to scroll, and scrolling is what usually loads the next page.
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
