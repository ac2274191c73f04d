import { chromium } from '@playwright/test';
import { existsSync } from 'node:fs';

import { run, type Outcome } from './tools';
import { findChromium } from '../e2e/chromium';

const present = () => Boolean(findChromium()) || existsSync(chromium.executablePath());

/** Installs Chromium for the browser tests, unless there is one already. */
export async function bringBrowser(): Promise<Outcome> {
  if (present()) return { ok: true, output: 'found' };
  const ways = ['playwright install chromium'];
  // Debian's package also installs the system libraries that Chromium needs. Playwright's download
  // doesn't.
  if (process.getuid?.() === 0) {
    ways.unshift('apt-get update && DEBIAN_FRONTEND=noninteractive apt-get install -y chromium');
  }
  for (const way of ways) {
    await run(way);
    if (present()) return { ok: true, output: 'installed' };
  }
  const output = 'Install Chromium, or name the one that you have in CHROMIUM_PATH.';
  return { ok: false, output };
}
