import { renderHook, act } from '@testing-library/react-native';

import { api } from '@/core/api/client';
import { contactDisplayName, contactEmail, contactState } from '@/corvane/money/contact-texts';

import { locationToBillAddr } from './bill-address';
import { linesIn } from './cart';
import { subtotalOf, type EstimateItem } from './item';
import { categoryLabel } from './product-categories';
import { EMPTY_TAX_PREVIEW, taxRequest } from './sales-tax';
import { useSalesTaxPreview } from './use-sales-tax-preview';

const booth: EstimateItem = {
  id: 1,
  product: { name: 'Booth', category: 'corvane_custom' },
  price: '19.5',
  quantity: 2,
};

afterEach(() => jest.restoreAllMocks());

test('what a contact and a category are called', () => {
  expect(['discount', '', null, 'else'].map(categoryLabel)).toEqual([
    'Discount',
    null,
    null,
    'else',
  ]);
  expect([{ name: 'Ana', lastname: null }, {}, null].map(contactDisplayName)).toEqual([
    'Ana',
    '',
    '',
  ]);
  const user = { email: 'a@x.com' };
  expect([{ email: null, user }, { email: '', user }, null].map(contactEmail)).toEqual([
    'a@x.com',
    '',
    null,
  ]);
  expect(
    [
      { state: 'Texas' },
      { state: null, address: { state: 'nv' } },
      { state: 7 },
      { state: 'T' },
    ].map(contactState),
  ).toEqual(['TE', 'NV', '', '']);
});

test.each([
  [
    { street: ' ', address: '12 Oak St', town: 'Mesa', state: 'az', postcode: 85201 },
    { line1: '12 Oak St', city: 'Mesa', state: 'AZ', zip: '85201' },
  ],
  [
    { state: 'Texas', zipcode: '75001' },
    { line1: '', city: '', state: 'TE', zip: '75001' },
  ],
  [{ state: 'T' }, { line1: '', city: '', state: 'T', zip: '' }],
])('the billing address of %j', (location, address) => {
  expect(locationToBillAddr(location)).toEqual(address);
});

test('lines are read from either envelope, and added in cents', () => {
  expect(
    [[booth], { data: [booth] }, { data: { items: [booth] } }, { data: 7 }].map(
      (body) => linesIn(body).length,
    ),
  ).toEqual([1, 1, 1, 0]);
  const lines = [0.1, 0.2, '1.005', 'x', -0.3].map((price, id) => ({ id, price, quantity: 1 }));
  expect(subtotalOf(lines)).toBe(1.01);
  expect(subtotalOf([booth])).toBe(39);
});

const question = { items: [booth], state: '', taxExempt: true, workstationId: '4', billAddr: null };
const mesa = { line1: '', city: 'Mesa', state: 'az', zip: '' };

test.each([
  [{ state: ' nv ' }, { state: 'NV', bill_addr: null, workstation_id: 4 }],
  [
    { billAddr: mesa },
    {
      state: 'AZ',
      bill_addr: { line1: null, city: 'Mesa', state: 'AZ', zip: null, country: 'US' },
    },
  ],
  [{ billAddr: { ...mesa, state: 'Ariz' } }, { state: null, bill_addr: { state: null } }],
  [
    { workstationId: 'x', items: [{ ...booth, quantity: '0' }] },
    { workstation_id: null, items: [{ quantity: 1, price: 19.5 }] },
  ],
])('the sales tax is asked for with %j', (fields, request) => {
  expect(taxRequest({ ...question, ...fields })).toMatchObject(request);
});

test('the newest lines decide, and an emptied cart has no tax', async () => {
  jest.useFakeTimers();
  const answers: ((tax: number) => void)[] = [];
  const post = jest
    .spyOn(api, 'post')
    .mockImplementation(
      () =>
        new Promise((resolve) =>
          answers.push((tax) => resolve({ data: { data: { ...EMPTY_TAX_PREVIEW, tax } } })),
        ),
    );
  const { result, rerender } = renderHook((props: typeof question) => useSalesTaxPreview(props), {
    initialProps: question,
  });
  const change = async (items: EstimateItem[], wait: number) => {
    rerender({ ...question, items });
    await act(() => jest.advanceTimersByTimeAsync(wait));
  };
  await change([{ ...booth, price: 2 }], 399);
  expect(post).not.toHaveBeenCalled();
  await change([{ ...booth, price: 3 }], 400);
  await change([{ ...booth, price: 4 }], 400);
  await act(async () => answers[0]!(1));
  expect(result.current).toMatchObject({ loading: true, preview: { tax: 0 } });
  await act(async () => answers[1]!(2));
  expect(result.current).toMatchObject({ loading: false, preview: { tax: 2 } });
  await change([{ ...booth, price: 5 }], 400);
  await change([], 400);
  await act(async () => answers[2]!(3));
  expect(result.current).toMatchObject({ loading: false, preview: { tax: 0 } });
  expect(post).toHaveBeenCalledTimes(3);
  jest.useRealTimers();
});
