/*
 * Checks which screen a route text leads to, given the screens that exist.
 */
import { nearestRoute } from './nearest-route';

const screens = ['index', 'messages', 'orders', 'estimates/index', 'estimates/[id]', 'dashboard'];

// "/orders/7" has no screen of its own, so its last segment is dropped.
test.each([
  ['/estimates/7?tab=2', '/estimates/7?tab=2'],
  ['/orders/7', '/orders'],
  ['/(tabs)/messages', '/(tabs)/messages'],
  ['/dashboard', '/dashboard'],
  ['/roles/3', null],
  ['/calls', null],
])('%s opens %s', (text, route) => expect(nearestRoute(text, screens)).toBe(route));
