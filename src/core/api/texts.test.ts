/*
 * Passes a canned response through the HTTP client and checks which numbers come back as strings.
 */
import { api } from './client';
import { answerWith } from './testing';

test('what people write arrives as text, however deep it stands, and figures stay figures', async () => {
  answerWith(() => ({
    data: [
      { id: 3, name: 1870, total: 12, location: { zipcode: 60601, latitude: 41.8 }, notes: null },
      {
        invoice_number: 1042,
        client: { telefono: 5512345678 },
        tags: [7, 'new'],
        reviews_count: 4,
      },
    ],
  }));
  // `tags` keeps 7 because an array entry's field name is its index, and `reviews_count` stays
  // because only a name's last word counts.
  expect((await api.get('admin/companies')).data.data).toEqual([
    { id: 3, name: '1870', total: 12, location: { zipcode: '60601', latitude: 41.8 }, notes: null },
    {
      invoice_number: '1042',
      client: { telefono: '5512345678' },
      tags: [7, 'new'],
      reviews_count: 4,
    },
  ]);
});
