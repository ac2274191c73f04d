import { api } from '@/core/api/client';
import { createOnce } from '@/corvane/kit/data/create-once';

import type { EstimateItem, ItemForm } from './item';
import { extractTempItems } from './temp-items';

/** Puts a line into the cart, or corrects one that is there. */
export async function saveItem({ id, name, category, ...details }: ItemForm): Promise<void> {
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
    inWords: ({ product: found, quantity, price }) => [found?.name, `${quantity} × $${price}`],
  });
}
