import type { Locator, Page } from '@playwright/test';

type Point = { x: number; y: number };

/** Simulates a finger on the touchscreen, which can press, move and let go. */
export async function fingerOn(page: Page) {
  const screen = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: Point[]) =>
    screen.send('Input.dispatchTouchEvent', { type, touchPoints });
  let at: Point = { x: 0, y: 0 };
  return {
    press: (point: Point) => touch('touchStart', (at = point)),
    moveTo: async (to: Point) => {
      const from = at;
      for (const part of [0.1, 0.4, 0.7, 1]) {
        at = { x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part };
        await touch('touchMove', at);
      }
    },
    letGo: () => touch('touchEnd'),
  };
}

/** Swipes a list row to the left by `distance` px, which reveals its buttons. */
export async function drawAside(row: Locator, distance: number) {
  await row.scrollIntoViewIfNeeded();
  const { x, y } = (await row.boundingBox())!;
  const { mouse } = row.page();
  await mouse.move(x + 300, y + 30);
  await mouse.down();
  await mouse.move(x + 300 - distance, y + 30, { steps: 12 });
  await mouse.up();
}
