import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

import { useJobs } from '@/corvane/kit/data/use-jobs';
import type { Query } from '@/corvane/kit/data/use-query';
import { joined } from '@/corvane/kit/format/words';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { RetryLine } from '@/corvane/kit/ui/retry-line';
import { PaddedContext } from '@/corvane/kit/ui/side-margins';
import { text } from '@/corvane/kit/ui/styles';

type ListProps<Row> = {
  query: Pick<Query<unknown>, 'waiting' | 'error' | 'refetch'>;
  rows: Row[];
  /** The text of the entry that is being added. */
  adding?: string;
  empty: string;
  children: (row: Row) => ReactNode;
};

/** A list of an opportunity's notes, tasks or the like, with its loading and error states. */
export function EntryList<Row>({ query, rows, adding, empty, children }: ListProps<Row>) {
  const { waiting, error, refetch } = query;
  return (
    <View style={styles.list}>
      {error !== null && (
        <PaddedContext value>
          <RetryLine message={error} onRetry={() => refetch()} />
        </PaddedContext>
      )}
      {waiting && <ActivityIndicator color={colors.brand} style={styles.none} />}
      {adding && <EntryRow title={adding} details={['Saving…']} />}
      {!waiting && error === null && !adding && rows.length === 0 && (
        <Text style={[text.muted, styles.none]}>{empty}</Text>
      )}
      {rows.map(children)}
    </View>
  );
}

type RowProps = {
  title: string;
  /** The texts shown below the title. Empty ones are left out. */
  details: (string | null | undefined)[];
  /** The amount at the end of the row. */
  figure?: string;
  /** Only for an entry that can be deleted: its name, such as `note 12`, and the delete request. */
  deletion?: { of: string; send: () => Promise<unknown> };
};

export function EntryRow({ title, details, figure, deletion }: RowProps) {
  const below = joined(details, ' · ');
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text style={text.name}>{title}</Text>
        {below !== '' && <Text style={text.muted}>{below}</Text>}
      </View>
      {figure !== undefined && <Text style={text.smallName}>{figure}</Text>}
      {deletion && <DeleteButton title={title} {...deletion} />}
    </View>
  );
}

type DeleteProps = { title: string } & NonNullable<RowProps['deletion']>;

function DeleteButton({ title, of, send }: DeleteProps) {
  const { busy, run } = useJobs(of, title);
  return (
    <IconButton
      icon="trash-outline"
      label={`Delete ${title}`}
      color={colors.danger}
      busy={busy}
      onPress={() => void run('delete', send, 'Error', { whyNot: 'Failed' })}
    />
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
