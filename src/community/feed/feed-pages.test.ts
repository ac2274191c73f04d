/*
 * Post 3 stands for one pushed onto the next page by a new post between two requests.
 */
import type { Publicacion } from './api';
import { uniqueFeedItems } from './feed-pages';

const posts = (...ids: number[]) => ids.map((id) => ({ id }) as Publicacion);

test('a post on two pages is listed once, where it first came', () => {
  const pages = [{ items: posts(5, 4, 3) }, { items: posts(3, 2) }];
  expect(uniqueFeedItems(pages)).toEqual(posts(5, 4, 3, 2));
});
