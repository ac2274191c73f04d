/*
 * Drives the company screens in a browser, from search, editing and Google places to the map,
 * staff and filters, and compares what the page shows with what the server object holds. A test
 * opens its page through openBusiness, acts by label and role, and often ends by reading
 * server.world, which it may also have changed beforehand. Failures and holds are registered
 * before the action whose request they are meant to meet. Companies are picked by position or id
 * in the seeded world, so reordering that data breaks the tests.
 */
import type { Page } from '@playwright/test';

import { arriveAt, button, passingWords } from './app';
import { expect, test } from './test';

const DANA = 'dana@example.com';
const COMPANIES = '/business/companies';

const edit = (page: Page) => button(page, 'Edit company').click();

test('a number is corrected in passing, and the company called and texted', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness(DANA, COMPANIES);
  await page.getByPlaceholder('Search companies...').fill('lumen');
  await page.getByRole('button', { name: /Lumen Diner/ }).click();
  await edit(page);
  await page.getByLabel('Phone').fill('(312) 555-0999');

  // The user leaves the screen while the field still has the focus, and the save fails.
  const changes = () => server.requests.filter(({ method }) => method === 'PUT');
  // Going back is what sends the save, so the failure has to be in place before that click. It is
  // used up by one request: the retry below gets through without anything being reset.
  server.fail('PUT', '/admin/company/1', 500, { body: { message: 'Busy. Try again.' } });
  await button(page, 'Go back').click();
  // [^]* also matches line breaks, so the server's message and the company's name may stand in
  // separate parts of the dialog.
  await expect(page.getByRole('alertdialog')).toContainText(/Busy[^]*“Lumen Diner”/);
  // Holding the retried request keeps “Saving…” on screen until goOn() is called, so the check
  // doesn't race against a quick answer.
  const goOn = server.hold('/admin/company/1');
  await button(page, 'Try again').click();
  await page.getByRole('button', { name: /Lumen Diner/ }).click();
  await expect(page.getByText('Saving…')).toBeVisible();
  // The watch starts before the answer is let go and is awaited after it. Begun later, it could
  // miss a notice that shows only briefly.
  const saved = passingWords(page, 'Saved');
  goOn();
  await saved;
  await expect(page.getByText('(312) 555-0999').last()).toBeVisible();
  // One PUT failed and one was the retry. A third would mean that opening the company again had
  // saved it once more.
  expect(changes()).toHaveLength(2);
  // Name and status were not edited; they are listed to show that saving a phone number leaves
  // them alone.
  expect(server.world.companies[0]).toMatchObject({
    name: 'Lumen Diner',
    phone: '(312) 555-0999',
    status: 'In Progress',
  });

  await button(page, 'Call').click();
  await expect(page.getByRole('alertdialog')).toContainText('Calling unavailable');
  await button(page, 'OK').click();
  await button(page, 'Text').click();
  await page.getByRole('textbox', { name: 'Message - SMS' }).fill('Are the booths all right?');
  await button(page, 'Send').click();
  // The message may reach the server after the click has returned, hence the poll. Entries are cut
  // down to two fields because toContainEqual compares whole objects, and any extra field would
  // spoil the match.
  await expect
    .poll(() => server.world.firmMessages.entries.map(({ to, body }) => ({ to, body })))
    .toContainEqual({ to: '(312) 555-0999', body: 'Are the booths all right?' });

  await button(page, 'Go back').click();
  await button(page, 'Go back').click();
  await expect(page.getByRole('button', { name: /Lumen Diner[^]*0999/ })).toBeVisible();
});

test('a company without a place gets one from Google, and keeps its status', async ({
  openBusiness,
  server,
}) => {
  // This is the server's own record, not a copy: the changes made here are what the page loads,
  // and the later check sees what the save wrote into it.
  const company = server.world.companies[2]!;
  Object.assign(company, { status: 'Won', locations: [] });
  const page = await openBusiness(DANA, COMPANIES);
  await page.getByRole('button', { name: /Harbor & Pine/ }).click();
  await expect(page.getByText('No location set')).toBeVisible();
  await edit(page);
  // Without a location there is no address to edit, so the City field stays away until a Google
  // place is picked.
  await expect(page.getByLabel('City')).toBeHidden();
  await page.getByLabel('Company Name').fill('Harbor Grill');
  await page.getByLabel('Search Google to refresh data…').fill('harbor');
  await page.getByRole('button', { name: /Harbor & Pine[^]*Broadway/ }).click();

  await expect(page.getByLabel('City')).toHaveValue('Chicago');
  await expect(page.getByLabel('Company Name')).toHaveValue('Harbor & Pine Grill');
  // This check reads once and does not poll, so it relies on the place being stored by the time
  // the City field shows “Chicago”.
  expect(company).toMatchObject({
    name: 'Harbor & Pine Grill',
    status: 'Won',
    locations: [{ google_place_id: 'place-3', city: 'Chicago' }],
  });

  await button(page, 'Close').click();
  await expect(page.getByText('41.94940, -87.64910')).toBeVisible();
});

test('closing the form while Google’s data is being saved adds only one site', async ({
  openBusiness,
  server,
}) => {
  // Object.assign returns its first argument, so company is still the server's record and the poll
  // at the end sees the stored sites.
  const company = Object.assign(server.world.companies[2]!, { locations: [] });
  const page = await openBusiness(DANA, `${COMPANIES}/3?name=Harbor`);
  await edit(page);
  await page.getByLabel('Company Name').fill('Harbor Grill');
  // Picking a search result saves at once, so the hold must be set before the pick. While it
  // lasts, the search field is locked and no second place can be chosen.
  const release = server.hold('/admin/company/3');
  await page.getByLabel('Search Google to refresh data…').fill('harbor');
  await page.getByRole('button', { name: /Harbor & Pine[^]*Broadway/ }).click();
  await expect(page.getByLabel('Company Name')).toHaveValue('Harbor & Pine Grill');
  await expect(page.getByLabel('Search Google to refresh data…')).not.toBeEditable();
  await button(page, 'Close').click();
  release();
  // For arrays toMatchObject compares the length too: a second site, even for the same place,
  // would not match.
  await expect
    .poll(() => company.locations)
    .toMatchObject([{ google_place_id: 'place-3', city: 'Chicago' }]);
});

test('a street that is typed while Google’s data is being saved stays', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness(DANA, `${COMPANIES}/3`);
  await edit(page);
  const release = server.hold('/admin/company/3');
  await page.getByLabel('Search Google to refresh data…').fill('casa');
  await page.getByRole('button', { name: /Casa Verano/ }).click();
  await expect(page.getByLabel('Company Name')).toHaveValue(/Casa Verano/);
  // The street is typed while the save of the picked place is still waiting for its answer. That
  // answer must not overwrite it: the stored site combines Google's place-9 with the typed “5 Main
  // St”.
  await page.getByLabel('Street Address').fill('5 Main St');
  release();
  await expect
    .poll(() => server.world.companies[2]!.locations)
    .toMatchObject([{ google_place_id: 'place-9', street: '5 Main St' }]);
});

test('a company of which only the name is known keeps all else', async ({
  openBusiness,
  server,
}) => {
  const company = Object.assign(server.world.companies[2]!, { status: 'Won', locations: [] });
  // The number is copied out before the page opens, because company itself changes with the save
  // and would otherwise be compared with itself.
  const { phone } = company;
  // The address supplies a name and an empty phone, which is less than the record holds. Saving
  // the new name must not write that blank over the stored number.
  const page = await openBusiness(DANA, `${COMPANIES}/3?name=Harbor&phone=`);
  await edit(page);
  await page.getByLabel('Company Name').fill('Harbor Grill');
  const saved = passingWords(page, 'Saved');
  await button(page, 'Close').click();
  await saved;
  // Were the seeded phone empty, the comparison below would pass even if the save had wiped it.
  expect(phone).toBeTruthy();
  expect(company).toMatchObject({ name: 'Harbor Grill', phone, status: 'Won' });
});

test('the map finds an address that has no coordinates, whatever it says', async ({
  openBusiness,
  server,
  page: map,
}) => {
  // Put into the map's HTML unescaped, this text would end its script and leave a real <b>
  // element, which the count of zero below rules out. The geocoder must still receive it
  // unchanged.
  const address = '</script><b>5 Main St';
  const [site] = server.world.companies[0]!.locations!;
  // With a latitude but no longitude the pair is incomplete, so the map has to look the address up
  // instead of using 41.9.
  Object.assign(site!, { formatted_address: address, latitude: 41.9, longitude: null });
  const asked: (string | null)[] = [];
  await map.route(/arcgisonline/, (route) => route.abort());
  await map.route(/nominatim/, (route) => {
    asked.push(new URL(route.request().url()).searchParams.get('q'));
    // The map's script asks another origin, and without this header the browser would keep the
    // answer from it.
    const headers = { 'access-control-allow-origin': '*' };
    return route.fulfill({ json: [{ lat: '41.8867', lon: '-87.6633' }], headers });
  });
  const page = await openBusiness(DANA, `${COMPANIES}/1`);
  const frame = page.frameLocator('iframe[title="Map"]');
  await expect(frame.locator('.pin')).toBeVisible();
  await expect(frame.locator('b')).toHaveCount(0);
  expect(asked).toEqual([address]);
});

test('who works at a company is found online, added by hand and taken off', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness(DANA, `${COMPANIES}/9?tab=contacts`);
  await expect(page.getByText('Ada Byrne')).toBeVisible();
  // The first click uses up both failures, which is why the second one can add both contacts.
  server.fail('POST', '/admin/companies/9/import-contact', 500, { times: 2 });
  await button(page, 'Discover & add contacts').click();
  await expect(page.getByRole('alertdialog')).toContainText('Discovery failed');
  await button(page, 'OK').click();
  await button(page, 'Discover & add contacts').click();
  await expect(page.getByText(/Added 2 contacts to Casa Verano/)).toBeVisible();
  // Changing tabs and coming back shows that the result of the search outlasts the contacts tab
  // being left.
  await page.getByRole('tab', { name: 'Photos' }).click();
  await page.getByRole('tab', { name: 'Contacts' }).click();
  await expect(page.getByText(/Added 2 contacts to Casa Verano/)).toBeVisible();
  await button(page, 'Discover & add contacts').click();
  await expect(page.getByText('All found contacts are already in your CRM')).toBeVisible();

  await button(page, 'Add contact').click();
  await page.getByLabel('Search your contacts…').fill('Zelda');
  await expect(page.getByText('No contacts found — add one manually below')).toBeVisible();
  await button(page, 'Add “Zelda” manually').click();
  await page.getByLabel('Phone').fill('555-0142');
  await button(page, 'Create & add').click();
  const zelda = page.getByRole('button', { name: /Zelda/ });
  await expect(zelda).toBeVisible();
  const staff = () => server.world.contacts.filter(({ company }) => company?.id === 9);
  // Ada Byrne, the two contacts found online and Zelda make four.
  expect(staff()).toHaveLength(4);

  const remove = page.getByRole('button', { name: 'Remove from company' });
  // Outer divs contain Zelda and a remove button as well. Matches come in document order,
  // ancestors first, so last() gives the innermost div, which is her own row.
  const row = page.locator('div', { has: zelda }).filter({ has: remove }).last();
  await row.getByRole('button', { name: 'Remove from company' }).click();
  await expect(page.getByRole('alertdialog')).toContainText('Remove Zelda from this company?');
  await button(page, 'Remove').click();
  await expect(zelda).toBeHidden();
  await expect.poll(() => staff()).toHaveLength(3);
});

test('companies are filtered by state and city', async ({ openBusiness }) => {
  const page = await openBusiness(DANA, COMPANIES);
  await button(page, 'All States').click();
  await page.getByLabel('Search states…').fill('w');
  await page.getByRole('radio', { name: /WI/ }).click();
  await button(page, 'All Cities').click();
  await page.getByRole('radio', { name: /Milwaukee/ }).click();
  await expect(page.getByRole('button', { name: /Blue Heron Hotel/ })).toBeVisible();
  // Counting the “Created” lines counts the companies listed, so the hotel in Milwaukee must be
  // the sole result.
  await expect(page.getByText(/^Created/)).toHaveCount(1);
  await button(page, 'Clear').click();
  await expect(page.getByRole('button', { name: /Lumen Diner/ })).toBeVisible();

  await arriveAt(page, `${COMPANIES}/abc`);
  await expect(page.getByText('Company not found')).toBeVisible();
});
