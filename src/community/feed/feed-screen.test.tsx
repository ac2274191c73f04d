import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, render } from '@testing-library/react-native';

import { fetchFeed } from './api';
import { replacePost } from './feed-pages';
import { Feed } from './feed-screen';

const mockDrawn = jest.fn();

jest.mock('expo-router', () => ({
  useRouter: jest.fn(),
  useFocusEffect: jest.fn(),
  useIsFocused: () => true,
}));
jest.mock('@/core/device/secure-store');
jest.mock('@/core/session/auth-provider', () => ({ useAuth: () => ({ user: null }) }));
jest.mock('@/core/preferences/use-preferences', () => ({
  usePreferencias: () => ({ t: (es: string) => es, preferencias: {} }),
}));
jest.mock('@/core/spaces/space-switcher', () => ({ SelectorWorkstation: () => null }));
jest.mock('./community-actions', () => ({ CommunityBar: () => null }));
jest.mock('./api', () => ({ fetchFeed: jest.fn() }));
// Each drawing of a card draws its photo.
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

const settle = () => act(() => jest.advanceTimersByTimeAsync(200));

test('only posts that changed are drawn anew', async () => {
  jest.useFakeTimers();
  jest
    .mocked(fetchFeed)
    .mockImplementation(async () => ({ items: posts(), page: 1, lastPage: 1, total: 1000 }));
  const cache = new QueryClient();
  render(
    <QueryClientProvider client={cache}>
      <Feed />
    </QueryClientProvider>,
  );
  await settle();
  expect(mockDrawn.mock.calls.length).toBeGreaterThan(2);

  mockDrawn.mockClear();
  void cache.invalidateQueries({ queryKey: ['feed'] });
  await settle();
  expect(fetchFeed).toHaveBeenCalledTimes(2);
  expect(mockDrawn).not.toHaveBeenCalled();

  void replacePost(cache, 2, (post) => [{ ...post, comments_count: 1 }]);
  await settle();
  expect(mockDrawn.mock.calls).toEqual([['photo-2']]);
  cache.clear();
});
