/*
 * Checks the feed's requests against a spied `api`, with no network: `fetchFeed` with gaps and
 * numbers sent as text, `toggleLike` with either name for the state, and `createPost` with its
 * file part and caption.
 */
import { api } from '@/core/api/client';
import { appendFile } from '@/core/device/file-part';

import { createPost, fetchFeed, toggleLike } from './api';

jest.mock('@/core/device/file-part');

test.each([
  [0, { data: null }, { items: [], page: 2, lastPage: 1, total: 0 }],
  [
    7,
    { data: [null, { id: 1 }], meta: { current_page: '2', last_page: '3', total: '31' } },
    { items: [{ id: 1, author: { name: '' } }], page: 2, lastPage: 3, total: 31 },
  ],
])('page 2 for person %i', async (person, data, page) => {
  const get = jest.spyOn(api, 'get').mockResolvedValue({ data });
  expect(await fetchFeed(2, person)).toMatchObject(page);
  // Person 0 is falsy, so `person_id` is left out of the request altogether.
  const params = { page: 2, per_page: 15, ...(person && { person_id: person }) };
  expect(get).toHaveBeenCalledWith('/admin/feed', { params });
});

// The count arrives as the text "4" or not at all, and reads as 4 or 0.
test.each([
  [{ data: { liked: false, likes_count: '4' } }, { liked: false, likes_count: 4 }],
  [{ liked_by_me: 1 }, { liked: true, likes_count: 0 }],
])('the answer %j to a like', async (data, answer) => {
  jest.spyOn(api, 'post').mockResolvedValue({ data });
  expect(await toggleLike(3)).toEqual(answer);
});

test.each([
  ['file:///cache/Silla.PNG', '  ', { name: 'Silla.PNG', type: 'image/png' }, null],
  ['file:///cache/silla', ' Lista ', { name: 'silla', type: 'image/jpeg' }, 'Lista'],
])('publishing %s with the caption "%s"', async (uri, caption, part, sent) => {
  const post = jest.spyOn(api, 'post').mockResolvedValue({});
  await createPost(uri, caption);
  const form = post.mock.lastCall![1] as FormData;
  expect(appendFile).toHaveBeenLastCalledWith(form, 'image', { uri, ...part });
  // `appendFile` is mocked, so the form can hold only the caption. A blank one isn't appended, and
  // `get` then gives null.
  expect(form.get('caption')).toBe(sent);
});
