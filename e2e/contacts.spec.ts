/*
 * Follows a contact through search, correction, reassignment, change of company and the wallet,
 * checking both the page and the server's records. The tests share no state of their own: each
 * opens a fresh page with openBusiness and works on seeded contacts, chiefly ids 1 and 9, which
 * sit at indexes 0 and 8. Several of them make the server fail, wait or return old data just
 * before a click, to show that the page keeps the user's input and tells the truth about what was
 * stored.
 */
import { arriveAt, passingWords } from './app';
import { expect, test } from './test';

test('a customer is found, corrected, visited and written to', async ({ openBusiness, server }) => {
  const page = await openBusiness('dana@example.com', '/business/contacts');
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  const tab = (name: string) => page.getByRole('tab', { name });
  await expect(tab('Lead')).toBeVisible();
  await page.getByLabel('Search by name, email or phone').fill('byrne');
  await expect(page.getByText('Contacts (1)')).toBeVisible();
  await button(/Ada Byrne/).click();

  await button('Edit').click();
  const phone = page.getByRole('textbox', { name: 'Phone' });
  await phone.fill('+1 312 555 0199');
  // The first save fails and the form must stay open with the typed number, since the second click
  // on Save sends it without it being typed again.
  server.fail('PUT', '/admin/client/9', 500);
  await button('Save').click();
  await expect(page.getByText('The contact could not be updated. Try again.')).toBeVisible();
  await button('Save').click();
  await expect(phone).toBeHidden();
  await expect(button('+1 312 555 0199')).toBeVisible();
  expect(server.world.contacts[8]).toMatchObject({ phone: '+1 312 555 0199', status: 1 });
  await button('Go back').click();
  // The list has to show the new number too, so a list kept from before the edit would not match
  // here.
  await button(/Ada Byrne[^]*0199/).click();

  await tab('Calendar').click();
  await button('Add event').click();
  await expect(button('Remove Ada Byrne')).toBeVisible();
  await button('Create event').click();
  await expect(page.getByText('Meeting with Ada Byrne')).toBeVisible();

  await tab('Contact').click();
  // A colleague has just corrected the phone number.
  server.world.contacts[8]!.phone = '+1 312 555 0222';
  // The number was changed behind the page's back, so 0222 in the URL shows that it is read afresh
  // and not taken from what was loaded earlier. The profile opened next must show it as well.
  await button('Message').click();
  await expect(page).toHaveURL(/0222/);
  await button("Open Ada Byrne's profile").click();
  await expect(button('+1 312 555 0222')).toBeVisible();
  await button('Call').click();
  await expect(page.getByRole('alertdialog', { name: 'Calling unavailable' })).toBeVisible();
});

test('a contact is taken over from a colleague, and given back', async ({
  openBusiness,
  server,
}) => {
  const contact = server.world.contacts[0]!;
  const page = await openBusiness('dana@example.com', '/business/contacts/1?tab=tasks');
  const button = (name: string) => page.getByRole('button', { name });
  await expect(page.getByRole('tab', { name: 'Tasks' })).toHaveAttribute('aria-selected', 'true');

  await button('Contact actions').click();
  await expect(page.getByText('Assigned to Miriam Castellanos')).toBeVisible();
  server.fail('PUT', '/admin/client/1', 500);
  await button('Reassign to me').click();
  await page.getByRole('alertdialog', { name: 'Could not update' }).getByText('OK').click();
  // After a failed takeover the contact still belongs to person 201, the colleague named in the
  // menu. Success below sets 104, the signed-in user, and a release sets null.
  expect(contact.project_manager_person_id).toBe(201);

  await button('Contact actions').click();
  // Watching begins before the click, as the notice may be gone again by the time the click has
  // returned.
  const taken = passingWords(page, 'The contact is yours now.');
  await button('Reassign to me').click();
  await taken;
  expect(contact.project_manager_person_id).toBe(104);
  await button('Contact actions').click();
  const released = passingWords(page, 'The contact is back in the shared pool.');
  await button('Release contact').click();
  await released;
  expect(contact.project_manager_person_id).toBeNull();
});

test('a form that is open stays when the banner about an earlier action comes', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness('dana@example.com', '/business/contacts/1');
  const button = (name: string) => page.getByRole('button', { name });
  await button('Contact actions').click();
  // The hold is limited to PUT so that reads of the same path are still answered while the
  // takeover waits.
  const answer = server.hold('/admin/client/1', { method: 'PUT' });
  await button('Reassign to me').click();
  await button('Edit').click();
  const phone = page.getByRole('textbox', { name: 'Phone' });
  await phone.fill('+1 312 555 0199');
  const taken = passingWords(page, 'The contact is yours now.');
  // The answer arrives with the form open and a number typed but not saved. If the form were
  // rebuilt from the returned contact, the typed value would be lost.
  answer();
  await taken;
  await expect(phone).toHaveValue('+1 312 555 0199');
});

test('a contact leaves a company for another one', async ({ openBusiness, server }) => {
  const page = await openBusiness('dana@example.com', '/business/contacts/9');
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  const named = page.getByText('Casa Verano Restaurant and Banquet Hall');
  // The company's name appears twice on the page, so both places must be cleared on removal and
  // both filled by the new company.
  await expect(named).toHaveCount(2);

  // The removed company stays hidden, even if a refetch still returns it.
  const record = { data: { ...server.world.contacts[8] } };
  await button('Remove company').click();
  // The record was copied before the removal, so its company field still names the old one. Set
  // before the confirming click, this reply makes a later read contradict what the user has just
  // done.
  server.answer('/admin/client/9', record);
  // The exact match keeps longer texts in the dialog that contain “Remove” from being picked.
  await page.getByRole('alertdialog').getByText('Remove', { exact: true }).click();
  await expect(page.getByText('No company linked')).toBeVisible();
  await expect(named).toHaveCount(0);

  await button('Assign a company').click();
  await button(/Lumen Diner/).click();
  await expect(page.getByText('Lumen Diner')).toHaveCount(2);
  expect(server.world.contacts[8]!.company!.name).toBe('Lumen Diner');
});

test('what names no contact, and what can’t be read, says so', async ({ openBusiness, server }) => {
  const page = await openBusiness('dana@example.com', '/business/contacts/abc');
  await expect(page.getByText('Contact not found')).toBeVisible();
  // The failure is spent on the first load, so Retry gets the real transactions.
  server.fail('GET', '/admin/contact/9/wallet/transactions', 500);
  await arriveAt(page, '/business/contact-wallet/9');
  await expect(page.getByText('Could not load the wallet.')).toBeVisible();
  await page.getByRole('button', { name: 'Retry' }).click();
  await expect(page.getByText('$4,795', { exact: true })).toBeVisible();
});
