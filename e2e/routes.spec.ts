import { expect, test as base, type Browser, type Page } from '@playwright/test';
import { join } from 'node:path';

import { enterBusiness, goTo, newPage, signIn } from './app';
import { filesWithoutVisit } from './route-files';
import { routes, type Visit } from './routes';
import { startStandIn, type StandIn } from '../server/stand-in';

/** The folder for a screenshot of every screen. If it isn't set, no screenshots are taken. */
const SHOTS = process.env.SHOTS;

type Answer = { status?: number; contentType?: string; body?: string; json?: unknown };

/**
 * Successful responses that lack the requested data, such as the sign-in page of a public Wi-Fi
 * network.
 */
const ODD_ANSWERS: Answer[] = [
  { json: { data: [null] } },
  { json: {} },
  { contentType: 'text/html', body: '<!doctype html><title>Wi-Fi</title>' },
  { json: { data: null } },
];
const FAILURE: Answer[] = [{ status: 500, json: { message: 'Server Error' } }];

/** Chooses one of the responses by the request's path, so that a path always gets the same one. */
const answerTo = (url: string, answers: Answer[]) => {
  const letters = Buffer.from(new URL(url).pathname);
  return answers[letters.reduce((sum, letter) => sum + letter, 0) % answers.length]!;
};

const RETRY = /reintentar|retry|try again/i;
/** The text that replaces a screen that has crashed. */
const BROKEN = /algo salió mal|something went wrong/i;

/** An app that stays open and visits screen after screen. It only restarts for another account. */
class Tour {
  page?: Page;
  errors: string[] = [];
  private troubled = false;
  private at: Pick<Visit, 'as' | 'space'> = {};

  constructor(
    readonly server: StandIn,
    private browser: Browser,
    private options: object,
    /** Responses that replace the server's, once the app has started. */
    private answers?: Answer[],
  ) {}

  async visit({ route, as, space }: Visit): Promise<Page> {
    this.troubled = false;
    if (!this.page || this.at.as !== as) this.page = await this.start(as);
    if (space && this.at.space !== space) await enterBusiness(this.page, space);
    // Let the app load the user and the workstation before any responses are replaced.
    if (this.answers && (this.at.as !== as || this.at.space !== space)) {
      await this.settle(this.page);
    }
    this.at = { as, space };
    this.troubled = !!this.answers;
    await goTo(this.page, route);
    return this.page;
  }

  /** Waits until the app sends no more requests and all visible pictures have loaded. */
  async settle(page: Page) {
    let seen;
    do {
      seen = this.server.requests.length;
      await page.waitForTimeout(400);
    } while (seen !== this.server.requests.length);
    // Pictures below the visible part of the screen may never be loaded.
    await page.waitForFunction(() =>
      [...document.images].every(
        (image) => image.complete || image.getBoundingClientRect().top > window.innerHeight,
      ),
    );
  }

  async end() {
    await this.page?.context().close();
  }

  /**
   * Whether a request must reach the server even while responses are being replaced. Opening a URL
   * remounts the app, which then has to load the user again and, for the business area, the
   * workstations that they may enter. Without these, no screen would open.
   */
  private isNeeded(url: string) {
    return /\/user-profile/.test(url) || (!!this.at.space && /\/header-data/.test(url));
  }

  private async start(as?: string) {
    await this.end();
    const context = await this.browser.newContext({ ...this.options, baseURL: this.server.url });
    const page = await newPage(context);
    page.on('pageerror', (error) => this.errors.push(String(error)));
    if (this.answers) {
      await page.route('**/api/**', (request) =>
        this.troubled && !this.isNeeded(request.request().url())
          ? request.fulfill(answerTo(request.request().url(), this.answers!))
          : request.fallback(),
      );
    }
    if (as) await signIn(page, this.server, as);
    await page.goto(as ? '/cuenta/tema' : '/login');
    // The app has started as soon as it shows any text. That can take long in a new browser, while
    // other tests are running.
    const started = { useInnerText: true, timeout: 40_000 };
    await expect(page.locator('body')).toContainText(/\w/, started);
    this.at = {};
    return page;
  }
}

/** All text on the screen, including that of embedded pages. */
async function shownText(page: Page) {
  const texts = page.frames().map((frame) => frame.evaluate(() => document.body.innerText));
  return (await Promise.all(texts.map((text) => text.catch(() => '')))).join('\n');
}

type Tours = Record<'sound' | 'odd' | 'failing', Tour>;

const test = base.extend<object, { tours: Tours }>({
  tours: [
    async ({ browser }, use, { project }) => {
      const server = await startStandIn();
      const tourWith = (answers?: Answer[]) => new Tour(server, browser, project.use, answers);
      const tours = { sound: tourWith(), odd: tourWith(ODD_ANSWERS), failing: tourWith(FAILURE) };
      await use(tours);
      await Promise.all(Object.values(tours).map((tour) => tour.end()));
      await server.close();
    },
    { scope: 'worker' },
  ],
});

test('every screen has its line in the table', () => {
  expect(filesWithoutVisit(routes.map(({ route }) => route))).toEqual([]);
});

for (const visit of routes) {
  test(`opens ${visit.route}`, async ({ tours: { sound: tour } }) => {
    const unknown = tour.server.unknown.length;
    const page = await tour.visit(visit);
    await expect.poll(() => shownText(page)).toMatch(visit.shows);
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

  // Without a user, a screen loads no data, so there are no responses to replace.
  if (!visit.as) continue;
  test(`holds out on ${visit.route}`, async ({ tours: { odd, failing } }) => {
    /**
     * Checks that the screen shows its data, a retry button or, if `mayBeEmpty`, an empty state.
     */
    const holdOut = async (tour: Tour, mayBeEmpty: boolean) => {
      // Sign in as Dana, who may enter all areas. The replaced responses are the same for every
      // user.
      const page = await tour.visit({ ...visit, as: 'dana@example.com' });
      if (visit.space) await expect(page).toHaveURL(/\/business/);
      // The previous screen may still be visible for a moment.
      await page.waitForTimeout(300);
      await expect(page.getByRole('progressbar').filter({ visible: true })).toHaveCount(0);
      const body = page.locator('body');
      const empty = page.getByTestId('empty').filter({ visible: true });
      await expect
        .poll(async () => {
          const text = await body.innerText();
          return (
            visit.shows.test(text) ||
            RETRY.test(text) ||
            (mayBeEmpty && (visit.begins?.test(text) || (await empty.count()) > 0))
          );
        })
        .toBe(true);
      await expect(body).not.toContainText(BROKEN, { useInnerText: true });
      expect(tour.errors, 'errors on the page').toEqual([]);
    };
    await Promise.all([holdOut(odd, true), holdOut(failing, false)]);
  });
}
