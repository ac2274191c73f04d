import type { Browser, BrowserContext, Page } from '@playwright/test';

import { pageInTestTime } from './time';
import { PASSWORD } from '../server/modules/accounts';
import type { StandIn } from '../server/stand-in';

/** Signs in and leaves the session where the app looks for it when it next starts. */
export async function signIn(page: Page, server: StandIn, email: string) {
  const token = await tokenFor(server, email);
  const key = `access_token_${server.url.replace(/[^A-Za-z0-9._-]/g, '_')}`;
  await leaveApp(page, server);
  await page.evaluate(([name, value]) => localStorage.setItem(name!, value!), [key, token]);
}

/** Signs in as one of the server's accounts. */
export async function tokenFor({ url }: StandIn, email: string): Promise<string> {
  const answer = await fetch(`${url}/api/v1/login`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ email, password: PASSWORD }),
  });
  return (await answer.json()).access_token;
}

/** The same as a person does it, on the screen that asks for it. */
export async function signInByHand(page: Page, email: string, password = PASSWORD) {
  await page.getByLabel('Email', { exact: true }).fill(email);
  await page.getByLabel('Password', { exact: true }).fill(password);
  await page.keyboard.press('Enter');
  await page.getByRole('tab', { name: /Mensajes|Messages/ }).waitFor();
}

/** Ends the app, on a page that says nothing but where the browser is: at the app's storage. */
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
 * Goes there and waits until the app names the place in the browser's history, which it does when all
 * of it is drawn. An address that is opened before that may be undone.
 */
export async function arriveAt(page: Page, route: string) {
  await goTo(page, route);
  await page.waitForFunction(
    (address) => history.state?.id && location.pathname + location.search === address,
    route,
  );
}

/**
 * Waits for words that pass by themselves. Begun before what brings them, it can't come too late: the
 * page itself looks for them each time that it draws.
 */
export const passingWords = (page: Page, words: string) =>
  page.waitForFunction((text) => document.body.innerText.includes(text), words);

/**
 * Waits until the timers of at most `ms` that the app has started so far have fired. A page fires its
 * timers in order, so this holds on a machine of any speed, unlike a wait in the test's own process.
 */
export const afterAppTimers = (page: Page, ms: number) =>
  page.evaluate((delay) => new Promise((resolve) => setTimeout(resolve, delay)), ms);

/** Lets the second pass within which leaving a failure on screen brings an alert about it. */
export const readFailure = (page: Page) => afterAppTimers(page, 1000);

/** Enters one of the firm's spaces, which is what opens the business area. */
export async function enterBusiness(page: Page, space: number) {
  await goTo(page, `/negocio/${space}`);
  await businessOpened(page);
}

/** The address changes before its screen is there, and would undo one that is opened meanwhile. */
export async function businessOpened(page: Page) {
  await page.waitForURL(/\/business/);
  await page.getByRole('button', { name: 'Settings' }).waitFor();
}

/** The page of a new browser, whose clock shows the tests' time. */
export async function newPage(context: BrowserContext) {
  await context.addInitScript(pageInTestTime);
  // The start's black cover lets touches through, but would hide the screen from pictures.
  await context.addInitScript(() => {
    const sheet = new CSSStyleSheet();
    sheet.replaceSync('[data-testid="splash"] { display: none !important }');
    // On a busy machine a sliding panel can pass for stable, and move away between press and release.
    sheet.insertRule('[data-testid="slide-up"] { animation: none !important }');
    document.adoptedStyleSheets.push(sheet);
  });
  return context.newPage();
}

/** Owen on a phone of his own, at a screen of the business area. The test closes its context. */
export async function openOwen(browser: Browser, server: StandIn, route: string) {
  const context = await browser.newContext({ baseURL: server.url });
  const page = await newPage(context);
  await signIn(page, server, 'owen@example.com');
  await page.goto('/negocio/4');
  await businessOpened(page);
  await goTo(page, route);
  return page;
}

/** A button by its whole name, or by a part of it as a pattern. */
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

/** Taps twice, before the app can draw anything. Of several buttons of that name it is the one on top. */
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

/** A message or a question over everything, by its title. */
export const dialog = (page: Page, name: string) => page.getByRole('alertdialog', { name });

/** Lets the app know where it is: at the firm's store. */
export async function shareLocation(context: BrowserContext) {
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ latitude: 41.88, longitude: -87.65 });
}

/** Gives the app a photo once it asks for one. */
export async function choosePhoto(page: Page, ask: () => Promise<void>) {
  const chooser = page.waitForEvent('filechooser');
  await ask();
  await (await chooser).setFiles('assets/images/velmora-logo.png');
}

/** Takes one of the options on the member's own page. */
export async function chooseInProfile(page: Page, option: string) {
  await page.getByRole('button', { name: 'Opciones del perfil' }).click();
  await page.getByRole('menuitem', { name: option }).click();
}
