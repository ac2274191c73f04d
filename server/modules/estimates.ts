import type { Estimate } from '@/corvane/records/estimates/estimate';

import { pageOf } from '../answers';
import type { Books } from '../books';
import type { FirmEstimate } from '../books/firm-estimates';
import type { Api, World } from '../types';
import { customerOfSale } from './firm-orders';

export const seed = ({ firm }: Books): FirmEstimate[] => firm.estimates;

/** An estimate with what it refers to, as it is now. */
function withOthers(world: World, estimate: FirmEstimate): Estimate {
  const { order_status_id, person_id, company_id, admin_person_id, order_id, ...fields } = estimate;
  return {
    ...fields,
    ...customerOfSale(world, { person_id, company_id, admin_person_id }),
    status: world.firmOrders.statuses.find(({ id }) => id === order_status_id),
    orders: order_id ? [{ id: order_id }] : [],
  };
}

export function paths(api: Api) {
  api.get('/admin/estimates', (c) => {
    const world = c.get('world');
    const { person_id, status } = c.req.query();
    const asked = world.estimates
      .filter((estimate) => !person_id || estimate.person_id === Number(person_id))
      .map((estimate) => withOthers(world, estimate))
      .filter((estimate) => !status || (estimate.status as { slug: string }).slug === status);
    const { data, meta } = pageOf(c, asked, 50);
    return c.json({ data: { data, ...meta } });
  });
}
