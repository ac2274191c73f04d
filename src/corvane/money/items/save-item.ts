import { api } from '@/core/api/client';
import { createOnce } from '@/corvane/kit/data/create-once';

import type { EstimateItem, ItemForm } from './item';
import { extractTempItems } from './temp-items';

/**
 * Puts a line into the cart, or corrects one that is there. `shown` are the lines that the person sees:
 * none of them is taken for a new one, which may well say the same.
 */
export async function saveItem(form: ItemForm, shown: EstimateItem[] = []): Promise<void> {
  const { id, name, category, ...details } = form;
  const line = {
    name: name.trim(),
    category,
    ...details,
    price: details.price || '0',
    quantity: details.quantity || '1',
  };
  if (id) {
    await api.post('admin/edit-temp-order-item', { id, ...line });
    return;
  }
  const { name: product, category: kind, ...rest } = line;
  await createOnce<EstimateItem>({
    kind: 'cart line',
    // The cart gives name and category back within the product.
    sent: { ...rest, product: { name: product, category: kind } },
    make: async () => (await api.post('admin/save-add-temp-order-item', line)).data?.data ?? {},
    list: async () => extractTempItems((await api.get('admin/get-temp-order-items')).data),
    newest: Math.max(0, ...shown.map((one) => Number(one.id))),
    correct: (found) => saveItem({ ...form, id: String(found.id) }),
    inWords: ({ product: found, quantity, price }) => [found?.name, `${quantity} × $${price}`],
  });
}
