import { useState } from 'react';

import type { Opportunity } from '@/corvane/records/deals/deal';

import { formOf, type OpportunityForm } from './deal-form';

/**
 * The fields of a deal. They follow its record until somebody changes them, and again once all that was
 * changed is saved: what is typed during a save waits for the next one.
 */
export function useDealForm(deal: Opportunity) {
  const [state, setState] = useState(() => ({ deal, form: formOf(deal), changes: 0, saved: 0 }));
  const dirty = state.changes !== state.saved;
  if (state.deal !== deal) {
    setState({ ...state, deal, form: dirty ? state.form : formOf(deal) });
  }
  const set = (some: Partial<OpportunityForm>, changes: number) =>
    setState((now) => ({
      ...now,
      form: { ...now.form, ...some },
      changes: now.changes + changes,
    }));

  return {
    form: state.form,
    dirty,
    change: (some: Partial<OpportunityForm>) => set(some, 1),
    /** For what the server has already. */
    follow: (some: Partial<OpportunityForm>) => set(some, 0),
    /** Sends the fields as they are now. */
    save: async (send: (form: OpportunityForm) => Promise<unknown>) => {
      await send(state.form);
      setState((now) => ({ ...now, saved: state.changes }));
    },
  };
}

export type DealForm = ReturnType<typeof useDealForm>;
