import { expect, test as base, type Browser, type Page } from '@playwright/test';
import { join } from 'node:path';

import { enterBusiness, goTo, newPage, signIn } from './app';
import { filesWithoutVisit } from './route-files';
import { routes, type Visit } from './routes';
import { startStandIn, type StandIn } from '../server/stand-in';

/** A folder that gets a picture of every screen. */
const SHOTS = process.env.SHOTS;

type Answer = { status?: number; contentType?: string; body?: string; json?: unknown };

/** What may come in place of what was asked for. */
const ODD_ANSWERS: Answer[] = [
  { json: { data: [null] } },
  { json: {} },
  { contentType: 'text/html', body: '<!doctype html><title>Wi-Fi</title>' },
  { json: { data: null } },
];
const FAILURE: Answer[] = [{ status: 500, json: { message: 'Server Error' } }];

/** An address always gets the same one, whatever else a screen asks for, and when. */
const answerTo = (url: string, answers: Answer[]) => {
  const letters = Buffer.from(new URL(url).pathname);
  return answers[letters.reduce((sum, letter) => sum + letter, 0) % answers.length]!;
};

const RETRY = /reintentar|retry|try again/i;
/** What stands in place of a screen that could not be drawn. */
const BROKEN = /algo salió mal|something went wrong/i;

/** One running app that goes from screen to screen, and starts anew only for another account. */
class Tour {
  page?: Page;
  errors: string[] = [];
  private troubled = false;
  private at: Pick<Visit, 'as' | 'space'> = {};

  constructor(
    readonly server: StandIn,
    private browser: Browser,
    private options: object,
    /** What it gets to hear as soon as it has started. */
    private answers?: Answer[],
  ) {}

  async visit({ route, as, space }: Visit): Promise<Page> {
    this.troubled = false;
    if (!this.page || this.at.as !== as) this.page = await this.start(as);
    if (space && this.at.space !== space) await enterBusiness(this.page, space);
    // Who is there, and where, is known by then.
    if (this.answers && (this.at.as !== as || this.at.space !== space)) {
      await this.settle(this.page);
    }
    this.at = { as, space };
    this.troubled = !!this.answers;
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

  /**
   * An address from outside builds the app anew. It then has to learn again who is there and, for the
   * business area, that they may enter: else no screen would open, and none would read anything.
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
    // A first text means that the app has started and follows addresses. In a new browser, and beside
    // others, that takes its time.
    const started = { useInnerText: true, timeout: 40_000 };
    await expect(page.locator('body')).toContainText(/\w/, started);
    this.at = {};
    return page;
  }
}

/** All that is written on the screen, also in the pages that stand in it. */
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

  // Where nobody is signed in, nothing is read.
  if (!visit.as) continue;
  test(`holds out on ${visit.route}`, async ({ tours: { odd, failing } }) => {
    /** The screen has all it needs, says that there is nothing, or offers to try again. */
    const holdOut = async (tour: Tour, mayBeEmpty: boolean) => {
      // The answers are the same for everybody, so one who may enter all areas sees them all.
      const page = await tour.visit({ ...visit, as: 'dana@example.com' });
      if (visit.space) await expect(page).toHaveURL(/\/business/);
      // The screen before it may show for a moment.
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
