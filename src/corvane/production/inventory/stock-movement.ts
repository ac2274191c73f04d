import { OddAnswer } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { isUnanswered, mayBeDone } from '@/core/api/errors';
import type { Made } from '@/core/api/make-once';
import { plainAmount } from '@/core/format/typed-amount';
import { getWorkstationId, inThisSpace } from '@/core/spaces/active-workstation';
import { createOnce } from '@/corvane/kit/data/create-once';

import { selectDetail, type Material } from './material';
import { MATERIALS } from './materials';

export type Direction = 'In' | 'Out';

export type StockMovement = {
  data_id: string;
  inOut: Direction;
  quantity: string;
  description_inOut: string;
  color: string;
  vendor_id: number | '';
  order_id: number | '';
  workstation_id: number | null;
};

/**
 * Moves stock in or out. Movements aren't listed anywhere, so only the stock shows whether an
 * unconfirmed one took place. The user is asked before it is sent again.
 */
export async function moveStock(
  id: number,
  movement: Pick<StockMovement, 'inOut' | 'quantity' | 'description_inOut'>,
): Promise<void> {
  const { inOut } = movement;
  const quantity = plainAmount(movement.quantity);
  const workstation_id = getWorkstationId();
  const read = inThisSpace(readMaterial);
  const create = inThisSpace(createOnce<Made>);
  // Fetch the current stock: other users may have changed it since the screen loaded.
  const { stock: before, color, vendor_id, order_id } = await read(id);
  const sent: StockMovement = {
    data_id: String(id),
    ...movement,
    quantity,
    color: color ?? '',
    vendor_id: vendor_id ?? '',
    order_id: order_id ?? '',
    workstation_id,
  };
  const change = inOut === 'In' ? Number(quantity) : -Number(quantity);
  /** The stock when it was last fetched, or null if that failed. */
  let now: Material['stock'] = null;
  const isUnmoved = () => now != null && Number(now) === Number(before);
  try {
    await create({
      kind: `movement of material ${id}`,
      sent: { inOut, quantity },
      make: async () => {
        await api.post(`admin/material-warehouse-${inOut === 'In' ? 'in' : 'out'}`, sent);
        return {};
      },
      list: async () => {
        now = null;
        now = (await read(id)).stock;
        if (isUnmoved()) return [];
        if (doubtAbout(before, change, now)) throw new OddAnswer();
        return [{ id: Date.now(), created_at: new Date().toISOString(), inOut, quantity }];
      },
      inWords: () => [
        `Material ${inOut}: ${quantity}`,
        now == null ? null : `The stock was ${before ?? 'not known'} and is ${now} now`,
      ],
    });
  } catch (failure) {
    // If the server responded with an error and the stock hasn't changed, show the server's message.
    if (!mayBeDone(failure) || (isUnmoved() && !isUnanswered(failure))) throw failure;
    throw new Error(doubtAbout(before, change, now) ?? '');
  }
}

const readMaterial = async (id: number): Promise<Material> =>
  selectDetail((await api.get(MATERIALS.recordPath(id))).data).material;

/**
 * The error message for a stock movement that the server didn't confirm. Null if the stock has changed
 * by exactly `change`.
 */
export function doubtAbout(
  before: Material['stock'],
  change: number,
  now: Material['stock'],
): string | null {
  if (now == null) {
    return 'The server didn’t confirm it. Look at the stock before you try again: it may be changed already.';
  }
  if (Number(now) === Number(before)) {
    return `The server didn’t answer, and the stock is still ${now}. You can try again.`;
  }
  // Allow for rounding errors: stock can have decimals, such as 60.5 yards.
  if (Math.abs(Number(before) + change - Number(now)) < 0.001) return null;
  return `The server didn’t confirm it. The stock was ${before ?? 'not known'} and is ${now} now: find out why before you try again.`;
}
