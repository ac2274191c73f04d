/*
 * Runs the whole builder screen for estimate 12 against a faked server whose estimate and cart the
 * tests can change while the screen is open. `edit` renders the screen and returns the recorded
 * save bodies, the stored record and a function that presses the save button. Saves are answered
 * with 422 unless a test asks otherwise, and the tax preview always fails, so saving must work
 * without it.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { showAlert } from '@/core/device/dialogs';
import { pass, renderScreen } from '@/core/shell/testing';

import { EstimateBuilderScreen } from './estimate-builder-screen';

jest.mock('@/core/device/dialogs', () => ({ showAlert: jest.fn() }));
// Only `id` has a value, so the screen takes the path for editing and never the one for a contact.
jest.mock('@/core/navigation/route-params', () => ({
  useRouteTexts: () => ({ id: '12' }),
  useRouteId: (name = 'id') => (name === 'id' ? 12 : undefined),
}));

/**
 * The default price replaces undefined but not null. `edit()` therefore gives a booth at '20.5',
 * while `edit({ price: null })` keeps the price hidden.
 */
const line = (name: string, product_id: number, price: string | null = '20.5') => ({
  product_id,
  product: { name },
  price,
  quantity: 2,
});

/**
 * Shared by all tests, so no two cart lines get the same id.
 */
let lastId = 0;

/**
 * Opens an estimate with one line, a booth, while the server's cart still holds another document's line,
 * for a dining table.
 */
async function edit(
  faults: { estimate?: number; cart?: number; save?: number; price?: null } = {},
  loadAdds = false,
) {
  const sent: any[] = [];
  const stored = {
    estimate: {
      id: 12,
      company: { id: 2, name: 'Orbit' },
      client: { id: 7, name: 'Ana', user: { email: 'ana@x.com' } },
      tax_exempt: false,
      payment_type: 'Cash',
    },
    lines: [line('Booth', 3, faults.price)],
  };
  let cart = [{ ...line('Table', 4), id: ++lastId }];
  await renderScreen(<EstimateBuilderScreen />, {
    answers: {
      'admin/estimates/12': ({ method, data }) => {
        // A read returns the estimate as it is at that moment, including what a test has changed
        // since. Other methods count as a save, and their body is recorded before the answer.
        if (method === 'get') return faults.estimate ?? { data: { estimate: stored.estimate } };
        sent.push(JSON.parse(data));
        return faults.save ?? 422;
      },
      'admin/estimates/12/load-to-temp': () => {
        cart = [
          ...(loadAdds ? cart : []),
          ...stored.lines.map((one) => ({ ...one, id: ++lastId })),
        ];
        return {};
      },
      // The key is computed while this object is built, so it names the dining table's line and
      // not the ids that loading hands out later.
      [`admin/delete-temp-order-item/${lastId}`]: () => (cart = []),
      'admin/get-temp-order-items': () => faults.cart ?? { data: cart },
      'admin/company-locations': { data: [] },
      'admin/sales-tax/preview': 500,
    },
  });
  const save = async () => {
    fireEvent.press(screen.getByText('Update estimate'));
    await pass(500);
  };
  return { sent, stored, save };
}

test.each(['replaces', 'adds to'])(
  'an estimate is saved with the lines shown and with fields that others changed, where loading it %s the cart',
  async (loading) => {
    const { sent, stored, save } = await edit({}, loading === 'adds to');
    fireEvent.changeText(screen.getByLabelText('Description'), 'For the corner');
    // Changed on the server only, after the form has opened with 'Cash'. The user didn't touch
    // this field, so the save must send 'Check'.
    stored.estimate.payment_type = 'Check';
    // A colleague has removed the contact's email address: the estimate uses the one on screen.
    stored.estimate.client.user.email = '';
    await save();
    // Exactly one request, without the dining table. `buildItemsPayload` turns quantity 2 into
    // '2', price '20.5' into 20.5 and the absent width into null.
    expect(sent).toEqual([
      expect.objectContaining({
        person_client_id: 7,
        company_id: 2,
        tax_exempt: false,
        payment_type: 'Check',
        description: 'For the corner',
        cc_email: { client: ['ana@x.com'], admins: [] },
        items: [
          expect.objectContaining({ product_id: 3, quantity: '2', price: 20.5, width: null }),
        ],
      }),
    ]);
    expect(showAlert).toHaveBeenLastCalledWith('Could not save', 'Failed to save the estimate.');
  },
);

test('a failed save of only a CC address is reported', async () => {
  const { save } = await edit({ save: 500 });
  // Alerts from earlier tests would otherwise satisfy the check below, which accepts any call.
  jest.mocked(showAlert).mockClear();
  fireEvent.changeText(screen.getByLabelText('CC email (optional)'), 'boss@x.com');
  await save();
  expect(showAlert).toHaveBeenCalledWith('Could not save', expect.any(String));
});

test('what could not be read is not saved', async () => {
  const { sent, save } = await edit({ cart: 500 });
  expect(screen.getByText('Could not load items')).toBeVisible();
  await save();
  expect(sent).toEqual([]);
  await edit({ estimate: 500 });
  expect(screen.getByText('Failed to load the estimate.')).toBeVisible();
  expect(screen.queryByText('Update estimate')).toBeNull();
});

test('an estimate with a hidden price is not saved, which would set that price to 0', async () => {
  // The payload would turn a null price into 0, so `whatIsMissing` has to stop the save before any
  // request.
  const { sent, save } = await edit({ price: null });
  fireEvent.changeText(screen.getByLabelText('Description'), 'For the corner');
  await save();
  expect(sent).toEqual([]);
  expect(showAlert).toHaveBeenLastCalledWith(
    'Price not known',
    expect.stringMatching(/^The price of “Booth” is hidden or missing/),
  );
});
