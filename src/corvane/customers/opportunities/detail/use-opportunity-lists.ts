import { useState } from 'react';

import { recordIn } from '@/core/api/answers';
import { opportunityListAddress } from '@/corvane/customers/opportunities/api';
import { listOf, rowsIn } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';
import type { Estimate } from '@/corvane/records/estimates/estimate';
import type { Payment } from '@/corvane/records/invoices/invoice';
import type { OpportunityNote } from '@/corvane/records/opportunities/opportunity';
import type { Task } from '@/corvane/records/tasks/task';

export type OpportunityTab = 'details' | 'appointment' | 'tasks' | 'notes' | 'payments';

/** An appointment. Its date is the first of `start_date`, `date` and `created_at` that is set. */
export type OpportunityAppointment = {
  id: number;
  title?: string | null;
  start_date?: string | null;
  date?: string | null;
  created_at?: string | null;
};

/** The estimates and payments of an opportunity, with their totals. */
export type OpportunityFinancials = {
  estimates: Estimate[];
  payments: Payment[];
  totals?: { estimated?: number | string | null; paid?: number | string | null } | null;
};

/** An opportunity's estimates and payments. Null if the response has no `estimates` array. */
function financialsIn(body: unknown): OpportunityFinancials | null {
  const { estimates, payments, totals } = recordIn<Partial<OpportunityFinancials>>(body);
  if (!Array.isArray(estimates)) return null;
  return { estimates: listOf(estimates), payments: rowsIn(payments), totals };
}

/** The lists of an opportunity's tabs. Each list is fetched when its tab is first opened. */
export function useOpportunityLists(opportunityId: number, tab: OpportunityTab) {
  const [visited, setVisited] = useState<OpportunityTab[]>([tab]);
  if (!visited.includes(tab)) setVisited([...visited, tab]);
  const once = (of: OpportunityTab, list: Parameters<typeof opportunityListAddress>[1]) =>
    visited.includes(of) ? opportunityListAddress(opportunityId, list) : null;

  const appointments = useQuery(
    once('appointment', 'appointments'),
    undefined,
    listOf<OpportunityAppointment>,
  );
  const tasks = useQuery(once('tasks', 'tasks'), undefined, listOf<Task>);
  const notes = useQuery(once('notes', 'notes'), undefined, listOf<OpportunityNote>);
  const financials = useQuery(once('payments', 'financials'), undefined, financialsIn);
  return {
    appointments,
    tasks,
    notes,
    financials,
    refetch: () => [appointments, tasks, notes, financials].forEach(({ refetch }) => refetch()),
  };
}

export type OpportunityLists = ReturnType<typeof useOpportunityLists>;
