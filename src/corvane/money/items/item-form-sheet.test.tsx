import { fireEvent, screen } from '@testing-library/react-native';

import { pass, renderScreen } from '@/core/shell/testing';

import { openCart } from './cart';
import { EMPTY_ITEM_FORM, lineOf } from './item';
import { ItemFormSheet } from './item-form-sheet';

const keep = (sent: unknown[]) => (request: { data?: string }) => {
  sent.push(JSON.parse(request.data!));
  return {};
};

test('lines are added one after the other, the next one of the same kind', async () => {
  const [onClose, sent] = [jest.fn(), [] as unknown[]];
  await renderScreen(<ItemFormSheet visible cart={openCart()} onClose={onClose} />, {
    answers: {
      'admin/save-add-temp-order-item': keep(sent),
      'admin/get-temp-order-items': { data: [] },
    },
  });
  const press = async (text: string) => {
    fireEvent.press(screen.getByText(text));
    await pass(500);
  };
  await press('Save');
  expect(screen.getByRole('alert')).toHaveTextContent('Name is required.');
  fireEvent.changeText(screen.getByLabelText('Name'), ' Delivery to Mesa ');
  await press('Save');
  expect(screen.getByRole('alert')).toHaveTextContent('Select a category.');
  await press('Select a category…');
  await press('Delivery');
  fireEvent.changeText(screen.getByLabelText('Price'), '-12,50');
  await press('Save & add');

  expect(sent).toEqual([
    {
      ...{ name: 'Delivery to Mesa', category: 'delivery', price: '-12.50', quantity: '1' },
      ...{ material: '', custom_text: '', length: '', width: '', height: '' },
    },
  ]);
  expect(onClose).not.toHaveBeenCalled();
  expect(screen.getByLabelText('Name').props.value).toBe('');
  expect(screen.getByText('Delivery')).toBeTruthy();
});

test('a line of the cart is corrected in its place, as it is by now', async () => {
  const [onClose, sent] = [jest.fn(), [] as unknown[]];
  const line = { ...EMPTY_ITEM_FORM, id: '31', name: 'Booth', category: 'old kind', price: '90' };
  await renderScreen(<ItemFormSheet visible initial={line} cart={openCart()} onClose={onClose} />, {
    answers: {
      'admin/edit-temp-order-item': keep(sent),
      'admin/get-temp-order-items': { data: [{ ...lineOf(line), id: 31, price: 95 }] },
    },
  });
  expect(screen.getByText('old kind')).toBeTruthy();
  expect(screen.queryByText('Save & add')).toBeNull();
  fireEvent.changeText(screen.getByLabelText('Qty'), '');
  fireEvent.press(screen.getByText('Save'));
  await pass(2500);
  expect(sent).toEqual([{ ...line, price: '95', quantity: '1' }]);
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('a line whose price is hidden is saved only with a typed one', async () => {
  const sent: unknown[] = [];
  const line = { ...EMPTY_ITEM_FORM, id: '31', name: 'Booth', category: 'materials' };
  await renderScreen(
    <ItemFormSheet visible initial={line} cart={openCart()} onClose={jest.fn()} />,
    {
      answers: {
        'admin/edit-temp-order-item': keep(sent),
        'admin/get-temp-order-items': { data: [{ ...lineOf(line), id: 31, price: null }] },
      },
    },
  );
  const save = async () => {
    fireEvent.press(screen.getByText('Save'));
    await pass(2500);
  };
  fireEvent.changeText(screen.getByLabelText('Name'), 'Sofa');
  await save();
  expect(screen.getByRole('alert')).toHaveTextContent(/^The price of “Sofa” is hidden or missing/);
  expect(sent).toEqual([]);
  fireEvent.changeText(screen.getByLabelText('Price'), '0');
  await save();
  expect(sent).toEqual([{ ...line, name: 'Sofa', price: '0' }]);
});
