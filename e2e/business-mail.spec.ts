import { goTo } from './app';
import { expect, test } from './test';

const INBOX = '/business/email?provider=gmail';

test('a mail is read, answered from a template, starred, archived; others go to the trash', async ({
  openBusiness,
  server,
}) => {
  const { letters } = server.world.gmail;
  const labels = (subject: string) =>
    letters.find((letter) => letter.subject === subject)!.labels.map(({ label_id }) => label_id);
  const page = await openBusiness('dana@example.com', INBOX);
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  const row = (text: string) => page.getByRole('button').filter({ hasText: text }).first();

  await row('On its way').click();
  const mail = page.frameLocator('iframe[title="Message"]');
  await expect(mail.getByText('They should arrive on Thursday.')).toBeVisible();
  await button('Star').click();
  await expect(button('Remove star')).toBeVisible();

  await button('Reply').click();
  await expect(page.getByLabel('To', { exact: true })).toHaveValue('orders@hartwell.example.com');
  await page.getByRole('textbox', { name: 'Message' }).fill('');
  await button('Insert template').click();
  await button(/^Estimate, second try/).click();
  // The server sends the mail, but its response is lost. The app finds the mail in the mailbox.
  server.fail('POST', '/admin/gmail/reply', 0, { stored: true });
  await button('Send').dblclick();
  await expect(page.getByRole('textbox', { name: 'Message' })).toBeHidden();
  const sent = letters.filter((letter) => letter.to.includes('orders@hartwell.example.com'));
  expect(sent).toMatchObject([
    {
      subject: 'Re: Your order HM-20418 is on its way',
      body_plain: expect.stringMatching(/^Hello \{\{client_name\}\}, did you have/),
    },
  ]);

  await button('Archive').click();
  await expect(page.getByRole('heading', { name: 'Gmail' })).toBeVisible();
  await expect(page.getByText('On its way')).toHaveCount(0);
  expect(labels('Your order HM-20418 is on its way')).toEqual(['CATEGORY_UPDATES', 'STARRED']);

  await page.getByRole('checkbox', { name: 'Select the mail of Lakeside Foam & Fill' }).click();
  await row('Notes from Monday').click();
  await button('Move to trash').first().click();
  await expect(page.getByText('2 email(s)')).toBeVisible();
  await button('Confirm').click();
  await expect(page.getByText('2 selected')).toBeHidden();
  await expect(page.getByText('Notes from Monday')).toBeHidden();
  expect([labels('Invoice 8841'), labels('Notes from Monday')]).toEqual([
    ['INBOX', 'STARRED', 'TRASH'],
    ['INBOX', 'Team_notes', 'TRASH'],
  ]);
});

test('a mailbox of one’s own is connected on Google’s page, and chosen', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness('dana@example.com', `${INBOX}&accounts=1`);
  const opened = page.context().waitForEvent('page');
  await page.getByRole('button', { name: 'Connect Gmail / Workspace' }).click();
  const google = await opened;
  const closed = google.waitForEvent('close');
  await google.getByRole('button', { name: 'Allow' }).click();
  await closed;

  await page.getByRole('button', { name: 'Corvane Chicago', exact: true }).click();
  const release = server.hold('/admin/gmail/emails');
  await page.getByText('dana@example.com').click();
  // While the new mailbox is loading, the mails of the previous one are hidden.
  await expect(page.getByText('Loading email…')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Archive' })).toHaveCount(0);
  release();
  await expect(page.getByText('Keys to the showroom')).toBeVisible();
  expect(
    server.requests.findLast(({ path }) => path === '/admin/gmail/emails')!.query,
  ).toMatchObject({ account_type: 'personal', account_id: '1104', folder: 'INBOX' });
});

test('a template is only changed once it is there, and forgets what was given up', async ({
  openBusiness,
  server,
}) => {
  const { emailTemplates } = server.world;
  server.fail('GET', '/admin/email-templates', 500, { body: { message: 'Not now.' } });
  const page = await openBusiness('dana@example.com', '/business/email-templates/2');
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await expect(page.getByText('Not now.')).toBeVisible();
  await expect(button('Save')).toBeHidden();
  await button('Retry').click();

  await page.getByLabel('Name').fill('Given up');
  await button('Go back').click();
  await page.getByText('Estimate, second try').click();
  await expect(page.getByLabel('Name')).toHaveValue('Estimate, second try');
  await button('{{current_year}}').click();
  await page.getByLabel('Name').fill('Estimate, third try');
  emailTemplates[1]!.subject = 'Third time lucky';
  await button('Save').click();
  await expect(page.getByText('Estimate, third try')).toBeVisible();
  expect(emailTemplates[1]).toMatchObject({
    name: 'Estimate, third try',
    subject: 'Third time lucky',
    body: expect.stringMatching(/\{\{order_total\}\}\.\{\{current_year\}\}$/),
    description: null,
    workstation_id: 4,
  });

  // A URL from outside the app can contain an invalid id.
  await goTo(page, '/business/email-templates/1%2F..%2F2');
  await expect(page.getByText('Template not found')).toBeVisible();
  await expect(button('Delete')).toBeHidden();
});
