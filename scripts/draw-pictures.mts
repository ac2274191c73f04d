import { chromium } from '@playwright/test';
import { mkdirSync } from 'node:fs';

import { businessOpened, goTo, newPage, signIn } from '../e2e/app';
import { findChromium } from '../e2e/chromium';
import { enterTestTime } from '../e2e/time';
import { startStandIn } from '../server/stand-in';

/*
 * Takes the screenshots for the README again. This needs a build of the web app:
 *
 *     npm run build:web && npx tsx scripts/draw-pictures.mts
 */

const FOLDER = 'assets/readme';

const pictures = [
  { name: 'upholsterer', as: 'marta', route: '/tapicero/tomas-rey-2' },
  { name: 'workshop', as: 'marta', route: '/taller', tema: 'noche' },
  { name: 'firm', as: 'dana', route: '/business' },
  { name: 'orders', as: 'dana', route: '/business/orders' },
];

enterTestTime();
process.env.TZ = 'America/Mexico_City';
mkdirSync(FOLDER, { recursive: true });

const server = await startStandIn();
const browser = await chromium.launch({ executablePath: findChromium() });
for (const { name, as, route, tema } of pictures) {
  const member = server.world.accounts.find(({ email }) => email.startsWith(as))!;
  // Changes the account in the server's memory before the sign-in, so that the session starts with
  // this theme.
  if (tema) Object.assign(member.preferences, { tema });
  const context = await browser.newContext({
    baseURL: server.url,
    viewport: { width: 390, height: 844 },
    locale: 'es-MX',
    timezoneId: process.env.TZ,
    hasTouch: true,
  });
  // `tsx` wraps functions in calls of a helper named `__name`, which a page doesn't have.
  await context.addInitScript('globalThis.__name = (named) => named');
  const page = await newPage(context);
  await signIn(page, server, `${as}@example.com`);
  // Business routes are reached through this address first. For `/business/orders`, the script
  // waits until the business is open and only then moves on.
  await page.goto(route.startsWith('/business') ? '/negocio/4' : route);
  if (route.startsWith('/business')) {
    await businessOpened(page);
    if (route !== '/business') await goTo(page, route);
  }
  // An empty body gives an empty string, which is falsy, so this waits for the first visible text.
  // The fixed pause below leaves time for what causes no network traffic, such as animations.
  await page.waitForFunction(() => document.body.innerText.trim());
  await page.waitForLoadState('networkidle');
  await page.waitForTimeout(3000);
  await page.screenshot({ path: `${FOLDER}/${name}.jpg`, type: 'jpeg', quality: 70 });
  await context.close();
}
await browser.close();
await server.close();
