/*
 * Completes and deletes tasks by swipe and on their own screens, then checks that the tabs of the
 * production screen show what was changed elsewhere. `row` needs a name that fits a single button,
 * while `press` takes the last match. `completeOnItsScreen` uses both and leaves the task's screen
 * open, so the caller decides whether to delete the task or go back.
 */
import type { Page } from '@playwright/test';

import { shareLocation } from './app';
import { drawAside } from './finger';
import { expect, test } from './test';

/**
 * Names match by part and without regard to case, so 'Complete' also fits 'Mark task as complete'.
 * `last()` picks the button that comes latest in the document.
 */
const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).last().click();
const row = (page: Page, name: string) => page.getByRole('button', { name });

/**
 * Callers rely on the wait at the end: the first test reads the task's status on the server right
 * after it, without polling.
 */
async function completeOnItsScreen(page: Page, name: string) {
  await row(page, name).click();
  await press(page, 'Mark task as complete');
  await press(page, 'Complete');
  await expect(row(page, 'Mark task as complete')).toBeHidden();
}

test('late tasks are done by a swipe and on their screen, and one that is deleted is gone', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness('dana@example.com', '/business/tasks');
  // Searches the list anew at each call and gives undefined once the task is deleted, which the
  // end of the test checks.
  const statusOf = (id: number) => server.world.tasks.find((task) => task.id === id)?.status;

  const late = row(page, 'Plan the delivery to Paper Crane Hotel');
  // The failure hits one request. After the message is dismissed, the same swipe and press
  // succeed.
  server.fail('PUT', '/admin/task/12/complete', 500, { body: { message: 'Busy. Try again.' } });
  await drawAside(late, 120);
  await press(page, 'Mark task as complete');
  await expect(page.getByRole('alertdialog')).toContainText('Busy. Try again.');
  await press(page, 'OK');
  await drawAside(late, 120);
  await press(page, 'Mark task as complete');
  await expect.poll(() => statusOf(12)).toBe('Completed');

  await completeOnItsScreen(page, 'Plan the delivery to Red Lantern Taproom');
  expect(statusOf(22)).toBe('Completed');

  await press(page, 'Task actions');
  await press(page, 'Delete');
  await press(page, 'Delete');
  await expect(page).toHaveURL(/\/business\/tasks$/);
  // A row that remains is checked first, because the deleted one would also count as hidden on a
  // list that hasn't been drawn yet.
  await expect(row(page, 'Plan the delivery to Paper Crane Diner')).toBeVisible();
  await expect(row(page, 'Plan the delivery to Red Lantern Taproom')).toBeHidden();
  expect(statusOf(22)).toBeUndefined();
});

test('the production screen keeps up with the screens of orders, tasks, events and hours', async ({
  context,
  openBusiness,
}) => {
  await shareLocation(context);
  const page = await openBusiness('dana@example.com', '/business/work');
  const show = (name: string) => page.getByRole('tab', { name, exact: true }).click();
  const back = () => press(page, 'Go back');

  await press(page, 'Open order #1042');
  await expect(page.getByRole('heading', { name: 'Order Details' })).toBeVisible();
  await back();

  await show('Tasks');
  const task = 'Plan the delivery to Paper Crane Hotel';
  await expect(row(page, task)).toContainText('Pending');
  await completeOnItsScreen(page, task);
  await back();
  await expect(row(page, task)).toContainText('Completed');

  await show('Calendar');
  // An event further down the page would already pass as visible. `toBeInViewport` demands that
  // the calendar shows it without scrolling by the user.
  await expect(page.getByText('Foam delivery for the cutting room')).toBeInViewport();

  await show('Check-in');
  await press(page, 'Check In in My Clock');
  await press(page, 'Check In');
  await expect(page.getByText('Sharing location')).toBeVisible();
  await back();
  await expect(page.getByText('Clocked in')).toBeVisible();
  await expect(page.getByText('In progress')).toBeVisible();
});
