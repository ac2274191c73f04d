import { queryOptions } from '@tanstack/react-query';

import { correo } from './correo';

/** The workshop's orders of a web domain. Its mailboxes are made on the one that is active. */
export const domainOrdersQuery = (userId: number | undefined) =>
  queryOptions({
    queryKey: ['domain-orders', userId],
    queryFn: correo.pedidos,
    enabled: userId != null,
  });
