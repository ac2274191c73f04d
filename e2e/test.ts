import {
  expect,
  test as base,
  type BrowserContext,
  type CDPSession,
  type Page,
} from '@playwright/test';

import { arriveAt, businessOpened, leaveApp, newPage, signIn } from './app';
import { startStandIn, type StandIn } from '../server/stand-in';

type Tools = {
  /** The stand-in server, with fresh data for each test. */
  server: StandIn;
  /** Opens the app signed in as one of the server's accounts, on the given route. */
  openAs: (email: string, route?: string) => Promise<Page>;
  /**
   * Like `openAs`, but for a screen of the business area. It enters that area through a workstation
   * (`space`).
   */
  openBusiness: (email: string, route: string, space?: number) => Promise<Page>;
  /**
   * Gives a test a browser context of its own. Set it if the test changes the browser, for example
   * with an init script.
   */
  ownBrowser: boolean;
};

/**
 * The objects that all tests of a worker share. The app starts faster in a page that has run it
 * before.
 */
type Kept = { server: StandIn; context: BrowserContext; page: Page; devtools: CDPSession };

/**
 * A test with a fresh app and fresh data. It fails on any error of the page and on any request that
 * the server doesn't know.
 */
export const test = base.extend<Tools, { kept: Kept }>({
  ownBrowser: [false, { option: true }],
  kept: [
    async ({ browser }, use, { project }) => {
      const server = await startStandIn();
      const context = await browser.newContext({ ...project.use, baseURL: server.url });
      const page = await newPage(context);
      await use({ server, context, page, devtools: await context.newCDPSession(page) });
      await context.close();
      await server.close();
    },
    { scope: 'worker' },
  ],
  server: async ({ kept: { server } }, use) => {
    server.reset();
    await use(server);
    expect(server.unknown, 'requests that the server does not know').toEqual([]);
  },
  baseURL: async ({ server }, use) => use(server.url),
  context: async ({ kept, ownBrowser, browser, baseURL }, use, { project }) => {
    if (ownBrowser) {
      const context = await browser.newContext({ ...project.use, baseURL });
      await use(context);
      return context.close();
    }
    const { context } = kept;
    await use(context);
    await context.unrouteAll({ behavior: 'ignoreErrors' });
    await context.clearPermissions();
    await context.setGeolocation(null);
    await context.clearCookies();
  },
  page: async ({ kept, ownBrowser, context, server }, use) => {
    const page = ownBrowser ? await newPage(context) : kept.page;
    const errors: string[] = [];
    const note = (error: Error) => errors.push(String(error));
    page.on('pageerror', note);
    await use(page);
    await page.unrouteAll({ behavior: 'ignoreErrors' });
    // Close the app, so that its running requests and timers can't affect the next test.
    await leaveApp(page, server);
    page.off('pageerror', note);
    await page.evaluate(() => [localStorage, sessionStorage].forEach((storage) => storage.clear()));
    await kept.devtools.send('Page.resetNavigationHistory');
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
      await businessOpened(page);
      await arriveAt(page, route);
      return page;
    });
  },
});

export { expect };
