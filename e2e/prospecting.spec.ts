/*
 * Drives the prospecting screens in a browser as one signed-in user and compares them with the
 * data in the test server's memory. The first test takes a lead from the list through claiming, a
 * refused score, a rescan and a successful score. The second adds a review and an article by hand,
 * then starts lookups that add to the same lead, to see that nothing typed is lost or doubled.
 * Both read `server.world` directly, so the expected names, ids and scores come from the server's
 * own records.
 */
import type { Page } from '@playwright/test';

import { button } from './app';
import { expect, test } from './test';

const DANA = 'dana@example.com';

/**
 * Without `exact`, Playwright matches a name as a substring and ignores case, so "Review" could
 * also find a longer label.
 */
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const tab = (page: Page, name: string) => page.getByRole('tab', { name }).click();

test('a restaurant is found, claimed and scored', async ({ openBusiness, server }) => {
  const page = await openBusiness(DANA, '/business/prospecting');
  await button(page, 'Scan Chicago').click();
  await expect(page.getByText(/^Google scan complete: 3 new/)).toBeVisible();
  await expect(page.getByText('IL · 30')).toBeVisible();

  // Take a restaurant that has no rating from Google yet.
  const lead = server.world.prospects.find(({ id }) => id === 3006)!;
  const name = lead.company_name!;
  await page.getByPlaceholder('Search restaurants...').fill(name);
  // `exact` keeps "IL · 1" from matching a count such as "IL · 10", so this waits until the search
  // has narrowed the list to one.
  await expect(page.getByText('IL · 1', { exact: true })).toBeVisible();
  await button(page, `Claim ${name}`).click();
  await expect(page.getByText('Dana Whitfield')).toBeVisible();
  await expect(button(page, `Claim ${name}`)).toBeHidden();
  await button(page, `Score ${name}`).click();
  await expect(page.getByText(/^Scoring failed: Too little is known/)).toBeVisible();

  await button(page, name).click();
  await button(page, 'Rescan from Google').click();
  // Scoring was refused for lack of data, so the rating has to be on the screen before the second
  // attempt.
  await expect(page.getByText(/★ .* reviews/)).toBeVisible();
  await button(page, 'Score').click();
  await expect(button(page, 'Re-score')).toBeVisible();
  await button(page, 'Go back').click();
  // The score isn't inside the button that opens the lead, but beside it.
  await expect(button(page, name).locator('..')).toContainText(String(lead.score));
});

test('what is added to a lead is there once, and stays', async ({ openBusiness, server }) => {
  const { contacts, prospects } = server.world;
  // Contacts are matched by the lead's own id, so this picks a lead that has both a website and a
  // contact.
  const lead = prospects.find(({ id, website }) => website && contacts.some((c) => c.id === id))!;
  const page = await openBusiness(DANA, `/business/prospecting/${lead.id}`);

  await tab(page, 'Reviews');
  await button(page, 'Add review').click();
  // The 7 stays in the field during both refused saves: the first stops at the missing text, and
  // only the second gets as far as the range check.
  await field(page, 'Rating 1-5 (optional)').fill('7');
  await button(page, 'Save review').click();
  await expect(page.getByText('Review text is required.')).toBeVisible();
  await field(page, 'Review').fill('The corner booth is torn.');
  await button(page, 'Save review').click();
  await expect(page.getByText('The rating goes from 1 to 5.')).toBeVisible();
  await field(page, 'Rating 1-5 (optional)').fill('2');
  await button(page, 'Save review').click();
  await expect(page.getByText(/^6 reviews/)).toBeVisible();

  await tab(page, 'Contacts');
  await button(page, 'Find contacts via Apollo').click();
  await expect(page.getByText('2 contacts')).toBeVisible();
  await tab(page, 'Reviews');
  // A count of exactly one fails both if the search for contacts dropped the review and if it
  // doubled it.
  await expect(page.getByText('The corner booth is torn.')).toHaveCount(1);
  await button(page, 'Remove').click();
  await expect(page.getByText(/^5 reviews/)).toBeVisible();

  await tab(page, 'News');
  await button(page, 'Add article').click();
  await field(page, 'Headline').fill('A second dining room');
  await field(page, 'Article').fill('It opens in the autumn.');
  await button(page, 'Save article').click();
  await button(page, 'Find more news').click();
  await expect(page.getByText('Done.', { exact: true })).toBeVisible();
  await expect(page.getByText('A second dining room')).toHaveCount(1);

  await tab(page, 'Contacts');
  await button(page, 'Open in CRM').click();
  await expect(page).toHaveURL(/\/business\/contacts\/\d+/);
});
