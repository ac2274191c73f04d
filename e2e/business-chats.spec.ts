/*
 * Tests the business area's list of chats: archiving by swipe, creating a room, the order of the
 * rows and a first message to a contact. The number passed to `drawAside` decides whether a swipe
 * archives at once or just uncovers a button. The second test leaves the list for a conversation
 * and returns, so it also checks what the list keeps.
 */
import { drawAside } from './finger';
import { expect, test } from './test';

test('a chat is put away and brought back, and a new room is there to write in', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness('dana@example.com', '/business/messages');
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  const cutting = button(/Cutting room/);
  await expect(cutting).toContainText('Owen: Table 2 is free from noon on.');

  // A long swipe archives the chat at once. If the server rejects that, the chat comes back.
  server.fail('POST', '/admin/chat/archived', 500);
  await drawAside(cutting, 250);
  await expect(page.getByRole('tab', { name: 'Archived 1' })).toBeHidden();
  await expect(cutting).toBeVisible();
  // The failure above was used up by the first swipe, so this one succeeds.
  await drawAside(cutting, 250);
  await expect(cutting).toBeHidden();
  await page.getByRole('tab', { name: /Archived/ }).click();
  // With 70 instead of 250, the swipe stops at showing the button, which then has to be pressed.
  await drawAside(cutting, 70);
  await button('Unarchive chat').click();
  await expect(page.getByText('No archived chats')).toBeVisible();

  await page.getByRole('tab', { name: /Rooms/ }).click();
  await button('New Room').click();
  await page.getByRole('textbox', { name: 'Room name' }).fill(' Spring fair ');
  await page.getByRole('checkbox', { name: 'Aisha Coleman' }).click();
  await button('Create').click();
  await button(/Spring fair/).click();
  await expect(button(/Open group info for Spring fair/)).toBeVisible();
});

test('customers and colleagues stand in one order, and a contact is written to for the first time', async ({
  openBusiness,
}) => {
  const page = await openBusiness('dana@example.com', '/business/messages');
  const names = page.getByText(/^(Ada Byrne|Owen Pratt|Cutting room|Ruth Whitlock|Nadia Hollis)$/);
  const order = ['Ada Byrne', 'Owen Pratt', 'Cutting room', 'Ruth Whitlock'];
  // Given an array, `toContainText` needs these names in this order but allows other rows between
  // them, so Nadia Hollis may appear anywhere.
  await expect(names.filter({ visible: true })).toContainText(order);

  await page.getByRole('tab', { name: /Clients \d+/ }).click();
  const search = page.getByRole('textbox', { name: 'Search' });
  await search.fill('hollis');
  await page.getByRole('button', { name: /Nadia Hollis.*Tap to start a conversation/ }).click();
  await page.getByRole('textbox', { name: 'Message - SMS' }).fill('Welcome to the firm!');
  await page.getByRole('button', { name: 'Send' }).click();
  await expect(page.getByText('Welcome to the firm!')).toBeVisible();
  await page.goBack();

  // After going back, the list still has its search text and shows the new message.
  await expect(search).toHaveValue('hollis');
  await expect(page.getByRole('button', { name: /Hollis/ }).first()).toContainText('Welcome');
  await search.fill('');
  // With the search removed, the new message has moved her to the top, ahead of the four names
  // checked at the start.
  await expect(names.first()).toHaveText('Nadia Hollis');
  await expect(page.getByRole('tab', { name: /Clients/ })).toHaveAttribute('aria-selected', 'true');
});
