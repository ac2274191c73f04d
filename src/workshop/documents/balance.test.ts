/*
 * Runs `balanceOf` on small lists of payments, where a set or null `pagado_en` tells collected
 * from pending ones.
 */
import type { Cobro } from '@/workshop/records/types';

import { balanceOf } from './balance';

const paid = (monto: Cobro['monto']): Cobro => ({ id: 1, monto, pagado_en: '2026-03-01 10:00:00' });
const awaited = (monto: Cobro['monto']): Cobro => ({ id: 2, monto, pagado_en: null });

// In the second row 100 - 130 gives -30, which is raised to 0, while the paid sum stays 130.
test.each([
  ['what is still to come lowers no balance', 100, [paid(30), paid(50), awaited(40)], [80, 20, 40]],
  ['more than the price leaves nothing to pay', 100, [paid(130)], [130, 0, 0]],
  ['amounts may be texts or missing', '100.50', [paid('30.25'), paid(null)], [30.25, 70.25, 0]],
])('%s', (_, price, payments, [sum, owed, pending]) => {
  expect(balanceOf(price, payments)).toEqual({ paid: sum, owed, pending });
});
