import type { PedidoDominio } from '@/workshop/mail/types';

import { taller } from '../../books/sales';
import { ownRows, shown } from '../../own-records';
import type { Api, Own } from '../../types';

/** The web domains that workshops have ordered. Marta's has long been there. */
export const seed = (): Own<PedidoDominio>[] => [
  { id: 31, taller, domain: 'losalamos.example', status: 'active' },
];

export function paths(api: Api) {
  api.get('/taller/correo/dominio/pedidos', (c) =>
    c.json({ data: ownRows(c, c.get('world').domainOrders).map(shown) }),
  );
}
