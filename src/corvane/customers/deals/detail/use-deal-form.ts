import { useState } from 'react';

import { useDraft } from '@/core/session/use-draft';
import type { Opportunity } from '@/corvane/records/deals/deal';

import { formOf, stillTyped, type OpportunityForm } from './deal-form';

type Draft = {
  typed: Partial<OpportunityForm>;
  /** What the server was last given. It holds until the record is read again. */
  stored: Partial<OpportunityForm>;
};

const UNTOUCHED: Draft = { typed: {}, stored: {} };

/**
 * The fields of a deal. What was changed is there until it is saved, also for who leaves the deal and
 * comes back; all others follow the record. What is typed during a save waits for the next one.
 */
export function useDealForm(deal: Opportunity) {
  const { draft, setDraft } = useDraft(`deal ${deal.id}`, UNTOUCHED);
  const { typed, stored } = draft;
  const [read, setRead] = useState({ deal, includes: stored });
  if (read.deal !== deal) setRead({ deal, includes: stored });

  const newer = (some: Draft['stored']) => (some === read.includes ? {} : some);
  const form: OpportunityForm = { ...formOf(deal), ...newer(stored), ...typed };
  return {
    form,
    dirty: Object.keys(typed).length > 0,
    change: (some: Partial<OpportunityForm>) =>
      setDraft((now) => ({ ...now, typed: { ...now.typed, ...some } })),
    /** For what the server has already. */
    follow: (some: Partial<OpportunityForm>) =>
      setDraft((now) => ({ ...now, stored: { ...newer(now.stored), ...some } })),
    /** Sends the fields as they are now. */
    save: async (send: (form: OpportunityForm) => Promise<unknown>) => {
      await send(form);
      setDraft((now) => ({ typed: stillTyped(now.typed, form), stored: form }));
    },
  };
}

export type DealForm = ReturnType<typeof useDealForm>;
