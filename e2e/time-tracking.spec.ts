/*
 * Follows the time clock from consent and check-in to the live map, the daily report that can
 * block it and the timesheets. Tests that clock in or out share a location before they open the
 * app. Requests are refused, lost or held at the server to see what the user is told, and stored
 * entries are read from `server.world.timeClock`.
 */
import type { Page } from '@playwright/test';

import { button, dialog, shareLocation } from './app';
import { expect, test } from './test';

const OWEN = 105;
const owen = 'owen@example.com';
const route = '/business/time-tracking';

const press = (page: Page, name: string) => button(page, name).click();

test('a day at work begins with consent, and the boss sees who is there', async ({
  context,
  openBusiness,
  server,
}) => {
  await shareLocation(context);
  const page = await openBusiness(owen, route);
  const clock = page.getByRole('timer');

  await press(page, 'Check In');
  await press(page, 'I Do Not Consent');
  // Refusing consent must not start the clock, and the next press has to ask again.
  await expect(clock).toHaveText('00:00:00');
  await press(page, 'Check In');
  await page.getByRole('checkbox', { name: /^I consent to location tracking/ }).click();
  await press(page, 'I Consent — Clock In');
  await expect(page.getByText('Sharing location')).toBeVisible();
  // The lookahead rules out 00:00:00, so the clock must have moved: '00:00:07' passes.
  await expect(clock).toHaveText(/^00:(?!00:00)\d\d:\d\d$/);
  await press(page, 'Start break');
  await expect(page.getByText('Break in progress')).toBeVisible();

  // Signs in another account on the same page, so `page` now shows the boss's app. The entry and
  // its running break remain on the server, and Owen must be listed although he is on a break.
  await openBusiness('dana@example.com', route);
  await page.getByRole('tab', { name: 'Live Map' }).click();
  await expect(page.getByText('5 active employees')).toBeVisible();
  await expect(page.getByText('Owen Pratt')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Show Owen Pratt on the map' })).toBeVisible();

  await openBusiness(owen, route);
  await press(page, 'End break');
  await press(page, 'Clock out');
  await expect(page.getByText('Ready to start your day')).toBeVisible();
  // Arrays are compared with their length, so there must be exactly one break, and it must have an
  // end. `expect.any(String)` accepts any time.
  expect(server.world.timeClock.entries.at(-1)).toMatchObject({
    personId: OWEN,
    status: 'Completed',
    breack_check_ins: [{ check_out: expect.any(String) }],
  });
});

test('who is refused for want of the daily report is taken there', async ({
  context,
  openBusiness,
  server,
}) => {
  await shareLocation(context);
  // With consent stored beforehand, Check In sends its request without asking, and meets the
  // answers prepared below.
  server.world.timeClock.consents.add(OWEN);
  const page = await openBusiness(owen, route);

  // The app opens the report only for a user who is clocked in. Others just see the message.
  const refusal = { error: 'daily_report_required', message: 'Submit your daily report first.' };
  server.fail('POST', /time-entries\/start$/, 409, { body: refusal });
  await press(page, 'Check In');
  await expect(page.getByText(refusal.message)).toBeVisible();

  // The user is clocked in, although the response is lost.
  server.fail('POST', /time-entries\/start$/, 0, { stored: true });
  await press(page, 'Check In');
  await expect(page.getByText(/^Today's total/)).toBeVisible();

  const due = { report_id: 42, report_date: '2026-06-17' };
  // Set after the check-in, so that it is the clock-out that gets refused. The app has to carry
  // the report's id and date into the URL.
  server.world.timeClock.reportsDue.set(OWEN, due);
  await press(page, 'Clock out');
  await expect(page).toHaveURL(/\/business\/reports\/daily\?report_id=42&date=2026-06-17$/);
});

test('whoever leaves the clock hears how it ended, and their time counts where they tapped', async ({
  context,
  openAs,
  server,
}) => {
  await shareLocation(context);
  const page = await openAs('dana@example.com', '/negocio/4');
  // Presses a clock button, leaves the screen while the answer is held, and returns the function
  // that releases it. The hold comes before the press, or the answer could arrive too early.
  const tap = async (name: string) => {
    await page.getByRole('link', { name: 'Time Tracking' }).click();
    const answer = server.hold(/\/(start|finish)$/);
    await press(page, name);
    await press(page, 'Go back');
    return answer;
  };
  const start = await tap('Check In');
  await press(page, 'Cambiar espacio');
  await page.getByText('Corvane Factory').click();
  await expect(button(page, 'Cambiar espacio')).toHaveText(/Factory/);
  // Released only when the switcher already shows the Factory. The entry must still have
  // workstation 4, where the button was pressed, and not 5.
  start();
  const { entries } = server.world.timeClock;
  await expect
    .poll(() => entries.at(-1))
    .toMatchObject({ personId: 104, workstation_id: 4, check_out: null });

  const finish = await tap('Clock out');
  finish();
  // The refusal comes from the server's own data, and the user has left the clock by then. So it
  // must appear as a dialog on the current screen, with a way to report 19.
  const refusal = dialog(page, 'You are not clocked out');
  await expect(refusal).toContainText('Submit your daily report first.');
  await refusal.getByText('Open').click();
  await expect(page).toHaveURL(/\/reports\/daily\?report_id=19$/);
});

test('timesheets are searched and turned page by page', async ({ openBusiness }) => {
  const page = await openBusiness('dana@example.com', route);
  await page.getByRole('tab', { name: 'Timesheets' }).click();
  await page.getByRole('tab', { name: 'Month' }).click();
  // Wait until all rows are rendered, because they move the button below them.
  await expect(page.getByText(/^Check In/)).toHaveCount(15);
  // A page holds 15 entries, so the second one shows 16 to 30.
  await press(page, 'Next');
  await expect(page.getByText(/^Showing 16–30 of \d+ entries$/)).toBeVisible();
  // The search starts from the second page. If the list stayed there, a result of 15 entries or
  // fewer would look empty.
  await page.getByPlaceholder('Search employee...').fill('gus nov');
  await expect(page.getByText(/^Total Hours: /)).toBeVisible();
  // One of this employee's entries is a night shift.
  await expect(page.getByText('9:30 PM')).toBeVisible();
  // The shift ends on the following day: from 9:30 PM to 2:30 AM is five hours, although the end
  // has the earlier clock time.
  await expect(page.getByText('2:30 AM')).toBeVisible();
});
