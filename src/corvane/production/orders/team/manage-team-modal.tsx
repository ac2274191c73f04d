/*
 * Shows the team in one sheet and opens a second one for adding people. Nothing is loaded here:
 * the team comes from the parent and each row handles its own removal, so a change appears once
 * the parent passes a new team.
 */
import { useState } from 'react';

import { rowsAtHand } from '@/corvane/kit/data/row-source';
import { PickRow } from '@/corvane/kit/ui/pick-row';
import { PickerSheet } from '@/corvane/kit/ui/picker-sheet';

import { AddPeopleSheet } from './add-people-sheet';
import type { Teammate } from './order-team';
import { TeammateRow } from './teammate-row';

type Props = {
  visible: boolean;
  orderId: string;
  team: Teammate[];
  onClose: () => void;
};

/** Lists an order's team, and lets the user add and remove people. */
export function ManageTeamModal({ visible, orderId, team, onClose }: Props) {
  // The second sheet is mounted only while this is true, so each opening starts with nobody
  // chosen.
  const [adding, setAdding] = useState(false);
  return (
    <>
      <PickerSheet
        visible={visible}
        title="Team members"
        closesOnTapOutside
        onClose={onClose}
        more={
          <PickRow
            title="Add people"
            icon="person-add-outline"
            endIcon="chevron-forward"
            onPress={() => setAdding(true)}
          />
        }
        list={rowsAtHand(team)}
        keyOf={({ key }) => key}
        empty="No members on this team yet."
        emptyIcon="people-outline"
        renderRow={(person) => <TeammateRow person={person} orderId={orderId} />}
      />
      {adding && <AddPeopleSheet orderId={orderId} onClose={() => setAdding(false)} />}
    </>
  );
}
