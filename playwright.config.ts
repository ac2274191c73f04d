import { defineConfig } from '@playwright/test';

import { findChromium } from './e2e/chromium';
import { enterTestTime } from './e2e/time';

const HOME_ZONE = 'America/Mexico_City';

// Sets the test date for the stand-in server and the tests, whose processes load this file.
enterTestTime();
process.env.TZ = HOME_ZONE;

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  workers: process.env.CI ? 4 : undefined,
  // Retry once, since a busy machine can cause timeouts. The report lists the retried tests as flaky.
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
