/*
 * Exercises the settings of a business: profile, password, notifications, integrations and
 * careers. Apart from the first test, which goes through them as a user would, the tests are about
 * timing: an answer is held on `server` while the user types, clicks or moves on, then let go, and
 * the latest input has to win. What the server received or keeps is checked besides the screen,
 * because the screen alone could show a choice that was never saved.
 */
import type { Page } from '@playwright/test';

import { arriveAt, enterBusiness, signInByHand } from './app';
import { expect, test } from './test';

const dana = 'dana@example.com';

/**
 * Ties the lookups to one page. Fields are matched exactly because "New Password" is also part of
 * "Confirm New Password".
 */
const toolsOf = (page: Page) => ({
  button: (name: string) => page.getByRole('button', { name, exact: true }),
  entry: (name: string) => page.getByRole('link', { name }),
  field: (name: string) => page.getByRole('textbox', { name, exact: true }),
  dismiss: (title: string) =>
    page.getByRole('alertdialog', { name: title }).getByText('OK').click(),
});

test('staff change their profile, their password and their notifications, and sign out', async ({
  openAs,
  server,
}) => {
  const page = await openAs(dana, '/negocio/4');
  const { button, entry, field, dismiss } = toolsOf(page);
  await button('Settings').click();

  await entry('My Profile').click();
  await field('Phone').fill('+1 312 555 0177');
  await button('Save changes').click();
  await dismiss('Saved');
  // With everything saved there is nothing left to send, so the button has to be off until the
  // next change.
  await expect(button('Save changes')).toBeDisabled();

  // One letter is wrong here. The form can't know that, so the error has to come from the server,
  // after the form's own check of the two new passwords.
  await field('Current Password').fill('velmore');
  await field('New Password').fill('seams and staples');
  // The last letter is missing, which is enough to keep the button off.
  await field('Confirm New Password').fill('seams and staple');
  await expect(page.getByText('Passwords do not match.')).toBeVisible();
  await expect(button('Update password')).toBeDisabled();
  await field('Confirm New Password').fill('seams and staples');
  await button('Update password').click();
  await expect(page.getByText('The current password is incorrect.')).toBeVisible();
  await dismiss('Error');
  await field('Current Password').fill('velmora');
  await button('Update password').click();
  await dismiss('Success');
  await expect(field('New Password')).toHaveValue('');
  await button('Go back').click();

  await entry('Notifications').click();
  const paid = page.getByRole('switch', { name: 'Invoice paid' });
  await expect(paid).toBeChecked();
  await paid.click();
  await expect(page.getByText('Saving…')).toBeHidden();
  // Leaving and coming back shows that the switch was saved and not merely drawn in its new
  // position.
  await button('Go back').click();
  await entry('Notifications').click();
  await expect(paid).not.toBeChecked();
  await button('Go back').click();
  await entry('My Profile').click();
  await expect(field('Phone')).toHaveValue('+1 312 555 0177');
  await button('Go back').click();

  await entry('Integrations').click();
  await entry('Gmail').click();
  await expect(page).toHaveURL(/\/business\/email\?provider=gmail$/);
  await button('Go back').click();
  await button('Go back').click();

  await button('Sign out').click();
  // Signing in with the new password proves that the server took it.
  await signInByHand(page, dana, 'seams and staples');
});

test('what is typed into the profile stays over a save and the session, until one goes back', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness(dana, '/business/settings');
  const { button, entry, field, dismiss } = toolsOf(page);
  await entry('My Profile').click();
  await field('Instagram').fill('instagram.com/danabooths');
  // The first save stays open while the phone number is typed. Its answer must not put the old
  // number back into the field.
  const answer = server.hold('/admin/settings/my-profile');
  await button('Save changes').click();
  await field('Phone').fill('+1 312 555 0177');
  answer();
  await dismiss('Saved');
  await expect(field('Phone')).toHaveValue('+1 312 555 0177');

  server.fail('PUT', '/admin/settings/my-profile', 500);
  await button('Save changes').click();
  await dismiss('Error');
  await expect(field('Phone')).toHaveValue('+1 312 555 0177');
  const sent = server.requests.filter(({ method }) => method === 'PUT');
  // Each save sends only what differs from the stored profile. The link was saved by the first
  // request, so the second carries the phone number alone, and it is listed although it failed.
  expect(sent.map(({ body }) => body)).toEqual([
    { workstation_id: 4, instagram_link: 'instagram.com/danabooths' },
    { workstation_id: 4, phone: '+1 312 555 0177' },
  ]);

  // The number is still unsaved at this point, so it has to outlast both the refused request and
  // the new sign-in.
  server.world.sessions.tokens.clear();
  await button('Save changes').click();
  await signInByHand(page, dana);
  await enterBusiness(page, 4);
  await arriveAt(page, '/business/settings/my-profile');
  await expect(field('Phone')).toHaveValue('+1 312 555 0177');

  // Going back is what discards unsaved input: the phone returns to its stored value, while the
  // link, which had been saved, stays.
  await button('Go back').click();
  await entry('My Profile').click();
  await expect(field('Instagram')).toHaveValue('instagram.com/danabooths');
  await expect(field('Phone')).toHaveValue('+13125550300');
});

test('the latest choice of notifications is the one that is kept', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness(dana, '/business/settings/notifications');
  // The group narrows the search to one notification, as a channel's name alone doesn't say which
  // notification it is for.
  const channel = (name: string) =>
    page.getByRole('group', { name: 'Invoice paid' }).getByRole('checkbox', { name });
  // A function, so that every poll looks the entry up again and doesn't hold on to one that a save
  // may have replaced.
  const paid = () => server.world.firmSettings.preferences.get(104)![1]!.templates![1];
  const path = '/admin/settings/notifications';

  await expect(channel('SMS')).not.toBeChecked();
  // All three clicks fall while the answers are held. SMS goes on and off again and Push goes on,
  // so the server has to end with Push on and SMS off, whatever the order of the answers.
  const answer = server.hold(path);
  await channel('SMS').click();
  await channel('Push').click();
  await channel('SMS').click();
  answer();
  await expect.poll(paid).toMatchObject({ send_email: true, send_push: true, send_sms: false });

  // Retry has to send the choice that failed: Email ends up off, and Push keeps its earlier
  // setting.
  server.fail('PUT', path, 500);
  await channel('Email').click();
  await page.getByRole('button', { name: 'Retry' }).click();
  await expect.poll(paid).toMatchObject({ send_email: false, send_push: true });
  await expect(page.getByRole('button', { name: 'Retry' })).toBeHidden();

  // A user who leaves the screen and returns sees the new setting, even while it is still being
  // saved.
  const arrive = server.hold(path);
  await channel('SMS').click();
  await page.getByRole('button', { name: 'Go back' }).click();
  await page.getByRole('link', { name: 'Notifications' }).click();
  await expect(channel('SMS')).toBeChecked();
  arrive();
  await expect.poll(paid).toMatchObject({ send_email: false, send_push: true, send_sms: true });
});

test('what becomes of one list of the careers never shows in the other', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness(dana, '/business/settings');
  // Both lists are held before the screen opens, so the test decides which one is answered first.
  const [endJobs, endApplications] = [
    server.hold('/admin/careers/jobs'),
    server.hold('/admin/careers/applications'),
  ];
  server.fail('GET', '/admin/careers/jobs', 500);
  await page.getByRole('link', { name: 'Careers' }).click();
  // The wait is set up before the jobs are released, so their refusal can't slip by unnoticed.
  const refused = page.waitForResponse(/careers\/jobs/);
  await page.getByRole('tab', { name: 'Applications' }).click();
  endJobs();
  await refused;
  // The jobs have failed by now, but this tab still waits for its own list and must show neither
  // an error nor an empty result.
  await expect(page.getByText('Loading…')).toBeVisible();
  endApplications();
  await expect(page.getByText('Noemi Vargas')).toBeVisible();
  // The failure was meant for one request, so returning to the tab has to fetch the jobs again.
  await page.getByRole('tab', { name: 'Jobs' }).click();
  await expect(page.getByText('Part Time · Corvane Chicago')).toBeVisible();
});
