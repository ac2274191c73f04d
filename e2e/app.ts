import type { Browser, BrowserContext, Page } from '@playwright/test';

import { pageInTestTime } from './time';
import { PASSWORD } from '../server/modules/accounts';
import type { StandIn } from '../server/stand-in';

/** Signs in and stores the session in the browser, where the app finds it on its next start. */
export async function signIn(page: Page, server: StandIn, email: string) {
  const token = await tokenFor(server, email);
  const key = `access_token_${server.url.replace(/[^A-Za-z0-9._-]/g, '_')}`;
  await leaveApp(page, server);
  await page.evaluate(([name, value]) => localStorage.setItem(name!, value!), [key, token]);
}

/** Signs in as one of the server's accounts, without the app. Returns the session token. */
export async function tokenFor({ url }: StandIn, email: string): Promise<string> {
  const answer = await fetch(`${url}/api/v1/login`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ email, password: PASSWORD }),
  });
  return (await answer.json()).access_token;
}

/** Signs in through the app's sign-in screen. */
export async function signInByHand(page: Page, email: string, password = PASSWORD) {
  await page.getByLabel('Email', { exact: true }).fill(email);
  await page.getByLabel('Password', { exact: true }).fill(password);
  await page.keyboard.press('Enter');
  await page.getByRole('tab', { name: /Mensajes|Messages/ }).waitFor();
}

/**
 * Closes the app by opening a blank page of the same origin, which can still access the app's
 * storage.
 */
export async function leaveApp(page: Page, { url }: StandIn) {
  await page.goto(`${url}/nothing.txt`);
}

/** Opens an address in the app that is already running, as a link from outside would. */
export async function goTo(page: Page, route: string) {
  await page.evaluate((address) => {
    window.history.pushState(null, '', address);
    window.dispatchEvent(new PopStateEvent('popstate'));
  }, route);
}

/**
 * Opens a route and waits until its screen has rendered, when the app adds the route to the
 * browser's history. If another route is opened earlier, the app can return to this one.
 */
export async function arriveAt(page: Page, route: string) {
  await goTo(page, route);
  await page.waitForFunction(
    (address) => history.state?.id && location.pathname + location.search === address,
    route,
  );
}

/**
 * Waits for a text that disappears by itself, such as a toast. Call it before the action that shows
 * the text. The page then checks each frame, so the text can't be missed.
 */
export const passingWords = (page: Page, words: string) =>
  page.waitForFunction((text) => document.body.innerText.includes(text), words);

/**
 * Waits until the timers of at most `ms` that the app has started so far have fired. A page fires its
 * timers in order, so this holds on a machine of any speed, unlike a wait in the test's own process.
 */
export const afterAppTimers = (page: Page, ms: number) =>
  page.evaluate((delay) => new Promise((resolve) => setTimeout(resolve, delay)), ms);

/**
 * Waits until the user has had time to read an error message, which is one second. After less than
 * that, leaving the screen shows the error again as an alert.
 */
export const readFailure = (page: Page) => afterAppTimers(page, 1000);

/** Opens the business area in one of the firm's workstations (`space`). */
export async function enterBusiness(page: Page, space: number) {
  await goTo(page, `/negocio/${space}`);
  await businessOpened(page);
}

/**
 * Waits until the business area has opened. Its URL appears before its screen, and a route that is
 * opened in between is lost.
 */
export async function businessOpened(page: Page) {
  await page.waitForURL(/\/business/);
  await page.getByRole('button', { name: 'Settings' }).waitFor();
}

/** Opens a page in which the clock shows the tests' time. */
export async function newPage(context: BrowserContext) {
  await context.addInitScript(pageInTestTime);
  // Hide the app's black splash screen, which would cover the app in screenshots.
  await context.addInitScript(() => {
    const sheet = new CSSStyleSheet();
    sheet.replaceSync('[data-testid="splash"] { display: none !important }');
    // Turn off the animation of bottom sheets. On a busy machine, a sheet could still move between
    // the press and the release of a button.
    sheet.insertRule('[data-testid="slide-up"] { animation: none !important }');
    document.adoptedStyleSheets.push(sheet);
  });
  return context.newPage();
}

/**
 * Signs in as Owen on a second device, and opens a route of the business area. The test has to
 * close the page's context.
 */
export async function openOwen(browser: Browser, server: StandIn, route: string) {
  const context = await browser.newContext({ baseURL: server.url });
  const page = await newPage(context);
  await signIn(page, server, 'owen@example.com');
  await page.goto('/negocio/4');
  await businessOpened(page);
  await goTo(page, route);
  return page;
}

/** Finds a button by its whole name, or by a regular expression. */
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

/**
 * Taps a button twice before the app can re-render. If several buttons have this name, it taps the
 * topmost.
 */
export const tapTwice = (page: Page, name: string) =>
  button(page, name)
    .last()
    .evaluate((one: HTMLElement) => [one, one].forEach((each) => each.click()));

/** Presses a row until its menu opens: on a busy machine, a press of fixed length may count as a tap. */
export async function holdRow(page: Page, name: string) {
  await button(page, name).hover();
  await page.mouse.down();
  await page.getByRole('dialog').waitFor();
  await page.mouse.up();
}

/** Finds an alert or a confirmation dialog by its title. */
export const dialog = (page: Page, name: string) => page.getByRole('alertdialog', { name });

/** Allows the app to read the device's location, and sets that to the firm's store. */
export async function shareLocation(context: BrowserContext) {
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ latitude: 41.88, longitude: -87.65 });
}

/** Selects a photo in the file picker that `ask` opens. */
export async function choosePhoto(page: Page, ask: () => Promise<void>) {
  const chooser = page.waitForEvent('filechooser');
  await ask();
  await (await chooser).setFiles('assets/images/velmora-logo.png');
}

/** Selects an option in the menu of the member's own profile. */
export async function chooseInProfile(page: Page, option: string) {
  await page.getByRole('button', { name: 'Opciones del perfil' }).click();
  await page.getByRole('menuitem', { name: option }).click();
}
