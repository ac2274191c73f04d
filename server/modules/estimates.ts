import type { Estimate } from '@/corvane/records/estimates/estimate';

import type { Books } from '../books';
import type { FirmEstimate } from '../books/firm-estimates';
import { listAnswer } from '../firm-records';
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
    const slugOf = ({ order_status_id }: FirmEstimate) =>
      world.firmOrders.statuses.find(({ id }) => id === order_status_id)?.slug;
    const { status } = c.req.query();
    const asked = world.estimates.filter((estimate) => !status || slugOf(estimate) === status);
    const shown = (estimate: FirmEstimate) => withOthers(world, estimate);
    return listAnswer(c, asked, { filters: ['person_id'], shown });
  });
}
