/*
 * Opens each listed route, through a workstation if it has a `space`, and waits for its expected
 * text.
 */
import { waitFor } from '@testing-library/react-native';

import { openApp, openBusiness, shownText } from './open-app';
import { routes } from '../e2e/routes';

test.each(routes)('opens $route', async ({ route, as, space, shows }) => {
  if (as && space) await openBusiness(as, route, space);
  else await openApp(as, route);
  await waitFor(() => expect(shownText()).toMatch(new RegExp(shows, 'm')));
});
