import { chromium } from '@playwright/test';
import { readFileSync } from 'node:fs';

import { findChromium } from '../e2e/chromium';

/** Generates the app's icons from the SVG of its logo: npx tsx scripts/draw-icons.mts */

const folder = 'assets/images';
const mark = readFileSync(`${folder}/velmora-logo.svg`, 'utf8');
const white = mark.replace(/url\(#(arms|back)\)/g, '#fff');
const night = 'radial-gradient(circle at 35% 25%, #34383b, #17191b 70%)';

const pictures = [
  { name: 'velmora-logo', size: 1024, drawing: mark, share: 1 },
  { name: 'icon', size: 512, drawing: mark, share: 0.68, ground: night },
  // A launcher may cut an adaptive icon down to the inner two thirds of its foreground.
  { name: 'icon-foreground', size: 432, drawing: mark, share: 0.48 },
  { name: 'icon-background', size: 432, drawing: '', share: 0, ground: night },
  { name: 'icon-monochrome', size: 432, drawing: white, share: 0.48 },
  { name: 'icon-notification', size: 96, drawing: white, share: 0.94 },
  { name: 'favicon', size: 192, drawing: mark, share: 1 },
];

const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage();
for (const { name, size, drawing, share, ground = 'none' } of pictures) {
  await page.setViewportSize({ width: size, height: size });
  await page.setContent(
    `<style>body{margin:0;height:100vh;display:grid;place-items:center;background:${ground}}` +
      `svg{width:${share * 100}vw}</style>${drawing}`,
  );
  await page.screenshot({ path: `${folder}/${name}.png`, omitBackground: true });
}
await browser.close();
