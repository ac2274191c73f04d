/*
 * Registers two modules with one GET path each through `mount`, and checks when the first path
 * leaves nothing for the second.
 */
import { Hono } from 'hono';

import { mount } from './mount';
import type { Env } from './types';

const mounting = (first: string, second: string) => () => {
  const answering = (path: string) => ({
    paths: (api: Hono<Env>) => void api.get(path, (c) => c.json({})),
  });
  const modules = { orders: answering(first), finances: answering(second) };
  mount(new Hono(), Object.entries(modules), []);
};

test.each([
  ['/orders', '/orders'],
  ['/orders/:id', '/orders/:slug'],
  ['/orders/:id', '/orders/summary'],
  ['/orders/:id{\\d+}', '/orders/:number{\\d+}'],
  ['/orders/:part{notes|files}', '/orders/files'],
])('%s leaves nothing for %s', (first, second) => {
  // The message names the later module first, so the order in the pattern matters.
  expect(mounting(first, second)).toThrow(/"finances".*"orders"/);
});

// `summary` fails `\d+`, and `/orders/:id/notes` has one segment more than `/orders/:id`, so
// neither is covered.
test.each([
  ['/orders/summary', '/orders/:id'],
  ['/orders/:id{\\d+}', '/orders/summary'],
  ['/orders/:id', '/orders/:id/notes'],
])('%s and %s stand side by side', (first, second) => {
  expect(mounting(first, second)).not.toThrow();
});
