/*
 * Shows the staff who can be added to an order's team and adds the chosen ones in one request. The
 * choice is kept as string keys from `idOf`, which also filters the loaded people and identifies
 * the rows, so these uses have to agree. While the job runs, the rows are disabled and closing is
 * ignored.
 */
import { useState } from 'react';

import { errorMessage } from '@/core/api/errors';
import { rowsIn } from '@/corvane/kit/data/list-of';
import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import { toggled } from '@/corvane/kit/data/toggled';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { useQuery } from '@/corvane/kit/data/use-query';
import type { Id } from '@/corvane/kit/messaging/records';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { Button } from '@/corvane/kit/ui/button';
import { PickRow } from '@/corvane/kit/ui/pick-row';
import { PickerSheet } from '@/corvane/kit/ui/picker-sheet';

import { addToTeam, candidatesPath } from './team-api';

/** A staff member who can be added to an order's team. */
type AssignablePerson = {
  id?: Id | null;
  person_id?: Id | null;
  name?: string | null;
  lastname?: string | null;
  email?: string | null;
  role?: string | null;
};

type Props = { orderId: string; onClose: () => void };

export function AddPeopleSheet({ orderId, onClose }: Props) {
  // People without an id are left out, because their empty key would become 0 in `add`: Number('')
  // is 0, which counts as finite.
  const people = useQuery(
    candidatesPath(orderId),
    undefined,
    (body) => rowsIn<AssignablePerson>(body).filter((person) => idOf(person)),
    (failure) => `Could not load people. ${errorMessage(failure, 'Please try again.')}`,
  );
  const [chosen, setChosen] = useState<string[]>([]);
  const { busy: adding, run } = useJobs(`team of order ${orderId}`, `Team of order #${orderId}`);

  const add = async () => {
    // The keys go back to numbers for the request. A key that isn't numeric is dropped, and if
    // none is left nothing is sent.
    const ids = chosen.map(Number).filter(Number.isFinite);
    const act = () => addToTeam(orderId, ids);
    // The sheet closes only on a truthy result of `run`; otherwise it stays open with the choice
    // intact.
    if (ids.length && (await run('add people', act, 'Add failed'))) onClose();
  };

  return (
    <PickerSheet
      title="Add people"
      closesOnTapOutside
      onClose={() => !adding && onClose()}
      footer={
        chosen.length > 0 && (
          <Button title={`Add ${chosen.length} to team`} busy={adding} onPress={add} />
        )
      }
      list={rowsOfQuery(people)}
      keyOf={idOf}
      empty="No one else to add."
      emptyIcon="people-outline"
      renderRow={(person) => (
        <PickRow
          title={nameOf(person)}
          subtitle={person.role?.trim() || person.email?.trim()}
          picture={<Avatar name={nameOf(person)} size={40} />}
          chosen={chosen.includes(idOf(person))}
          disabled={adding}
          onPress={() => setChosen(toggled(chosen, idOf(person)))}
        />
      )}
    />
  );
}

const idOf = ({ id, person_id }: AssignablePerson): string => String(id ?? person_id ?? '');

/**
 * Blank parts are dropped before joining, so the name 'Ana' with the last name ' ' gives 'Ana'.
 * The email comes next when both are blank.
 */
const nameOf = ({ name, lastname, email }: AssignablePerson): string =>
  [name, lastname]
    .filter((part) => part?.trim())
    .join(' ')
    .trim() ||
  email?.trim() ||
  'Unknown';
