/*
 * Takes the administration of users and roles through creating, editing and changing rights, while
 * single requests fail. Parts that were saved must stay saved, a retry must repeat only what is
 * missing, and a refused change must be undone on the screen. Results are read from the page and,
 * for users, from `server.world` too. The last test signs in as a colleague who may look but not
 * edit.
 */
import { arriveAt, readFailure } from './app';
import { expect, test } from './test';

const DANA = 'dana@example.com';

test('a new member gets a role, access and a number, also when a part of it fails', async ({
  openBusiness,
  server,
}) => {
  server.fail('GET', '/admin/admins', 500);
  const page = await openBusiness(DANA, '/business/users');
  // `exact` matters for strings only. A regular expression such as `/Owen Pratt/` still matches a
  // part of the name.
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  await expect(page.getByText('Could not load users.')).toBeVisible();
  await button('Retry').click();
  await expect(button(/Owen Pratt/)).toBeVisible();
  const field = (name: string) => page.getByRole('textbox', { name, exact: true });
  const alert = (words: string) => expect(page.getByRole('alert').getByText(words)).toBeVisible();

  await button('New user').click();
  await button('Create').click();
  await alert('Please enter a name.');
  await field('First Name').fill('Noor');
  // This address is already in use, but the complaint about it comes with the third press on
  // Create, once the name and the pay are accepted.
  await field('Email').fill('owen@example.com');
  await field('Password').fill('velmora');
  await field('Hourly Pay').fill('18 an hour');
  await button('Create').click();
  await alert('Please enter the hourly pay as 18.50.');
  // A comma works as the decimal mark: '18,50' is stored as 18.5 and later shown as '$18.5'.
  await field('Hourly Pay').fill('18,50');
  await button('Role: Select role…').click();
  await button('Installer').click();
  await page.getByRole('checkbox', { name: 'Corvane Factory' }).click();
  await button('Create').click();
  await alert('The email has already been taken.');

  // The new member is stored, but their workstations can't be saved. The next press only repeats
  // that part.
  await field('Email').fill('noor@example.com');
  server.fail('POST', /admin\/\d+\/workstations$/, 500, { body: { message: 'Busy. Try again.' } });
  await button('Create').click();
  await alert('Busy. Try again.');
  await button('Save').click();
  await expect(field('Email')).toBeHidden();
  // `filter` instead of `find`, so that a second member with this address, created by the repeated
  // save, would make the comparison fail.
  const noor = server.world.staff.filter(({ email }) => email === 'noor@example.com');
  expect(noor).toMatchObject([{ name: 'Noor', role: { name: 'Installer' }, spaces: [5] }]);

  await page.getByLabel('Search users...').fill('noor');
  await expect(button(/Owen Pratt/)).toBeHidden();
  await button(/Noor Installer · Corvane Factory/).click();
  await expect(page.getByText('$18.5')).toBeVisible();
  await button('Edit user').click();
  await button('Company Phone Number: No company number').click();
  await button('+1 (773) 555-0142').click();
  // A colleague changes another field in the meantime.
  const file = server.world.staffFiles.get(noor[0]!.id)!;
  // Changes the server's record while the form is open with the old data. Saving must not write
  // the old phone number back, which the last line of the test checks.
  Object.assign(file, { phone: '+13125550199' });
  server.fail('PUT', '/admin/twilio/company-numbers/3/assign-user', 500);
  await button('Save').click();
  await expect(page.getByRole('alert')).toBeVisible();
  // The first save failed at the company number, so this press has to assign it.
  await button('Save').click();
  await expect(button(/Company number \+1 \(773\) 555-0142/)).toBeVisible();
  expect(server.world.companyNumbers[2]!.assigned_person_id).toBe(noor[0]!.id);
  expect(server.world.staffFiles.get(noor[0]!.id)).toMatchObject({ phone: '+13125550199' });
});

test('a right is taken from a role, and one that can’t be saved comes back', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness(DANA, '/business/roles');
  await page.getByRole('button', { name: /Upholsterer/ }).click();
  const right = (name: string) => page.getByRole('checkbox', { name, exact: true });
  await expect(page.getByText('16 modules · 0 full · 9 partial')).toBeVisible();

  // Both changes are sent at the same time, and only one succeeds.
  const goOn = server.hold('/admin/roles/permissions');
  await right('Files: read').click();
  // Read was the role's only right on Files, so that module is no longer partial: 9 becomes 8. The
  // count changes while the request is still held.
  await expect(page.getByText('16 modules · 0 full · 8 partial')).toBeVisible();
  // Set up after the first change was sent, so the refusal meets the second one.
  server.fail('POST', '/admin/roles/permissions', 403);
  // The message goes away by itself, so the page watches for it to be in the viewport.
  const refused = page.waitForFunction(() => {
    const alert = document.querySelector('[role=alert]');
    if (!alert?.textContent.startsWith('Could not save permission.')) return false;
    // Some part of the alert must lie inside the window. One at -60 to -10 px is in the document
    // but still above the top edge, so the wait goes on.
    const { top, bottom } = alert.getBoundingClientRect();
    return bottom > 0 && top < window.innerHeight;
  });
  await right('Work orders: read').click();
  await refused;
  await readFailure(page);
  await expect(right('Work orders: read')).toBeChecked();
  goOn();
  // The box is enabled again once its held request is answered. From then on, the missing check
  // mark shows what was saved, and that the other refusal didn't undo it.
  await expect(right('Files: read')).toBeEnabled();
  await expect(right('Files: read')).not.toBeChecked();

  await arriveAt(page, '/business/roles');
  await arriveAt(page, '/business/roles/7');
  // The role's screen opened earlier may still be in the document with the same boxes, so `last()`
  // takes those of the new one.
  await expect(right('Work orders: read').last()).toBeChecked();
  await expect(right('Files: read').last()).not.toBeChecked();
});

test('a colleague is found from their chat, and only those in charge change anything', async ({
  openBusiness,
}) => {
  const page = await openBusiness(
    'owen@example.com',
    '/business/chat/104?kind=direct&category=team&name=Dana%20Whitfield',
  );
  const button = (name: string) => page.getByRole('button', { name });
  await button("Open Dana Whitfield's profile").click();
  await expect(page.getByText('Administrator  ·  Corvane Chicago')).toBeVisible();
  // An element that isn't drawn yet also counts as hidden. The line with the role, awaited above,
  // ensures that the profile is there before these checks.
  await expect(page.getByText('Compensation')).toBeHidden();
  await expect(button('Edit user')).toBeHidden();
  await expect(button('Change photo')).toBeHidden();

  await arriveAt(page, '/business/roles/20');
  await expect(page.getByText('Read-only')).toBeVisible();
  await expect(page.getByRole('checkbox', { name: 'Files: read' })).toBeDisabled();
});
