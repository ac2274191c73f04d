import { fireEvent, screen } from '@testing-library/react-native';

import { showAlert } from '@/core/device/dialogs';
import { pass, renderScreen } from '@/core/shell/testing';

import { EstimateBuilderScreen } from './estimate-builder-screen';

jest.mock('@/core/device/dialogs', () => ({ showAlert: jest.fn() }));
jest.mock('@/core/navigation/route-params', () => ({
  useRouteTexts: () => ({ id: '12' }),
  useRouteId: (name = 'id') => (name === 'id' ? 12 : undefined),
}));

const estimate = {
  id: 12,
  company: { id: 2, name: 'Orbit' },
  client: { id: 7, name: 'Ana', user: { email: 'ana@x.com' } },
  tax_exempt: false,
};
const line = (name: string, product_id: number) => ({
  id: product_id,
  product_id,
  product: { name },
  price: '20.5',
  quantity: 2,
});

/** An estimate is edited whose lines are booths, while a table is left in the cart. */
async function edit(faults: { estimate?: number; cart?: (reading: number) => boolean } = {}) {
  const sent: any[] = [];
  let [loaded, readings] = [false, 0];
  await renderScreen(<EstimateBuilderScreen />, {
    answers: {
      'admin/estimates/12': ({ method, data }) => {
        if (method === 'get') return faults.estimate ?? { data: { estimate } };
        sent.push(JSON.parse(data));
        return 500;
      },
      'admin/estimates/12/load-to-temp': () => {
        loaded = true;
        return {};
      },
      'admin/get-temp-order-items': () => {
        if (faults.cart?.(++readings)) return 500;
        return { data: [loaded ? line('Booth', 3) : line('Table', 4)] };
      },
      'admin/company-locations': { data: [] },
      'admin/sales-tax/preview': 500,
    },
  });
  return {
    sent,
    save: async () => {
      fireEvent.press(screen.getByText('Update estimate'));
      await pass(50);
    },
  };
}

beforeEach(() => jest.mocked(showAlert).mockClear());

test('an edited estimate is saved with its own lines, also when they had to be read again', async () => {
  const { sent, save } = await edit({ cart: (reading) => reading === 2 });
  await save();
  expect(sent).toEqual([
    expect.objectContaining({
      person_client_id: 7,
      company_id: 2,
      tax_exempt: false,
      cc_email: { client: ['ana@x.com'], admins: [] },
      items: [expect.objectContaining({ product_id: 3, quantity: '2', price: 20.5, width: null })],
    }),
  ]);
});

test.each([
  [{ cart: (reading: number) => reading > 1 }, 'Could not save', 'Could not load items'],
  [{ estimate: 500 }, 'Could not load estimate', 'Failed to load the estimate.'],
])('what could not be read is not saved: %j', async (faults, ...message) => {
  const { sent, save } = await edit(faults);
  await save();
  expect(showAlert).toHaveBeenLastCalledWith(...message);
  expect(sent).toEqual([]);
});
