import { keepPreviousData } from '@tanstack/react-query';
import { useIsFocused } from 'expo-router';

import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';
import { useTallerPropio } from '@/core/spaces/own-workshop';
import { useBusiness } from '@/workshop/business/business';
import { inventoryQuery, valorInventario } from '@/workshop/business/inventory';
import { allPayments, clientCount } from '@/workshop/records/queries';

import { paymentTotals } from './totals';

/** All payments are many pages. What the app itself changes makes them old at once. */
const PAYMENTS_STALE_AFTER_MS = 120_000;

/** The running totals of the workshop. */
export function useOverview(workstationId: number) {
  const { user } = useAuth();
  // Screens that save something wait until what is in use is read again. Under them these long lists
  // are not: they are read when the person comes back, and their last totals show until then.
  const reading = { subscribed: useIsFocused(), placeholderData: keepPreviousData };
  const business = useBusiness();
  const workshop = useTallerPropio();
  const clients = useQuery({ ...clientCount, ...reading });
  const payments = useQuery({
    ...allPayments,
    ...reading,
    staleTime: PAYMENTS_STALE_AFTER_MS,
    select: paymentTotals,
  });
  const stock = useQuery({
    ...inventoryQuery(user?.id, workstationId),
    ...reading,
    select: valorInventario,
  });
  const reads = [business, workshop, clients, payments, stock];

  return {
    /** Unknown only while it loads. */
    currency: business.isLoading ? undefined : business.data?.moneda?.trim() || 'USD',
    unfinished: !!workshop.data?.requiere_configuracion,
    clients: clients.data,
    collected: payments.data?.collected,
    pending: payments.data?.pending,
    stock: stock.data,
    failed: reads.some(({ isError }) => isError),
    refetch: () => Promise.all(reads.map(({ refetch }) => refetch())),
  };
}
