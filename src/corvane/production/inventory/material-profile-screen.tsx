/*
 * Shows the material that the route points to, or a not-found page if the route gives no usable
 * id. MaterialProfile runs the query, and SupplyProfile passes the loaded detail to the cards and
 * modals inside it. The cards don't open anything themselves: their callbacks set state here, that
 * state opens the matching modal, and the modal's `onClose` resets it.
 */
import { useState } from 'react';

import { useRouteId } from '@/core/navigation/route-params';
import { useQuery } from '@/corvane/kit/data/use-query';
import { NotFound } from '@/corvane/kit/ui/not-found';
import { SupplyProfile } from '@/corvane/production/supplies/supply-profile';

import { AddNoteModal } from './add-note-modal';
import { selectDetail } from './material';
import { MaterialCards } from './material-cards';
import { MaterialForm } from './material-form';
import { MaterialInOutModal } from './material-in-out-modal';
import { MATERIALS } from './materials';
import type { Direction } from './stock-movement';

export function MaterialProfileScreen() {
  const id = useRouteId();
  if (!id) {
    return <NotFound title="Material" message="Material not found" fallbackHref="/inventory" />;
  }
  // The key remounts the profile when the id changes, so an open modal or typed text can't carry
  // over to another material.
  return <MaterialProfile key={id} materialId={id} />;
}

/** A material's details, stock and usage history. */
export function MaterialProfile({ materialId }: { materialId: number }) {
  // The result holds the material together with its notes, which is why `rowOf` has to pick the
  // material out of it.
  const query = useQuery(MATERIALS.recordPath(materialId), undefined, selectDetail);
  // The direction is also the open flag: 'In' or 'Out' opens the form and null closes it. The
  // modal stays mounted while closed, which is how it can keep its text.
  const [moving, setMoving] = useState<Direction | null>(null);
  const [noting, setNoting] = useState(false);
  return (
    <SupplyProfile
      kind={MATERIALS}
      query={query}
      title="Material"
      loading="Loading material…"
      missing="Material not found"
      fallbackHref="/inventory"
      rowOf={({ material }) => material}
      renderForm={(material, onClose) => <MaterialForm material={material} onClose={onClose} />}
    >
      {({ material, notes }) => (
        <>
          <MaterialCards
            material={material}
            notes={notes}
            onMove={setMoving}
            onAddNote={() => setNoting(true)}
          />
          <MaterialInOutModal
            inOut={moving}
            materialId={materialId}
            onClose={() => setMoving(null)}
          />
          <AddNoteModal
            visible={noting}
            materialId={materialId}
            notes={notes}
            onClose={() => setNoting(false)}
          />
        </>
      )}
    </SupplyProfile>
  );
}
