/*
 * Plays both sides of team chats to check that messages arrive once, in the same order and with
 * the right read marks, even when connections break or answers are lost. One side is the test's
 * page; the other is a second browser context in the first test, and calls to `server.chat` in
 * later ones. `linesOn` and `gapsIn` measure what is drawn on the screen, because the order of
 * elements in the document doesn't tell that.
 */
import type { Page } from '@playwright/test';

import { arriveAt, choosePhoto, openOwen, passingWords } from './app';
import { expect, test } from './test';

/**
 * A direct chat's URL carries the id of the other person, so the two sides open the same chat as
 * `/business/chat/105` and `/business/chat/104`.
 */
const DANA = 104;
const OWEN = 105;

/** For assertions about socket connections, which can take many seconds to close and reopen. */
const eventually = expect.configure({ timeout: 20_000 });

const field = (page: Page) => page.getByLabel('Message', { exact: true });

/**
 * Returns after the click, not when the message is stored, so a caller can leave the screen while
 * the message is still under way.
 */
async function write(page: Page, text: string) {
  await field(page).fill(text);
  await page.getByRole('button', { name: 'Send' }).click();
}

/** The test's messages on the screen, from top to bottom. */
const linesOn = (page: Page) =>
  page.getByText(/^Line \d$/).evaluateAll((lines) => {
    // The list is mirrored with `scaleY(-1)`, so document order can differ from what a reader
    // sees. Lines at 300, 100 and 200 px are returned as those at 100, 200 and 300.
    const top = (line: Element) => line.getBoundingClientRect().top;
    return lines.sort((a, b) => top(a) - top(b)).map((line) => line.textContent);
  });

test('two people chat, and agree on it after one was cut off', async ({
  openBusiness,
  server,
  browser,
}) => {
  const dana = await openBusiness('dana@example.com', `/business/chat/${OWEN}?kind=direct`);
  const owen = await openOwen(browser, server, `/business/chat/${DANA}?kind=direct&category=team`);
  // Counts the connections that have joined at least one room. One that is open but has no room
  // yet doesn't count as present.
  const present = () => server.chat.connected().filter(({ rooms }) => rooms.length).length;
  await eventually.poll(present).toBe(2);

  await write(dana, ' Line 1 ');
  await expect(owen.getByText('Line 1')).toBeInViewport();
  // `..` is the parent element, so 'Seen' must belong to this message and not merely appear
  // somewhere in the chat.
  await expect(dana.getByText('Line 1').locator('..')).toContainText('Seen');
  // The words show only for a short time, so the watch for them starts before the typing and is
  // awaited after it.
  const typing = passingWords(dana, 'typing…');
  await field(owen).pressSequentially('Li');
  await typing;
  await expect(dana.getByText('typing…')).toBeHidden();

  await owen.context().setOffline(true);
  // This cuts both connections. Owen is offline by then, so only Dana's app can reconnect, and the
  // poll below waits for a count of 1.
  server.chat.dropConnections();
  await write(owen, 'Line 3');
  const undelivered = owen.getByRole('button', { name: 'Message not delivered' });
  await expect(undelivered).toBeVisible();
  await eventually.poll(present).toBe(1);
  await write(dana, 'Line 2');
  await owen.context().setOffline(false);
  await eventually(owen.getByText('Line 2')).toBeInViewport();
  await expect(dana.getByText('Line 2').locator('..')).toContainText('Seen');
  await undelivered.click();
  await expect(dana.getByText('Line 3')).toBeInViewport();

  await owen.getByRole('button', { name: 'Attach' }).click();
  await choosePhoto(owen, () => owen.getByRole('button', { name: 'Photos & videos' }).click());
  await expect(dana.getByRole('button', { name: 'velmora-logo.png' })).toBeInViewport();
  const lines = ['Line 1', 'Line 2', 'Line 3'];
  await expect.poll(() => linesOn(dana)).toEqual(lines);
  await expect.poll(() => linesOn(owen)).toEqual(lines);
  // This context isn't the one that the fixtures manage, so the test closes it.
  await owen.context().close();
});

test('a message whose answer was lost is sent once, one that failed is kept, and a pull brings news', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness('dana@example.com', `/business/chat/${OWEN}?kind=direct`);
  // The server keeps the message while the app gets no answer. The app must recognize the stored
  // message as its own, or the line would show twice or as undelivered.
  server.fail('POST', /send-message$/, 0, { stored: true });
  await write(page, 'Line 1');
  await expect(page.getByText('Line 1')).toHaveCount(1);
  await expect(page.getByRole('button', { name: 'Message not delivered' })).toBeHidden();

  server.fail('POST', '/admin/chat/send-message', 500);
  await write(page, 'Never mind');
  await page.getByRole('button', { name: 'Remove unsent message' }).click();
  await expect(page.getByText('Never mind')).toBeHidden();

  server.fail('POST', '/admin/chat/send-message', 500);
  // Applies to the same request as the failure above. The answer waits for `arrive()`, so the app
  // learns of the failure after the user has left the chat.
  const arrive = server.hold('/admin/chat/send-message');
  await write(page, 'Line 2');
  await arriveAt(page, '/business/messages');
  arrive();
  await page.getByRole('button', { name: 'Not now' }).click();
  await page.getByRole('button', { name: /^Owen Pratt/ }).click();
  const undelivered = page.getByRole('button', { name: 'Message not delivered' });
  await expect(undelivered).toContainText('Line 2');
  await undelivered.click();
  await expect(undelivered).toBeHidden();
  // Check earlier messages, since the last one is also in the list of chats behind this screen.
  await expect(page.getByText('Truck left Gary an hour ago.')).toBeInViewport();
  await expect(page.getByText('Line 1').last()).toBeInViewport();

  const loads = () => server.requests.filter(({ path }) => path.includes('get-messages')).length;
  const before = loads();
  // `hover` waits until the screen reacts to touches. `page.mouse` doesn't.
  await page.getByText('Line 1').last().hover();
  // Drags from 600 up to 300 px, in five steps so that the page sees a movement rather than one
  // jump. Pulling at the end of the chat must load the messages again, which `loads` counts.
  await page.mouse.move(385, 600);
  await page.mouse.down();
  await page.mouse.move(385, 300, { steps: 5 });
  await page.mouse.up();
  await expect.poll(loads).toBeGreaterThan(before);
});

test('what comes while a chat is covered stays unread, and the chat hears on below another', async ({
  openBusiness,
  server,
}) => {
  const chat = `/business/chat/${OWEN}?kind=direct`;
  // The chat is with Owen, although the URL contains another name.
  const page = await openBusiness('dana@example.com', `${chat}&name=Theo%20Brandt`);
  const profile = page.getByRole('button', { name: "Open Owen Pratt's profile" });
  await profile.click();
  await expect(profile).toBeHidden();
  // Without the cast, the array would have the type `number[]` instead of a pair.
  const between = { between: [OWEN, DANA] as [number, number] };
  const { reads } = server.chat.send(OWEN, between, 'Line 1');
  // The message must have arrived before `reads` is checked, or the empty list would prove
  // nothing. It is covered by the profile, so it can only be expected in the document, not in
  // view.
  await expect(page.getByText('Line 1')).toBeAttached();
  expect(reads).toEqual([]);

  await arriveAt(page, chat);
  await expect.poll(() => reads).toMatchObject([{ person_id: DANA }]);
  // The first step back leaves the chat on top, the second the profile. The chat opened first must
  // still hear typing, although another screen of the same chat has closed.
  await page.goBack();
  await page.goBack();
  await expect(profile).toBeVisible();
  const typing = passingWords(page, 'typing…');
  server.chat.type(OWEN, between);
  await typing;
});

test('a long chat opens at its end, and holds still while messages come at both', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness('dana@example.com', '/business/chat/63?name=Owen');
  await expect(page.getByRole('heading', { name: 'Workshop floor' })).toBeVisible();
  const all = server.world.chat.messages.filter(({ chat_group_id }) => chat_group_id === 63);
  const shown = (message: { message: string }) => page.getByText(message.message).last();
  await expect(shown(all.at(-1)!)).toBeInViewport();

  const olderPages = () => server.requests.filter(({ query }) => query.before_id).length;
  // `pages` is the total since the start of the test, and requests count, not answers. So
  // `readOlder(5)` can return while the fifth page is still held.
  const readOlder = async (pages: number) => {
    while (olderPages() < pages) {
      await page.mouse.wheel(0, -800);
      expect(await gapsIn(page)).toEqual([]);
    }
  };
  // Wheel events go to whatever is under the mouse, so it has to be over the list first.
  await page.mouse.move(200, 400);
  await readOlder(4);
  const release = server.hold(/group\/63\/messages/);
  await readOlder(5);

  // Holds on to the element itself, so its position can be compared after older messages come in
  // above and a new one below. If the list replaced that row, there would be no box and `place`
  // would throw.
  const reading = await page.evaluateHandle(() => document.elementFromPoint(200, 400)!);
  const place = () => reading.boundingBox().then((box) => box!.y);
  const before = await place();
  release();
  server.chat.send(OWEN, { group: 63 }, 'Table 2 is free');
  await expect(page.getByText('Table 2 is free')).toBeAttached();
  await expect(page.getByLabel('Loading older')).toBeHidden();
  // The row may move by less than 1 px: its height is a fraction, but browsers scroll by whole
  // pixels.
  expect(Math.abs((await place()) - before)).toBeLessThan(1);

  // Sending must bring the chat to its end, even from far up. From there, the next message from
  // Owen has to come into view by itself.
  await write(page, 'I need it at noon');
  await expect(page.getByText('I need it at noon')).toBeInViewport();
  server.chat.send(OWEN, { group: 63 }, 'Bring the long ruler');
  await expect(page.getByText('Bring the long ruler')).toBeInViewport();
});

/**
 * Returns the vertical positions between the header and the composer, in steps of 40 px, at which
 * no message is drawn.
 */
const gapsIn = (page: Page) =>
  page.locator('[style*="scaleY(-1)"] > div').evaluate((rows) => {
    const places = [...rows.children].map((row) => row.getBoundingClientRect());
    // The heights run from 150 to 150 + 13 * 40 = 670. If one row covers 140 to 200 and the next
    // starts at 240, then 230 is returned as a gap.
    const heights = Array.from({ length: 14 }, (_, i) => 150 + i * 40);
    return heights.filter((y) => !places.some(({ top, bottom }) => top <= y && y <= bottom));
  });
