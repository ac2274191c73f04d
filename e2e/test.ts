import { expect, test as base, type Page } from '@playwright/test';

import { PASSWORD } from '../server/modules/accounts';
import { startStandIn, type StandIn } from '../server/stand-in';

type Tools = {
  /** A server with fresh data for this test alone. */
  server: StandIn;
  /** Opens the app signed in as one of the server's accounts, on the given route. */
  openAs: (email: string, route?: string) => Promise<Page>;
};

/**
 * A test with its own server. It fails on any error of the page and on any request that the
 * server doesn't know.
 */
export const test = base.extend<Tools>({
  server: async ({}, use) => {
    const server = await startStandIn();
    await use(server);
    await server.close();
    expect(server.unknown, 'requests that the server does not know').toEqual([]);
  },
  baseURL: async ({ server }, use) => use(server.url),
  page: async ({ page }, use) => {
    const errors: string[] = [];
    page.on('pageerror', (error) => errors.push(String(error)));
    await use(page);
    expect(errors, 'errors on the page').toEqual([]);
  },
  openAs: async ({ page, server }, use) => {
    await use(async (email, route = '/') => {
      const answer = await fetch(`${server.url}/api/v1/login`, {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify({ email, password: PASSWORD }),
      });
      const { access_token } = await answer.json();
      const key = `access_token_${server.url.replace(/[^A-Za-z0-9._-]/g, '_')}`;
      await page.addInitScript(
        ([name, token]) => {
          if (!sessionStorage.getItem('signed-in')) localStorage.setItem(name!, token!);
          sessionStorage.setItem('signed-in', 'once');
        },
        [key, access_token],
      );
      await page.goto(route);
      return page;
    });
  },
});

export { expect };
