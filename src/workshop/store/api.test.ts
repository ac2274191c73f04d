/*
 * Tests the store's loading and its texts against faked answers: who gets to see prices, which
 * order answers are rejected, how prices, units and order amounts are worded, and how a product's
 * detail is merged into its entry in the list.
 */
import { answerWith } from '@/core/api/testing';

import { cancelOrderAttempt, loadOrder, loadStore } from './api';
import { orderMoney } from './order-texts';
import { fullProduct, productPhotos, retailLabel, unitName } from './product';
import type { Producto } from './types';

const product = (more: Partial<Producto>) => ({ id: 1, name: 'Tela', price: 12.5, ...more });

// Both rows carry a price of 12.5, yet it is never expected: a price appears only if the member
// prices include that id. Here that is product 2, so product 1 stays null.
test.each([
  ['who is signed in', true, [{ id: 2, price: '9.5' }], [null, '9.5'], 'done'],
  ['who is not', false, [{ id: 2, price: '9.5' }], [null, null], undefined],
  ['nobody, when they fail', true, null, [null, null], 'failed'],
])('prices are for %s', async (_, signedIn, prices, shown, price_lookup) => {
  const rows = [product({ id: 1 }), product({ id: 2 })];
  answerWith(({ url }) =>
    url!.endsWith('member-prices') ? (prices ? { data: prices } : 500) : { data: rows, total: 2 },
  );
  const page = await loadStore('', 1, '', '', signedIn);
  expect(page.data.map(({ price }) => price)).toEqual(shown);
  expect([page.total, page.price_lookup]).toEqual([2, price_lookup]);
});

test('an answer about another order is none, and one that is still open is not closed', async () => {
  // The answer's id is the requested URL, which doesn't match the order 'a/b'.
  answerWith(({ url }) => ({ id: url, status: 'pending' }));
  await expect(loadOrder('a/b')).rejects.toThrow(
    'La respuesta no corresponde al pedido solicitado.',
  );
  await expect(cancelOrderAttempt('1')).rejects.toThrow(
    'El pago sigue pendiente de confirmación. Actualiza el pedido.',
  );
});

// A price of '0.00' counts as unknown, just like null. A unit without a translation, such as
// 'bolt', is kept as it is.
test.each([
  [12.5, ' Yards ', '$12.50 USD / yd', 'Yarda'],
  ['12.5', 'ft', '$12.50 USD / ft', 'Pie'],
  [12.5, 'bolt', '$12.50 USD / bolt', 'bolt'],
  [3, null, '$3.00 USD', ''],
  [null, 'yard', 'Precio por confirmar', 'Yarda'],
  ['0.00', 'yard', 'Precio por confirmar', 'Yarda'],
])('a price of %s for a unit "%s" is "%s"', (price, unit, label, name) => {
  expect([retailLabel(product({ price, unit })), unitName(product({ unit }))]).toEqual([
    label,
    name,
  ]);
});

// Amounts are in hundredths, so 123456 reads 1234.56. Unlike a product's price, an amount of 0 is
// a valid one.
test.each([
  [123456, 'usd', '1234.56 USD'],
  ['995', 'usd', '9.95 USD'],
  [0, 'eur', '0.00 EUR'],
  [null, 'usd', 'Por confirmar'],
  ['mucho', 'usd', 'Por confirmar'],
])('%s in %s is %s', (amount, currency, text) => expect(orderMoney(amount, currency)).toBe(text));

// The listed price of 12.5 wins over the detail's 99, and a detail with another id is ignored.
// Photos start with `image_url` and leave out the empty and repeated ones.
test('what the product says of itself joins what the list knows', () => {
  const listed = product({ image_url: 'a' });
  const detail = product({ price: 99, image_url: 'a', images: ['b', '', 'a'] });
  expect(fullProduct(listed, detail)).toMatchObject({ price: 12.5, images: detail.images });
  expect(fullProduct(listed, { ...detail, id: 2 })).toBe(listed);
  expect(productPhotos(detail)).toEqual(['a', 'b']);
});
