import { expect, test as base, type Page } from '@playwright/test';

import { goTo, hideSplash, signIn } from './app';
import { startStandIn, type StandIn } from '../server/stand-in';

type Tools = {
  /** A server with fresh data for this test alone. */
  server: StandIn;
  /** Opens the app signed in as one of the server's accounts, on the given route. */
  openAs: (email: string, route?: string) => Promise<Page>;
  /** The same for a screen of the business area, which only opens from one of the firm's spaces. */
  openBusiness: (email: string, route: string, space?: number) => Promise<Page>;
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
    await hideSplash(page);
    await use(page);
    expect(errors, 'errors on the page').toEqual([]);
  },
  openAs: async ({ page, server }, use) => {
    await use(async (email, route = '/') => {
      await signIn(page, server, email);
      await page.goto(route);
      return page;
    });
  },
  openBusiness: async ({ openAs }, use) => {
    await use(async (email, route, space = 4) => {
      const page = await openAs(email, `/negocio/${space}`);
      await page.waitForURL(/\/business/);
      await goTo(page, route);
      return page;
    });
  },
});

export { expect };
