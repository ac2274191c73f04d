/*
 * Exercises the board on which opportunities are dragged between stages, the page of a single
 * opportunity, and the management of pipelines. Each test acts through the page as the same user
 * and then compares what is shown with the records in server.world, some of which it prepares
 * before the page opens. Answers are held back or made to fail before the action that they are
 * meant for, so that the time while a request is under way can be tested too.
 */
import type { Page } from '@playwright/test';

import { arriveAt, button, dialog } from './app';
import { fingerOn } from './finger';
import { expect, test } from './test';

const BOARD = '/business/opportunities';
/**
 * This is the path of requests to the server, while the one above is a page in the browser.
 */
const OPPORTUNITIES = '/admin/opportunities';
const dana = 'dana@example.com';

/**
 * A name given as a string matches part of a tab's name, so a tab that shows more than the name of
 * its stage is found as well.
 */
const stage = (page: Page, name: string) => page.getByRole('tab', { name });

/** Finds a card on the board by the name of its opportunity. */
const card = (page: Page, name: string) => button(page, new RegExp(`^${name} `));

/**
 * Gives a point 60 pixels right of and 20 below the top left corner of the card, in coordinates of
 * the viewport, as raw finger and mouse input needs. The box is null for a card that isn't
 * visible, so callers make sure of that first.
 */
async function pointOn(page: Page, name: string) {
  const box = await card(page, name).boundingBox();
  return { x: box!.x + 60, y: box!.y + 20 };
}

/**
 * Waits until a card can be dragged. Its name is then shown twice, since a copy of the card follows
 * the finger.
 */
const lifted = (page: Page, name: string) => expect(page.getByText(name)).toHaveCount(2);

test('a new opportunity goes to the next stage by finger, and is worked on', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness(dana, BOARD);
  await button(page, 'Add opportunity').click();
  await button(page, 'Contact: Select a contact').click();
  await button(page, /Ada Byrne/).click();
  await button(page, 'Company: Select or create a company').click();
  await button(page, /^Lumen Diner/).click();
  await page.getByLabel('Name').fill('Six round booths');
  await button(page, 'Create Opportunity').click();

  // Holding the card at the side of the screen switches to the next stage.
  await stage(page, 'Client intake').tap();
  await expect(card(page, 'Six round booths')).toBeVisible();
  const finger = await fingerOn(page);
  await finger.press(await pointOn(page, 'Six round booths'));
  await lifted(page, 'Six round booths');
  const { width } = page.viewportSize()!;
  // Ten pixels from the right edge is near enough to switch the stage. The finger waits there
  // until the next tab is selected and then returns to the middle, so that the card is dropped on
  // the stage now shown.
  await finger.moveTo({ x: width - 10, y: 400 });
  await expect(stage(page, 'Estimate sent')).toHaveAttribute('aria-selected', 'true');
  await finger.moveTo({ x: width / 2, y: 400 });
  await finger.letGo();
  // The opportunity created last is at the end of the server's list. The object itself is kept, so
  // the checks below see later changes to it.
  const opportunity = server.world.opportunities.opportunities.at(-1)!;
  // The move is saved by a request that may still be under way when the finger lets go, so the
  // stage is polled rather than read once.
  await expect.poll(() => opportunity.pipeline_stage_id).toBe(12);

  await card(page, 'Six round booths').tap();
  await expect(page).toHaveURL(`${BOARD}/${opportunity.id}`);
  await page.getByLabel('Value').fill('$5,400.50');
  // The hold must be in place before the click, or the save could finish before the read-only
  // fields are seen. Calling answer lets the response through.
  const answer = server.hold(`/admin/opportunities/${opportunity.id}`);
  await button(page, 'Save changes').click();
  // The fields are read-only during the save, because edits made now would be lost.
  await expect(page.getByLabel('Name')).not.toBeEditable();
  answer();
  await page.getByRole('alertdialog', { name: 'Saved' }).getByText('OK').click();
  // The currency sign and the thousands separator are dropped, so $5,400.50 is stored as the
  // number 5400.5.
  expect(opportunity).toMatchObject({ value: 5400.5, name: 'Six round booths' });
  // The second save changes the name alone. The value must still be 5400.5 afterwards.
  await page.getByLabel('Name').fill('Seven round booths');
  await button(page, 'Save changes').click();
  await page.getByRole('alertdialog', { name: 'Saved' }).getByText('OK').click();
  // After a save there is nothing left to store, so the button is disabled until the next edit.
  await expect(button(page, 'Save changes')).toBeDisabled();
  await expect.poll(() => opportunity).toMatchObject({ value: 5400.5, name: 'Seven round booths' });

  // Tasks and notes behave alike: the new entry appears with its own delete button, and the field
  // is emptied for the next one.
  for (const [tab, field, text] of [
    ['Tasks', 'Add a task…', 'Measure the corner'],
    ['Notes', 'Add a note…', 'Opens in May'],
  ] as const) {
    await page.getByRole('tab', { name: tab }).click();
    await page.getByLabel(field).fill(text);
    await button(page, 'Add').click();
    await expect(button(page, `Delete ${text}`)).toBeVisible();
    await expect(page.getByLabel(field)).toHaveValue('');
  }
  await page.getByRole('tab', { name: 'Appointment' }).click();
  await page.getByLabel('Title').fill('Show the samples');
  // Words in place of a date are refused with a dialog. Only the date is entered again, as the
  // title isn't lost.
  await page.getByLabel('YYYY-MM-DD HH:MM').fill('on Monday');
  await button(page, 'Add').click();
  await page.getByRole('alertdialog').getByText('OK').click();
  await page.getByLabel('YYYY-MM-DD HH:MM').fill('2026-07-01 10:00');
  await button(page, 'Add').click();
  // The date is typed with the year first but shown with the month first, so 2026-07-01 becomes
  // 7/1/2026.
  await expect(page.getByText('7/1/2026')).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Appointment (1)' })).toBeVisible();
});

test('the probability that the AI estimated can be corrected', async ({ openBusiness, server }) => {
  const opportunity = server.world.opportunities.opportunities[0]!;
  // The estimate is set before the page opens, so that the page loads it together with the
  // opportunity.
  opportunity.probability = 5;
  const page = await openBusiness(dana, `${BOARD}/${opportunity.id}`);
  await button(page, 'AI').click();
  await expect(page.getByText(/^It has moved on/)).toBeVisible();
  await page.getByLabel('Win probability').fill('33');
  await button(page, 'Save changes').click();
  // This waits for the save to end. The check after it reads the server's value only once and
  // would fail if it ran too early.
  await expect(dialog(page, 'Saved')).toBeVisible();
  expect(opportunity.probability).toBe(33);
});

test('who has left an opportunity hears what became of their note, and finds it there again', async ({
  openBusiness,
  server,
}) => {
  const { opportunities, notes } = server.world.opportunities;
  const { id, name } = opportunities[0]!;
  const page = await openBusiness(dana, `${BOARD}/${id}`);
  const openNotes = () => page.getByRole('tab', { name: 'Notes' }).click();
  await openNotes();
  await page.getByLabel('Add a note…').fill('Opens in May');
  // The refusal is prepared together with a hold on the same path, so that it reaches the app only
  // after the user has gone to another page.
  server.fail('POST', `${OPPORTUNITIES}/${id}/notes`, 422);
  const answer = server.hold(`${OPPORTUNITIES}/${id}/notes`);
  // If the double click sent two requests, a second note could be stored, and the count at the end
  // would show it.
  await button(page, 'Add').dblclick();
  await arriveAt(page, '/business/contacts');
  answer();
  // The user is on the contacts page by now, so the error has to say which opportunity it is
  // about.
  await expect(dialog(page, 'Error')).toContainText(`${name}`);
  await button(page, 'Open').click();
  await openNotes();
  await expect(page.getByLabel('Add a note…')).toHaveValue('Opens in May');
  // Here the server stores the note but its answer is lost. The app has to find out that the note
  // exists instead of adding it again.
  server.fail('POST', `${OPPORTUNITIES}/${id}/notes`, 0, { stored: true });
  await button(page, 'Add').click();
  await expect(button(page, 'Delete Opens in May')).toBeVisible();
  expect(notes.filter(({ content }) => content === 'Opens in May')).toHaveLength(1);
});

test('a refused move goes back alone, and a tap still opens an opportunity', async ({
  openBusiness,
  server,
}) => {
  const { opportunities } = server.world.opportunities;
  const open = opportunities.filter(
    ({ status, pipeline_id }) => status === 'open' && pipeline_id === 1,
  );
  // These are the last two open opportunities in stage 10, the last one first. The stage must hold
  // at least two, or the renaming below throws.
  const [first, second] = open
    .filter((opportunity) => opportunity.pipeline_stage_id === 10)
    .toReversed();
  // The names are made distinct before the page opens, because lifted counts how often a name is
  // shown and a second card with the same name would mislead it.
  Object.assign(first!, { name: 'First opportunity' });
  Object.assign(second!, { name: 'Second opportunity' });
  const page = await openBusiness(dana, BOARD);

  // Drags a card with the mouse to the tab of another stage. Hovering first scrolls the card into
  // view, so the coordinates are measured after it. The mouse moves only once the card is lifted,
  // and the drag ends when the name is gone from the stage on show.
  const dragToStage = async (name: string, to: string) => {
    await card(page, name).hover();
    const from = await pointOn(page, name);
    const target = (await stage(page, to).boundingBox())!;
    await page.mouse.move(from.x, from.y);
    await page.mouse.down();
    await lifted(page, name);
    await page.mouse.move(target.x + 30, target.y + 15, { steps: 4 });
    await page.mouse.up();
    await expect(page.getByText(name)).toHaveCount(0);
  };
  server.fail('PUT', `/admin/opportunities/${first!.id}/stage`, 422, {
    body: { message: 'It needs an estimate first.' },
  });
  // Only the first opportunity's path is held, so the second move can be stored while the first
  // still waits for its refusal.
  const answer = server.hold(`/admin/opportunities/${first!.id}/stage`);
  await dragToStage('First opportunity', 'Client intake');
  await dragToStage('Second opportunity', 'Client intake');
  // The second move must be stored before the refusal is released. Otherwise the test wouldn't
  // show that undoing the first leaves the second alone.
  await expect.poll(() => second!.pipeline_stage_id).toBe(11);
  answer();
  await page.getByRole('alertdialog').getByText('OK').click();
  await expect(card(page, 'First opportunity')).toBeVisible();
  await expect(page.getByText('Second opportunity')).toHaveCount(0);

  await card(page, 'First opportunity').click();
  await expect(page).toHaveURL(`${BOARD}/${first!.id}`);
});

test('pipelines and stages are made, renamed and deleted, and the last one picked comes first', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness(dana, BOARD);
  await button(page, 'Sales').click();
  await button(page, /Manage pipelines/).click();
  await page.getByLabel('New pipeline name').fill('Hotels');
  await button(page, 'Add').click();
  await button(page, 'Open Hotels').click();
  const newStage = page.getByLabel('New stage name');
  const answer = server.hold('/admin/pipelines/stages');
  await newStage.fill('Asked');
  await button(page, 'Add').click();
  // The next name is typed while the first stage is still being stored. It is then added without
  // being typed again, so the late answer must not empty the field.
  await newStage.fill('Visited');
  answer();
  await expect(button(page, 'Rename Asked')).toBeVisible();
  await button(page, 'Add').click();
  await expect(button(page, 'Rename Visited')).toBeVisible();
  await expect(newStage).toHaveValue('');
  await button(page, 'Rename Asked').click();
  await page.getByLabel('New name').fill('First call');
  await button(page, 'Save name').click();
  await button(page, 'Delete Visited').click();
  await page.getByRole('alertdialog').getByText('Delete', { exact: true }).click();
  await expect(page.getByText('Visited')).toHaveCount(0);
  // toMatchObject also compares the length of arrays, so this fails if the deleted stage is still
  // stored.
  expect(server.world.opportunities.pipelines.at(-1)).toMatchObject({
    name: 'Hotels',
    stages: [{ name: 'First call', position: 0 }],
  });

  await button(page, 'Back to pipelines').click();
  await button(page, 'Close').click();
  await button(page, 'Sales').click();
  await button(page, /^Hotels/).click();
  await expect(stage(page, 'First call')).toBeVisible();
  // Leaving the board and opening it again must show the pipeline picked last, not go back to
  // Sales.
  await button(page, 'Go back').click();
  await page.getByRole('link', { name: 'Opportunities' }).click();
  await expect(stage(page, 'First call')).toBeVisible();

  // After the selected pipeline was deleted, the board shows the default one.
  await button(page, 'Hotels').click();
  await button(page, /Manage pipelines/).click();
  await button(page, 'Delete Hotels').click();
  await page.getByRole('alertdialog').getByText('Delete', { exact: true }).click();
  await button(page, 'Close').click();
  await expect(button(page, 'Sales')).toBeVisible();
});
