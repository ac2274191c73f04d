import type { Page } from '@playwright/test';

import { expect } from './test';

export const tiles = (page: Page) => page.getByRole('link').allInnerTexts();
export const tileOf = (page: Page, name: string) => page.getByRole('link', { name, exact: true });

export async function middleOf(page: Page, tile: string) {
  const box = await tileOf(page, tile).boundingBox();
  return { x: box!.x + box!.width / 2, y: box!.y + box!.height / 2 };
}

/**
 * Waits until a tile can be dragged. Its name is then shown twice, since a copy of the tile follows
 * the finger.
 */
export const lifted = (page: Page, tile: string) =>
  expect(page.getByText(tile, { exact: true })).toHaveCount(2);

/** Drags a tile onto another one with the mouse, after a long press. */
export async function dragByMouse(page: Page, tile: string, onto: string) {
  // `hover` waits until the screen reacts to touches. `page.mouse` doesn't.
  await tileOf(page, tile).hover();
  const to = await middleOf(page, onto);
  await page.mouse.down();
  await lifted(page, tile);
  await page.mouse.move(to.x, to.y, { steps: 5 });
  await page.mouse.up();
}
