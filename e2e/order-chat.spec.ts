/*
 * Follows the chat of an order through two people's browsers while one of them is added to the
 * team and later removed. The chat exists only once the team has a new member, so Dana's steps
 * come before Owen opens the order. Her messages are made to fail or are held up, to see what
 * becomes of the text in the field.
 */
import { arriveAt, choosePhoto, openOwen } from './app';
import { expect, test } from './test';

const OWEN = 105;

test('somebody joins the team of an order, and its chat', async ({
  openBusiness,
  server,
  browser,
}) => {
  const route = '/business/orders/1040?tab=team';
  const dana = await openBusiness('dana@example.com', route);
  // Exact names keep Remove, which confirms, apart from Remove Owen Pratt, which asks.
  const button = (name: string | RegExp) => dana.getByRole('button', { name, exact: true });
  await expect(dana.getByText('No chat for this order yet.')).toBeVisible();
  await button('Manage team members').click();
  await button('Add people').click();
  await dana.getByRole('checkbox', { name: 'Owen Pratt' }).click();
  await button('Add 1 to team').click();
  await expect(button('Remove Owen Pratt')).toBeVisible();
  await button('Close').click();
  await expect(dana.getByText('No messages yet')).toBeVisible();

  // Owen's page stays open from here on, so what Dana sends has to reach it without a reload.
  const owen = await openOwen(browser, server, route);
  await expect(owen.getByText('No messages yet')).toBeVisible();

  const field = dana.getByLabel('Type a message…');
  server.fail('POST', '/admin/chat/send-message', 500);
  await field.fill('We cut at nine.');
  await button('Send').click();
  await expect(dana.getByText('The message could not be sent.')).toBeVisible();
  await button('OK').click();
  await expect(field).toHaveValue('We cut at nine.');

  // Text that is typed while the message is being sent stays in the field.
  const release = server.hold('/admin/chat/send-message');
  await button('Send').click();
  await field.pressSequentially(' Bring the vinyl.');
  release();
  // Only the part that was sent is taken out, along with the space after it: "We cut at nine.
  // Bring the vinyl." becomes "Bring the vinyl."
  await expect(field).toHaveValue('Bring the vinyl.');
  await expect(owen.getByText('We cut at nine.')).toBeInViewport();
  // The failed attempt must not leave a second copy next to the message that was sent.
  await expect(dana.getByText('We cut at nine.')).toHaveCount(1);

  await owen.getByRole('button', { name: 'Attach' }).click();
  await choosePhoto(owen, () => owen.getByRole('button', { name: 'Photos & videos' }).click());
  await expect(button('velmora-logo.png')).toBeInViewport();
  await owen.context().close();

  await button('Manage team members').click();
  await button('Remove Owen Pratt').click();
  await button('Remove').click();
  await expect(button('Remove Owen Pratt')).toBeHidden();
  const chat = server.world.chat.groups.find(({ order }) => order === 1040)!;
  expect(chat.members).not.toContain(OWEN);

  // The draft belongs to the order's Team tab. It isn't shown if the same chat is opened from the
  // list of chats.
  await button('Close').click();
  await expect(field).toHaveValue('Bring the vinyl.');
  await arriveAt(dana, `/business/chat/${chat.id}`);
  await expect(dana.getByLabel('Message', { exact: true })).toHaveValue('');
});
