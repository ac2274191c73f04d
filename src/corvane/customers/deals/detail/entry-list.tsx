/*
 * Draws the lists in a deal's tabs: EntryList handles waiting, failure and emptiness around the
 * rows, and EntryRow draws one row with its optional amount and delete button. The caller joins
 * them by passing a function that turns each row into an element.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

import { showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import type { Query } from '@/corvane/kit/data/use-query';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { RetryLine } from '@/corvane/kit/ui/retry-line';
import { PaddedContext } from '@/corvane/kit/ui/side-margins';
import { text } from '@/corvane/kit/ui/styles';

type ListProps<Row> = {
  /**
   * Just the state of the query is needed. The rows come separately, so the answer may have
   * another shape than a list.
   */
  query: Pick<Query<unknown>, 'waiting' | 'error' | 'refetch'>;
  rows: Row[];
  empty: string;
  /**
   * Handed straight to map, so the element it returns needs a key.
   */
  children: (row: Row) => ReactNode;
};

/** What belongs to a deal, in a card. */
export function EntryList<Row>({ query, rows, empty, children }: ListProps<Row>) {
  // Rows are drawn in every state: after a failed read, those already there stay below the retry
  // line. The empty text waits until reading has ended without an error, so it never shows beside
  // the spinner.
  const { waiting, error, refetch } = query;
  return (
    <View style={styles.list}>
      {error !== null && (
        <PaddedContext value>
          <RetryLine message={error} onRetry={() => refetch()} />
        </PaddedContext>
      )}
      {waiting && <ActivityIndicator color={colors.brand} style={styles.none} />}
      {!waiting && error === null && rows.length === 0 && (
        <Text style={[text.muted, styles.none]}>{empty}</Text>
      )}
      {rows.map(children)}
    </View>
  );
}

type RowProps = {
  title: string;
  /** Those that are there stand below the title. */
  details: (string | null | undefined)[];
  /** At the end: an amount. */
  figure?: string;
  /**
   * Without it the row has no delete button.
   */
  onDelete?: () => Promise<unknown>;
};

export function EntryRow({ title, details, figure, onDelete }: RowProps) {
  const { busy, run } = useOneAtATime();
  // Drops null, undefined and empty details before joining: "Monday", null and "Done" give "Monday
  // · Done", with no stray dot.
  const below = details.filter(Boolean).join(' · ');
  // The rejection is caught inside the run, so a failed deletion ends in an alert and the row
  // stays for another try.
  const remove = () => run(async () => onDelete?.().catch(() => showAlert('Error', 'Failed')));
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text style={text.name}>{title}</Text>
        {below !== '' && <Text style={text.muted}>{below}</Text>}
      </View>
      {figure !== undefined && <Text style={text.smallName}>{figure}</Text>}
      {onDelete && (
        <IconButton
          icon="trash-outline"
          label={`Delete ${title}`}
          color={colors.danger}
          busy={busy}
          onPress={remove}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { marginTop: spacing.sm },
  none: { paddingVertical: spacing.md },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 52,
    paddingVertical: spacing.sm,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.borderSubtle,
  },
  texts: { flex: 1, minWidth: 0 },
});
