import { QueryClient } from '@tanstack/react-query';

import { refreshPosts } from '@/community/refresh';

import type { Publicacion } from './api';
import { replacePost, uniqueFeedItems } from './feed-pages';

const posts = (...ids: number[]) => ids.map((id) => ({ id }) as Publicacion);

test('a post on two pages is listed once, where it first came', () => {
  const pages = [{ items: posts(5, 4, 3) }, { items: posts(3, 2) }];
  expect(uniqueFeedItems(pages)).toEqual(posts(5, 4, 3, 2));
});

test('a post stays replaced when a page that was under way arrives', async () => {
  const cache = new QueryClient();
  let arrive: (pages: object) => void;
  const held = { pages: [{ items: posts(2, 1), total: 2 }], pageParams: [1] };
  cache.setQueryData(['feed'], held);
  const request = cache.fetchQuery({
    queryKey: ['feed'],
    queryFn: () => new Promise<object>((resolve) => (arrive = resolve)),
  });

  const replaced = replacePost(cache, 2, () => []);
  const without = { pages: [{ items: posts(1), total: 2 }], pageParams: [1] };
  expect(cache.getQueryData(['feed'])).toEqual(without);
  arrive!(held);
  await Promise.all([request, replaced]);
  expect(cache.getQueryData(['feed'])).toEqual(without);
  cache.clear();
});

test('new posts leave what is known of their authors alone', async () => {
  const cache = new QueryClient();
  const keys = [['feed'], ['feed', 'portafolio', 7], ['feed', 'author-location', 7, 'Ana']];
  for (const key of keys) cache.setQueryData(key, {});
  await refreshPosts(cache);
  expect(keys.map((key) => cache.getQueryState(key)!.isInvalidated)).toEqual([true, true, false]);
  cache.clear();
});
