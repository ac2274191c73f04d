/*
 * Corrects a contact's phone and email from a message thread and checks that other screens show
 * and use the new values. The order and the company are opened first, so that the old address has
 * already been read when the correction is made. Afterwards the thread, the opportunity, the
 * company and the order are visited again, and a text message and a proposal show which values are
 * really used.
 */
import { arriveAt, button, passingWords } from './app';
import { expect, test } from './test';

test('what is corrected from a thread is used at once by all that was read before', async ({
  openBusiness,
  server,
}) => {
  const phone = '+1 312 555 0199';
  const email = 'ada@banquet.example.com';
  const page = await openBusiness('dana@example.com', '/business/orders/1041?tab=contact');
  const shows = (words: string) => expect(page.getByText(words).last()).toBeVisible();
  await shows('ada@example.com');
  const openCompany = async () => {
    await arriveAt(page, '/business/companies/9');
    await page.getByRole('tab', { name: 'Contacts' }).click();
  };
  await openCompany();
  await shows('ada@example.com');

  await arriveAt(page, '/business/opportunities/31');
  await button(page, 'SMS').click();
  await button(page, "Open Ada Byrne's profile").click();
  await button(page, 'Edit').click();
  const field = (name: string) => page.getByRole('textbox', { name, exact: true });
  await field('Phone').fill(phone);
  await field('Email').fill(email);
  await button(page, 'Save').click();
  // The hidden field shows that the form has closed, so going back doesn't interrupt the saving.
  await expect(field('Phone')).toBeHidden();

  await page.goBack();
  await field('Message - SMS').fill('Is this your new number?');
  await button(page, 'Send').click();
  const { firmMessages, firmLogs } = server.world;
  // The tap on Send returns before the message has reached the server, so its recipient is checked
  // repeatedly.
  await expect.poll(() => firmMessages.entries.at(-1)!.to).toBe(phone);

  await page.goBack();
  await expect(button(page, 'SMS')).toBeVisible();
  await shows(email);
  await openCompany();
  await shows(email);

  await arriveAt(page, '/business/orders/1041?tab=contact');
  await shows(phone);
  await page.getByRole('tab', { name: 'Proposal' }).click();
  await button(page, 'Send proposal to client').click();
  // The wait starts before the tap, since the message may show only briefly.
  const sent = passingWords(page, 'Proposal sent to 1 recipient(s)');
  await button(page, 'Send proposal').click();
  await sent;
  // The page names no address in its message, so the server's first delivery entry has to prove
  // where the proposal went.
  const { subject, recipient_email } = firmLogs.deliveries[0]!;
  expect([subject, recipient_email]).toEqual(['Proposal for order #1041', email]);
});
