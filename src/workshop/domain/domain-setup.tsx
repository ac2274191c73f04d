import { SpanishOnly } from '@/core/preferences/texts';
import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';
import { RetryMessage } from '@/core/ui/states';
import { domainOrdersQuery } from '@/workshop/mail/queries';
import type { PedidoDominio } from '@/workshop/mail/types';

import { CurrentOrder } from './current-order';
import { OrderWizard } from './order-wizard';
import { useDomainWizard } from './use-domain-wizard';

/** The workshop's current domain order: the first that has neither expired nor been refunded. */
const currentOrder = (orders: PedidoDominio[] | undefined) =>
  orders?.find(({ status }) => status !== 'expired' && status !== 'refunded');

/**
 * Shows the workshop's current domain order or, if there is none, the steps for ordering a domain.
 */
export default function DomainSetup({ onContinue }: { onContinue?: () => void }) {
  const { user } = useAuth();
  const orders = useQuery({
    ...domainOrdersQuery(user?.id),
    refetchInterval: 15_000,
  });
  // The wizard's state is kept in this component, so that typed input survives a failed fetch.
  const wizard = useDomainWizard(
    async () => !!currentOrder((await orders.refetch({ throwOnError: true })).data),
  );
  const current = currentOrder(orders.data);

  return (
    <SpanishOnly value>
      {(!orders.data || orders.isError) && (
        <RetryMessage
          texto={orders.isError ? 'No pudimos consultar tu dominio.' : 'Consultando tu dominio…'}
          onRetry={orders.refetch}
        />
      )}
      {current && (
        <CurrentOrder
          key={current.id}
          order={current}
          reading={orders.isFetching}
          onContinue={onContinue}
        />
      )}
      {orders.data && !current && <OrderWizard wizard={wizard} earlier={orders.data} />}
    </SpanishOnly>
  );
}
