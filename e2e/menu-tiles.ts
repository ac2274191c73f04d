import type { Page } from '@playwright/test';

import { expect } from './test';

export const tiles = (page: Page) => page.getByRole('link').allInnerTexts();
export const tileOf = (page: Page, name: string) => page.getByRole('link', { name, exact: true });

export async function middleOf(page: Page, tile: string) {
  const box = await tileOf(page, tile).boundingBox();
  return { x: box!.x + box!.width / 2, y: box!.y + box!.height / 2 };
}

/** A tile that can be moved has its picture under the finger, with its name once more. */
export const lifted = (page: Page, tile: string) =>
  expect(page.getByText(tile, { exact: true })).toHaveCount(2);

/** Holds one tile until it can be moved, and lets it go over another. */
export async function dragByMouse(page: Page, tile: string, onto: string) {
  // Waits until the screen takes touches, unlike the mouse itself.
  await tileOf(page, tile).hover();
  const to = await middleOf(page, onto);
  await page.mouse.down();
  await lifted(page, tile);
  await page.mouse.move(to.x, to.y, { steps: 5 });
  await page.mouse.up();
}
