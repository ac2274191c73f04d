/*
 * Renders the feed with 1000 posts and counts card renders through the mocked photo, first after a
 * refetch with equal data and then after a change to one post.
 */
import { act } from '@testing-library/react-native';

import { queryClient } from '@/core/query/query-client';
import { pass, renderScreen } from '@/core/shell/testing';

import { changePost } from './api';
import { Feed } from './feed-screen';

// Counts the renders of each post card: a card's photo renders whenever the card does.
const mockDrawn = jest.fn();
// Jest moves this call above the imports, and lets it use `mockDrawn` only because of the `mock`
// prefix.
jest.mock('./post-photo', () => ({
  PostPhoto: ({ address }: { address: string }) => mockDrawn(address) ?? null,
}));

const posts = () =>
  Array.from({ length: 1000 }, (_, i) => ({
    id: i + 1,
    image_url: `photo-${i + 1}`,
    caption: 'Silla',
    created_at: '2026-01-01T12:00:00Z',
    likes_count: 2,
    liked_by_me: false,
    comments_count: 0,
    author: { person_id: 0, name: null },
  }));

test('only posts that changed are drawn anew', async () => {
  // Each request gets new but equal objects, so cards stay undrawn only if the cached ones are
  // kept.
  const feed = () => ({ data: posts() });
  const { asked } = await renderScreen(<Feed />, { answers: { '/admin/feed': feed } });
  await pass(200);
  expect(mockDrawn.mock.calls.length).toBeGreaterThan(2);

  mockDrawn.mockClear();
  act(() => void queryClient.invalidateQueries({ queryKey: ['feed'] }));
  await pass(200);
  expect(asked.filter((path) => path === 'get /admin/feed')).toHaveLength(2);
  expect(mockDrawn).not.toHaveBeenCalled();

  act(() => changePost(2, { comments_count: 1 }));
  await pass(200);
  expect(mockDrawn.mock.calls).toEqual([['photo-2']]);
});
