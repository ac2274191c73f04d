import { defineConfig } from '@playwright/test';

import { findChromium } from './e2e/chromium';
import { enterTestTime } from './e2e/time';

const HOME_ZONE = 'America/Mexico_City';

// For the stand-in server and the tests themselves, which run in programs that read this file.
enterTestTime();
process.env.TZ = HOME_ZONE;

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  workers: process.env.CI ? 4 : undefined,
  // A second try, because a busy machine can be late; the report names the tests that needed it.
  retries: process.env.CI ? 1 : 0,
  timeout: 60_000,
  expect: { timeout: 15_000 },
  reporter: 'list',
  use: {
    viewport: { width: 390, height: 844 },
    locale: 'es-MX',
    timezoneId: HOME_ZONE,
    hasTouch: true,
    launchOptions: {
      executablePath: findChromium(),
      args: ['--disable-background-networking', '--disable-component-update', '--disable-sync'],
    },
  },
});
