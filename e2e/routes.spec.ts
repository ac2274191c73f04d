import { expect, test as base, type Browser, type Page } from '@playwright/test';
import { join } from 'node:path';

import { enterBusiness, goTo, hideSplash, signIn } from './app';
import { filesWithoutVisit } from './route-files';
import { routes, type Visit } from './routes';
import { startStandIn, type StandIn } from '../server/stand-in';

/** A folder that gets a picture of every screen. */
const SHOTS = process.env.SHOTS;

/** One running app that goes from screen to screen, and starts anew only for another account. */
class Tour {
  page?: Page;
  errors: string[] = [];
  private at: Pick<Visit, 'as' | 'space'> = {};

  constructor(
    readonly server: StandIn,
    private browser: Browser,
    private options: object,
  ) {}

  async visit({ route, as, space }: Visit): Promise<Page> {
    if (!this.page || this.at.as !== as) this.page = await this.start(as);
    if (space && this.at.space !== space) await enterBusiness(this.page, space);
    this.at = { as, space };
    await goTo(this.page, route);
    return this.page;
  }

  /** Waits until the app has asked for all it needs and shows its pictures. */
  async settle(page: Page) {
    let seen;
    do {
      seen = this.server.requests.length;
      await page.waitForTimeout(400);
    } while (seen !== this.server.requests.length);
    // A picture below the fold may never be loaded.
    await page.waitForFunction(() =>
      [...document.images].every(
        (image) => image.complete || image.getBoundingClientRect().top > window.innerHeight,
      ),
    );
  }

  async end() {
    await this.page?.context().close();
  }

  private async start(as?: string) {
    await this.end();
    const context = await this.browser.newContext({ ...this.options, baseURL: this.server.url });
    const page = await context.newPage();
    page.on('pageerror', (error) => this.errors.push(String(error)));
    await hideSplash(page);
    if (as) await signIn(page, this.server, as);
    await page.goto(as ? '/cuenta/tema' : '/login');
    // A first text means that the app has started and follows addresses.
    await expect(page.locator('body')).toContainText(/\w/, { useInnerText: true });
    this.at = {};
    return page;
  }
}

const test = base.extend<object, { tour: Tour }>({
  tour: [
    async ({ browser }, use, { project }) => {
      const server = await startStandIn();
      const tour = new Tour(server, browser, project.use);
      await use(tour);
      await tour.end();
      await server.close();
    },
    { scope: 'worker' },
  ],
});

test('every screen has its line in the table', () => {
  expect(filesWithoutVisit(routes.map(({ route }) => route))).toEqual([]);
});

for (const visit of routes) {
  test(`opens ${visit.route}`, async ({ tour }) => {
    const unknown = tour.server.unknown.length;
    const page = await tour.visit(visit);
    await expect(page.locator('body')).toContainText(visit.shows, { useInnerText: true });
    if (SHOTS) {
      await tour.settle(page);
      const name = visit.route.slice(1).replace(/\W+/g, '-') || 'index';
      await page.screenshot({ path: join(SHOTS, `${name}.png`) });
    }
    expect(tour.errors, 'errors on the page').toEqual([]);
    expect(tour.server.unknown.slice(unknown), 'requests that the server does not know').toEqual(
      [],
    );
  });
}
