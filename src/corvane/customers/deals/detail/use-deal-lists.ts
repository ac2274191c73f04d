import { useState } from 'react';

import { recordIn } from '@/core/api/answers';
import { dealListAddress } from '@/corvane/customers/deals/api';
import { listOf, rowsIn } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';
import type { OpportunityNote } from '@/corvane/records/deals/deal';
import type { Estimate } from '@/corvane/records/estimates/estimate';
import type { Payment } from '@/corvane/records/invoices/invoice';
import type { Task } from '@/corvane/records/tasks/task';

export type DealTab = 'details' | 'appointment' | 'tasks' | 'notes' | 'payments';

/** The time is under one of three names. */
export type DealAppointment = {
  id: number;
  title?: string | null;
  start_date?: string | null;
  date?: string | null;
  created_at?: string | null;
};

/** What was offered for a deal, and what was paid of it. */
export type OpportunityFinancials = {
  estimates: Estimate[];
  payments: Payment[];
  totals?: { estimated?: number | string | null; paid?: number | string | null } | null;
};

/** An answer without estimates tells nothing. */
function financialsIn(body: unknown): OpportunityFinancials | null {
  const { estimates, payments, totals } = recordIn<Partial<OpportunityFinancials>>(body);
  if (!Array.isArray(estimates)) return null;
  return { estimates: listOf(estimates), payments: rowsIn(payments), totals };
}

/** The lists of a deal's tabs. Each is read when its tab is first opened, and from then on kept. */
export function useDealLists(dealId: number, tab: DealTab) {
  const [visited, setVisited] = useState<DealTab[]>([tab]);
  if (!visited.includes(tab)) setVisited([...visited, tab]);
  const once = (of: DealTab, address: string) => (visited.includes(of) ? address : null);

  const appointments = useQuery(
    once('appointment', dealListAddress(dealId, 'appointments')),
    undefined,
    listOf<DealAppointment>,
  );
  const tasks = useQuery(once('tasks', dealListAddress(dealId, 'tasks')), undefined, listOf<Task>);
  const notes = useQuery(
    once('notes', dealListAddress(dealId, 'notes')),
    undefined,
    listOf<OpportunityNote>,
  );
  const financials = useQuery(
    once('payments', dealListAddress(dealId, 'financials')),
    undefined,
    financialsIn,
  );
  return {
    appointments,
    tasks,
    notes,
    financials,
    refetch: () => [appointments, tasks, notes, financials].forEach(({ refetch }) => refetch()),
  };
}

export type DealLists = ReturnType<typeof useDealLists>;
