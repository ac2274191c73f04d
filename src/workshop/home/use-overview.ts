/*
 * Gathers the figures of five independent queries into one object. Each figure stays undefined
 * until its own query has data, so the quick ones can be shown before the slow ones. A single
 * failure is enough to set `failed`, without hiding the figures that did load.
 */
import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';
import { useTallerPropio } from '@/core/spaces/own-workshop';
import { useBusiness } from '@/workshop/business/business';
import { inventoryQuery, valorInventario } from '@/workshop/business/inventory';
import { paymentTotals } from '@/workshop/records/payments';
import { allPayments, clientCount } from '@/workshop/records/queries';

/** The figures on the workshop's home, such as the total of its payments. */
export function useOverview(workstationId: number) {
  const { user } = useAuth();
  const business = useBusiness();
  const workshop = useTallerPropio();
  const clients = useQuery(clientCount);
  // `select` reduces the payments to their totals for this hook alone; the cache keeps the
  // unreduced answer.
  const payments = useQuery({ ...allPayments, select: paymentTotals });
  const stock = useQuery({
    ...inventoryQuery(user?.id, workstationId),
    select: valorInventario,
  });
  const reads = [business, workshop, clients, payments, stock];

  // A currency of ' MXN ' gives 'MXN'. One that is blank or missing gives 'USD', as does a
  // business record that failed to load.
  return {
    /** The currency's code. Undefined only while the business record is loading. */
    currency: business.isLoading ? undefined : business.data?.moneda?.trim() || 'USD',
    unfinished: !!workshop.data?.requiere_configuracion,
    clients: clients.data,
    collected: payments.data?.collected,
    pending: payments.data?.pending,
    stock: stock.data,
    failed: reads.some(({ isError }) => isError),
    // Repeats all five queries, including those that succeeded, and settles once they have
    // finished.
    refetch: () => Promise.all(reads.map(({ refetch }) => refetch())),
  };
}
