import { api } from '@/core/api/client';
import { isUnanswered, mayBeDone } from '@/core/api/errors';
import { plainAmount } from '@/core/format/typed-amount';
import { getWorkstationId, inThisSpace } from '@/core/spaces/active-workstation';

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
 * Brings some of a material in or takes it out. No list has the movements: where the server
 * doesn't confirm one, only the stock tells whether it took place.
 */
export async function moveStock(
  id: number,
  movement: Pick<StockMovement, 'inOut' | 'quantity' | 'description_inOut'>,
): Promise<void> {
  const { inOut } = movement;
  const quantity = plainAmount(movement.quantity);
  const workstation_id = getWorkstationId();
  const read = inThisSpace(readMaterial);
  // What the screen shows may be old: others take material out, too.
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
  try {
    await api.post(`admin/material-warehouse-${inOut === 'In' ? 'in' : 'out'}`, sent);
  } catch (failure) {
    if (!mayBeDone(failure)) throw failure;
    const now = await read(id).then(
      ({ stock }) => stock,
      () => null,
    );
    // A server that did answer says itself why nothing has changed.
    const isSame = now != null && Number(now) === Number(before);
    if (isSame && !isUnanswered(failure)) throw failure;
    const change = inOut === 'In' ? Number(quantity) : -Number(quantity);
    const doubt = doubtAbout(before, change, now);
    if (doubt) throw new Error(doubt);
  }
}

const readMaterial = async (id: number): Promise<Material> =>
  selectDetail((await api.get(MATERIALS.recordPath(id))).data).material;

/** Why nobody can be sure that the stock was changed as it was meant. Null when it certainly was. */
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
  // Fractions don't add up exactly.
  if (Math.abs(Number(before) + change - Number(now)) < 0.001) return null;
  return `The server didn’t confirm it. The stock was ${before ?? 'not known'} and is ${now} now: find out why before you try again.`;
}
