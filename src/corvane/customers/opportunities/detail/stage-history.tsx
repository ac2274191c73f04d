/*
 * Renders a pressable heading that expands into a card with the moves of an opportunity between
 * stages. The `open` state drives the chevron, the card and the query together: while it is false
 * the query has a null address and the card isn't rendered. Once it is true, the query gets the
 * address of the `history` list, `listOf` reads the response, and `EntryList` draws an `EntryRow`
 * for each change, or the empty text.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';

import { opportunityListAddress } from '@/corvane/customers/opportunities/api';
import { listOf } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';
import { formatDate } from '@/corvane/kit/format/dates';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Card } from '@/corvane/kit/ui/card';
import { text, uiStyles } from '@/corvane/kit/ui/styles';

import { EntryList, EntryRow } from './entry-list';

/**
 * Both the record and its name may be missing. The row then shows a dash on that side, so a first
 * change into "Intake" reads "— → Intake".
 */
type Named = { name?: string | null } | null;

export type StageChange = {
  id: number;
  from_stage?: Named;
  to_stage?: Named;
  changed_by?: Named;
  changed_at?: string | null;
};

/** An opportunity's stage changes, fetched each time the history is opened. */
export function StageHistory({ opportunityId }: { opportunityId: number }) {
  const [open, setOpen] = useState(false);
  const history = useQuery(
    open ? opportunityListAddress(opportunityId, 'history') : null,
    undefined,
    listOf<StageChange>,
  );
  // `history.data` is unset until a response has arrived, so the list falls back to an empty
  // array.
  return (
    <>
      <Pressable
        role="button"
        aria-expanded={open}
        style={({ pressed }) => [styles.toggle, pressed && uiStyles.pressed]}
        onPress={() => setOpen(!open)}
      >
        <Text style={[text.name, styles.title]}>Stage history</Text>
        <Icon name={open ? 'chevron-up' : 'chevron-down'} size={18} color={colors.textSecondary} />
      </Pressable>
      {open && (
        <Card>
          <EntryList query={history} rows={history.data ?? []} empty="No stage changes yet.">
            {({ id, from_stage, to_stage, changed_by, changed_at }) => (
              <EntryRow
                key={id}
                title={`${from_stage?.name ?? '—'} → ${to_stage?.name ?? '—'}`}
                details={[changed_by?.name, formatDate(changed_at)]}
              />
            )}
          </EntryList>
        </Card>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingHorizontal: spacing.xl,
  },
  title: { flex: 1 },
});
