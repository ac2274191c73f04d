/*
 * Checks which paths `businessRoute` puts below "/business". The "/(tabs)" group is dropped on the
 * way, while "/login", relative paths and paths that already begin with "/business" come back
 * unchanged.
 */
import { businessRoute } from './business-route';

test.each([
  ['/', '/business'],
  ['/(tabs)', '/business'],
  ['/(tabs)/', '/business'],
  ['/(tabs)/messages', '/business/messages'],
  ['/orders/12', '/business/orders/12'],
  ['/orders?tab=2', '/business/orders?tab=2'],
  ['/business/orders', '/business/orders'],
  ['/businesses', '/businesses'],
  ['/login', '/login'],
  ['orders/12', 'orders/12'],
  ['../files', '../files'],
])('%s opens %s', (target, route) => {
  expect(businessRoute(target)).toBe(route);
});

// Only `pathname` is rewritten; the placeholder in it stays for the router to fill from `params`.
test('a route object keeps its parameters', () => {
  const params = { metric: 'sales' };
  expect(businessRoute({ pathname: '/dashboard/metric/[metric]', params })).toEqual({
    pathname: '/business/dashboard/metric/[metric]',
    params,
  });
});
