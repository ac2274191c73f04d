import type { Page } from '@playwright/test';

import { button, choosePhoto, dialog } from './app';
import { expect, test } from './test';
import { receiveText } from '../server/modules/firm-messages';
import type { StandIn } from '../server/stand-in';

const DANA = 'dana@example.com';
const ADA = '+13125550147';
const INBOX = '/business/communications';

async function openAda(page: Page) {
  await page.getByRole('button', { name: /Ada Byrne/ }).click();
  await expect(page.getByText('Can we have 24 instead of 22?').last()).toBeVisible();
}

const draft = (page: Page) => page.getByRole('textbox', { name: 'Message - SMS' });

async function attach(page: Page, what: string) {
  await button(page, 'Attach').click();
  await button(page, what).click();
}

/** Sends a text that fails only after its thread was left, so that the alert about it always appears. */
async function sendAndLeave(page: Page, server: StandIn, text: string) {
  const arrive = server.hold('/admin/twilio/sms/send');
  await draft(page).fill(text);
  await button(page, 'Send').click();
  await button(page, 'Go back').click();
  await expect(draft(page)).toBeHidden();
  arrive();
  await dialog(page, 'Message not sent').getByText('Not now').click();
}

test('photos, mails, notes and answers stand in one thread, in their order', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness(DANA, INBOX);
  await openAda(page);
  await button(page, 'Call').click();
  await expect(page.getByRole('alertdialog')).toContainText('Calling unavailable');
  await button(page, 'OK').click();

  // A photo that couldn't be sent stays in the thread with its text. After the retry, the app
  // notices that the photo has arrived, although the response is lost.
  await draft(page).fill('Like these?');
  server.fail('POST', '/admin/twilio/sms/send', 500);
  await choosePhoto(page, () => attach(page, 'Photos & videos'));
  await expect(page.getByRole('alertdialog')).toContainText('Send failed');
  await button(page, 'OK').click();
  await expect(draft(page)).toHaveValue('');
  server.fail('POST', /sms\/send$/, 0, { stored: true });
  await page.getByRole('button', { name: 'Message not delivered' }).click();
  const photos = () =>
    server.world.firmMessages.entries.filter(({ body }) => body === 'Like these?');
  await expect.poll(photos).toMatchObject([{ num_media: 1, to: ADA }]);
  await expect(page.getByText('Like these?')).toHaveCount(1);

  await attach(page, 'Email');
  await page.getByRole('textbox', { name: 'Subject' }).fill('Two more booths');
  await page.getByRole('textbox', { name: 'Message' }).fill('The new price is attached.');
  server.fail('POST', '/admin/gmail/send', 500);
  await button(page, 'Send').click();
  await button(page, 'OK').click();
  await button(page, 'Send').click();
  await expect(page.getByRole('textbox', { name: 'Subject' })).toHaveValue('');
  await button(page, 'Back to conversation').click();

  await attach(page, 'New Note');
  await page.getByRole('textbox', { name: 'New note' }).fill('Pays by card.');
  await button(page, 'Save').click();
  await button(page, 'OK').click();

  receiveText(server.world, ADA, 'The second one, please.');
  await expect(page.getByText('The second one, please.')).toBeVisible();
  const told = ['Like these?', 'Two more booths', 'Pays by card.', 'The second one, please.'];
  const places = told.map(async (text) => (await page.getByText(text).boundingBox())!.y);
  const heights = await Promise.all(places);
  expect(heights).toEqual([...heights].sort((a, b) => a - b));

  // A message that arrived while its thread was open isn't counted as unread.
  await button(page, 'Go back').click();
  const row = page.getByRole('button', { name: /Ada Byrne.*The second one, please./s });
  await expect(row).toBeVisible();
  await expect(row).not.toContainText(/\d$/);
});

test('a text that did not go out waits in its thread, for whom it was written to', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness(DANA, INBOX);
  await openAda(page);
  for (const text of ['In quiet hours', 'A refused one']) {
    await sendAndLeave(page, server, text);
    await openAda(page);
  }
  await expect(page.getByText(/^Quiet hours — it's 21:40 in America\/New York/)).toBeVisible();
  const undelivered = page.getByRole('button', { name: 'Message not delivered' });
  await expect(undelivered).toHaveCount(1);

  // The failed message is also shown after another company number is selected.
  await button(page, '+1 (312) 555-0140').click();
  await page.getByText('Deliveries').click();
  await expect(page.getByText('Can we have 24 instead of 22?')).toBeHidden();
  await expect(undelivered).toHaveCount(1);
  await expect(page.getByText('A refused one')).toBeVisible();

  server.fail('POST', '/admin/twilio/sms/send', 500);
  const arrive = server.hold('/admin/twilio/sms/send');
  await draft(page).fill('On our way');
  await button(page, 'Send').click();
  await button(page, 'Go back').click();
  await openAda(page);
  await expect(page.getByText('On our way')).toHaveCount(1);
  await button(page, 'Go back').click();
  arrive();
  await expect(page.getByRole('alertdialog')).toContainText(/Message not sent.*Ada Byrne/s);
  await button(page, 'Not now').click();
  await openAda(page);
  await expect(undelivered).toHaveCount(2);
  // A message that was rejected because of the legal quiet hours offers no retry.
  await expect(page.getByText('In quiet hours')).toBeVisible();
  await page.getByText('On our way').click();
  await expect(undelivered).toHaveCount(1);
  const sent = server.world.firmMessages.entries.filter(({ body }) => body === 'On our way');
  expect(sent).toHaveLength(1);
});

test('a refused text can be removed, and a scheduled photo is announced', async ({
  openBusiness,
}) => {
  const page = await openBusiness(DANA, INBOX);
  await openAda(page);
  await draft(page).fill('In quiet hours');
  await button(page, 'Send').click();
  await button(page, 'Remove unsent message').click();
  await expect(page.getByText('In quiet hours')).toBeHidden();

  await draft(page).fill('A scheduled one');
  await choosePhoto(page, () => attach(page, 'Photos & videos'));
  await expect(dialog(page, 'Scheduled, not sent')).toContainText('It goes out tomorrow');
});

test('a quick reply is saved although the others couldn’t be read, and is there to use', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness(DANA, INBOX);
  await openAda(page);
  server.fail('GET', '/admin/twilio/templates', 500);
  await attach(page, 'Quick Replies');
  await expect(page.getByText('Could not load templates.')).toBeVisible();
  await button(page, 'New').click();
  await page.getByPlaceholder('Message…').fill('We are closed today.');
  await button(page, 'Save quick reply').click();
  await expect(page.getByText('Could not load templates.')).toBeHidden();
  await page.getByRole('button', { name: /We are closed today/ }).click();
  await expect(draft(page)).toHaveValue('We are closed today.');
});

test('a new message keeps its number until it has gone out', async ({ openBusiness, server }) => {
  const page = await openBusiness(DANA, INBOX);
  const to = page.getByRole('textbox', { name: 'To' });
  await button(page, 'New message').click();
  await to.fill('+1 312 555 0999');
  server.fail('POST', '/admin/twilio/sms/send', 500);
  await sendAndLeave(page, server, 'Is this the diner?');

  await button(page, 'New message').click();
  const undelivered = page.getByRole('button', { name: 'Message not delivered' });
  await expect(undelivered).toBeVisible();
  await expect(to).toHaveValue('+1 312 555 0999');
  await expect(draft(page)).toHaveValue('');
  await to.fill('+1 312 555 0998');
  await expect(undelivered).toBeHidden();
  await to.fill('+1 312 555 0999');
  await undelivered.click();
  await expect(undelivered).toBeHidden();
  await button(page, 'Go back').click();
  await button(page, 'New message').click();
  await expect(to).toHaveValue('');
});

test('a mail from a thread begins with its contact, and is another one once it is changed', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness(DANA, INBOX);
  await openAda(page);
  const field = (name: string) => page.getByRole('textbox', { name, exact: true });
  await attach(page, 'Email');
  const address = await field('To').inputValue();
  // When the sheet has opened, the message field gets the focus, unless the user is already typing
  // in another field.
  await field('To').clear();
  await field('To').pressSequentially('chef@example.com', { delay: 20 });
  await field('Message').fill('22 booths');
  server.fail('POST', '/admin/gmail/send', 0, { stored: true });
  await button(page, 'Send').click();
  await expect(field('Message')).toHaveValue('');
  await field('Message').fill('24 booths');
  await button(page, 'Send').click();
  await expect(field('Message')).toHaveValue('');
  await expect(field('To')).toHaveValue('chef@example.com');
  await button(page, 'Back to conversation').click();
  const sent = server.world.gmail.letters.slice(-2).map(({ body_plain }) => body_plain);
  expect(sent).toEqual(['22 booths', '24 booths']);

  await attach(page, 'Email');
  await expect(field('To')).toHaveValue(address);
});

test('a mail keeps its recipient while it is begun or being sent', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness(DANA, INBOX);
  await openAda(page);
  const field = (name: string) => page.getByRole('textbox', { name, exact: true });
  const close = () => button(page, 'Back to conversation').click();
  const sendAndClose = async () => {
    await attach(page, 'Email');
    const arrive = server.hold('/admin/gmail/send');
    await button(page, 'Send').click();
    await close();
    arrive();
  };
  await attach(page, 'Email');
  await field('To').fill('supplier@example.com');
  await close();
  await attach(page, 'Email');
  await expect(field('To')).toHaveValue('supplier@example.com');
  await field('Message').fill('What do 24 frames cost?');
  await close();
  await button(page, 'Go back').click();
  await openAda(page);

  server.fail('POST', '/admin/gmail/send', 500);
  await sendAndClose();
  await button(page, 'OK').click();
  await sendAndClose();
  await expect(draft(page)).toHaveValue('');
  const toSupplier = { body: { to: ['supplier@example.com'] } };
  const sent = server.requests.filter(({ path }) => path.endsWith('gmail/send'));
  expect(sent).toMatchObject([toSupplier, toSupplier]);
  await attach(page, 'Email');
  await expect(field('To')).toHaveValue('ada@example.com');
});

test('a mail goes from one’s own mailbox to whom it names, also from a thread that is open twice', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness(DANA, INBOX);
  await openAda(page);
  await button(page, "Open Ada Byrne's profile").click();
  await button(page, 'Message').click();
  const field = (name: string) => page.getByRole('textbox', { name, exact: true });
  server.world.gmail.personal.push({ id: 1, email: 'dana@mail.example.com', person: 104 });
  const mailboxesArrive = server.hold('/admin/user-gmail/accounts');
  await attach(page, 'Email');
  await field('To').fill('supplier@example.com');
  await field('Message').fill('What do 24 frames cost?');
  await expect(button(page, 'Send')).toBeDisabled();
  mailboxesArrive();
  await button(page, 'Send').click();
  await expect(field('Message')).toHaveValue('');
  await field('Message').fill('And 30?');
  await button(page, 'Send').click();
  await expect(field('Message')).toHaveValue('');
  const toSupplier = { body: { to: ['supplier@example.com'], account_type: 'personal' } };
  const sent = server.requests.filter(({ path }) => path.endsWith('gmail/send'));
  expect(sent).toMatchObject([toSupplier, toSupplier]);
});

test('a thread stays with its contact when another one has the same number', async ({
  openBusiness,
  server,
}) => {
  const imani = server.world.contacts.find(({ name }) => name === 'Imani')!;
  imani.phone = ADA;
  const route = `${INBOX}/${encodeURIComponent(ADA)}?contactId=${imani.id}`;
  const page = await openBusiness(DANA, route);
  await expect(page.getByText('Can we have 24 instead of 22?').last()).toBeVisible();
  await expect(button(page, /^Open Imani/)).toBeVisible();
  await attach(page, 'Email');
  await expect(page.getByRole('textbox', { name: 'To' })).toHaveValue(imani.email!);
});

test('a text that arrived stands there once, though its answer was lost', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness(DANA, INBOX);
  await openAda(page);
  server.fail('POST', '/admin/twilio/sms/send', 0, { stored: true });
  await draft(page).fill('Did you get the drawing?');
  await button(page, 'Send').dblclick();
  const { entries } = server.world.firmMessages;
  await expect.poll(() => entries.at(-1)!.body).toBe('Did you get the drawing?');
  await expect(page.getByText('Did you get the drawing?')).toHaveCount(1);
  await expect(page.getByRole('button', { name: 'Message not delivered' })).toBeHidden();
});

test('a notification of a text leads to all that is known of who sent it', async ({
  openBusiness,
}) => {
  const page = await openBusiness(DANA, '/business/notifications');
  await page.getByRole('button', { name: /^Text message from Ada/ }).click();
  await expect(button(page, "Open Ada Byrne's profile")).toBeVisible();
  await expect(page.getByRole('button', { name: 'Tap to see email details' })).not.toHaveCount(0);
});

test('a thread goes by what is on file, also when that is corrected', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness(DANA, `${INBOX}/${encodeURIComponent(ADA)}?name=Theo%20Brandt`);
  const profile = button(page, "Open Ada Byrne's profile");
  await profile.click();
  await button(page, 'Edit').click();
  await page.getByRole('textbox', { name: 'Phone' }).fill('+1 312 555 0199');
  await page.getByRole('textbox', { name: 'Email' }).fill('ada@banquet.example.com');
  await button(page, 'Save').click();
  await expect(page.getByRole('textbox', { name: 'Phone' })).toBeHidden();
  await page.goBack();

  await expect(page.getByText('No messages yet')).toBeVisible();
  await draft(page).fill('Is this your new number?');
  await button(page, 'Send').click();
  const { entries } = server.world.firmMessages;
  await expect.poll(() => entries.at(-1)!.to).toBe('+1 312 555 0199');
  await attach(page, 'Email');
  await expect(page.getByRole('textbox', { name: 'To' })).toHaveValue('ada@banquet.example.com');
});
