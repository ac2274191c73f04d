/*
 * Checks how routes get the "/business" prefix, at run time and in their types, and which texts
 * are accepted as routes.
 */
import { businessRoute, routeFromText, type Href } from './business-route';

// "/(tabs)/" shrinks to "/", which becomes "/business" without a trailing slash.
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
  expect(businessRoute(target as Href)).toBe(route);
});

test('a route object keeps its parameters', () => {
  const params = { from: 'menu' };
  expect(businessRoute({ pathname: '/orders', params })).toEqual({
    pathname: '/business/orders',
    params,
  });
});

test('a mistyped route does not compile', () => {
  // @ts-expect-error -- this route has a typo
  businessRoute('/ordres');
  // @ts-expect-error -- this screen isn't in the business area
  businessRoute('/publicar');
});

// "//example.com" starts with a slash but names another host.
test.each([
  ['/orders/12', '/orders/12'],
  ['https://example.com', null],
  ['//example.com', null],
])('the text %s gives the route %s', (text, route) => {
  expect(routeFromText(text)).toBe(route);
});
