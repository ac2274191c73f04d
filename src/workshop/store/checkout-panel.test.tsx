/*
 * Renders the checkout panel against canned server answers and checks what a buyer gets after
 * pressing the Stripe button. The payment page must open once for someone still on the panel, and
 * not at all for someone who left before the answer arrived.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { API_ROOT } from '@/core/api/roots';
import { openInApp } from '@/core/device/links';
import { pass, renderScreen } from '@/core/shell/testing';

import { CheckoutPanel } from './checkout-panel';

jest.mock('@/core/device/links', () => ({ openInApp: jest.fn(async () => true) }));

const url = `${API_ROOT}/pay/1#a`;

test.each([
  ['who stays', false, [[url]]],
  ['who has gone back meanwhile', true, []],
])('the payment page opens for %s', async (_, leaves, opened) => {
  // The mock is shared by both cases, so calls from the first would otherwise count in the second.
  jest.mocked(openInApp).mockClear();
  let answer = (_: object) => {};
  // The executor runs at once, so answer already resolves this promise when the test calls it
  // after the optional unmount.
  const late = new Promise((resolve) => (answer = resolve));
  const product = { id: leaves ? 1 : 2, name: 'Lino', price: 10 };
  const { unmount } = await renderScreen(
    <CheckoutPanel product={product} quantity={1} onCancel={() => {}} />,
    { answers: { 'public/velmora/store/checkout': () => late } },
  );
  fireEvent.press(screen.getByText('Continuar a Stripe'));
  await pass();
  if (leaves) unmount();
  answer({ url, order_id: 'order-1' });
  await pass();
  expect(jest.mocked(openInApp).mock.calls).toEqual(opened);
});

test('a gateway’s failure is one of the store, and not of the connection', async () => {
  await renderScreen(
    <CheckoutPanel product={{ id: 3, name: 'Lino', price: 10 }} quantity={1} onCancel={() => {}} />,
    { answers: { 'public/velmora/store/checkout': 502 } },
  );
  fireEvent.press(screen.getByText('Continuar a Stripe'));
  await pass();
  expect(screen.getByText(/^No pudimos confirmar el resultado del pago/)).toBeTruthy();
});
