/*
 * Tests the wallet: payouts, transfers to colleagues and requests for money. Each action goes
 * through the dialogs, and the result is checked on the screen, in the server's world or in both.
 * Within a test the amounts build on each other from a starting balance of $617.60, so adding or
 * moving a step changes the balances expected after it. The later tests cover lost answers, false
 * errors and a slow transfer.
 */
import type { Page } from '@playwright/test';

import { button, dialog, tapTwice } from './app';
import { expect, test } from './test';
import type { StandIn } from '../server/stand-in';

const DANA = 104;
/**
 * Returns a new array each time, so a result kept as `before` doesn't change when the server adds
 * payouts.
 */
const payoutsOf = ({ world }: StandIn) =>
  world.wallet.payouts.filter(({ person_id }) => person_id === DANA).map(({ amount }) => amount);

async function fillIn(page: Page, who: string, amount: string) {
  await button(page, /Select a team member/).click();
  await page.getByPlaceholder('Search team members').fill(who);
  await button(page, new RegExp(who)).click();
  await page.getByLabel('Amount').fill(amount);
}

test('money is paid out, sent to a colleague, asked for and given', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness('dana@example.com', '/business/wallet');
  const balance = (amount: string) => expect(page.getByText(amount, { exact: true })).toBeVisible();
  await balance('$617.60');

  await button(page, 'Request payout').click();
  const amount = page.getByLabel('Amount');
  await expect(amount).toHaveValue('617.60');
  // One cent more than the balance must not be payable.
  await amount.fill('617.61');
  await expect(button(page, 'Confirm payout')).toBeDisabled();
  await amount.fill('100');
  await button(page, 'Confirm $100.00').click();
  await dialog(page, 'Payout requested').getByText('OK').click();
  await balance('$517.60');
  await page.getByRole('tab', { name: 'Payouts' }).click();
  await expect(page.getByText('−$100.00')).toBeVisible();

  await button(page, 'Send').click();
  // The comma is read as a decimal separator: 517.60 less 17.60 leaves 500.00.
  await fillIn(page, 'Owen', '17,60');
  // The second tap must not send the money again. The comparison below also fixes the length of
  // the list, so a second transfer would fail it.
  await tapTwice(page, 'Send');
  await balance('$500.00');
  expect(server.world.wallet.transfers).toMatchObject([{ from: DANA, to: 105, amount: 17.6 }]);

  await button(page, 'Request').click();
  await fillIn(page, 'Theo', '12');
  await tapTwice(page, 'Send request');
  await expect(page.getByText('Waiting on Theo Brandt')).toHaveCount(1);

  // The server returns an outdated list, which still has the paid request. The app must not offer
  // to pay it again.
  const incoming = [
    { id: 3, status: 'pending', amount: 25, to_person: { id: 201, name: 'Miriam' } },
  ];
  server.answer('/admin/wallet/requests', { incoming });
  await button(page, 'Approve').first().click();
  // The title of the dialog has the same words as its button, so the last match is the one to tap.
  await dialog(page, 'Approve and send').getByText('Approve and send').last().click();
  await balance('$475.00');
  await expect(page.getByText('Miriam')).toBeHidden();
});

test('what the server didn’t confirm is there once, and the person knows', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness('dana@example.com', '/business/wallet');
  const before = payoutsOf(server);
  const payOut = async () => {
    await button(page, 'Request payout').click();
    await page.getByLabel('Amount').fill('50');
    await button(page, 'Confirm $50.00').click();
  };
  // The payout is stored but its answer is lost. The app has to find it on the server and report
  // success: 617.60 less 50 is 567.60.
  server.fail('POST', /request-payout$/, 0, { stored: true });
  await payOut();
  await dialog(page, 'Payout requested').getByText('OK').click();
  await expect(page.getByText('$567.60')).toBeVisible();
  expect(payoutsOf(server)).toEqual([...before, 50]);

  // The second payout never reaches the server. The app must not mistake the first one for it.
  server.fail('POST', /request-payout$/, 0);
  await payOut();
  await expect(dialog(page, 'Payout failed')).toContainText('The server gave no answer');
  await button(page, 'OK').click();
  // The form has stayed open with its amount after the failure. The failure was used up by the
  // first try, so this one gets through.
  await button(page, 'Confirm $50.00').click();
  await dialog(page, 'Payout requested').getByText('OK').click();
  expect(payoutsOf(server)).toEqual([...before, 50, 50]);

  // The server can respond with an error although the money has been transferred.
  await page.route(/request-payout|approve/, async (route) => {
    // `fetch` lets the request reach the server, so the money really moves; only the status of the
    // response is changed. The pattern covers payouts and approvals alike.
    await route.fulfill({ response: await route.fetch(), status: 500 });
  });
  await payOut();
  await dialog(page, 'Payout requested').getByText('OK').click();
  expect(payoutsOf(server)).toEqual([...before, 50, 50, 50]);
  await button(page, 'Approve').first().click();
  await dialog(page, 'Approve and send').getByText('Approve and send').last().click();
  // The approved request must be gone although its response was an error, which leaves a single
  // one to approve.
  await expect(button(page, 'Approve')).toHaveCount(1);
});

test('a transfer that ends late leaves the next dialog open', async ({ openBusiness, server }) => {
  const page = await openBusiness('dana@example.com', '/business/wallet');
  await button(page, 'Send').click();
  await fillIn(page, 'Owen', '17.60');
  // Has to be set before sending. The transfer then stays unfinished until `release` is called.
  const release = server.hold('/admin/wallet/transfer');
  await tapTwice(page, 'Send');
  await expect(button(page, 'Working…')).toBeDisabled();
  await button(page, 'Close').click();
  // If the user reopens the dialog, it shows the running transfer, which can't be sent again.
  await button(page, 'Send').click();
  await expect(button(page, 'Working…')).toBeDisabled();
  await button(page, 'Close').click();
  await button(page, 'Request').click();
  await page.getByLabel('Amount').fill('5');
  release();
  // The new balance, 617.60 less 17.60, shows that the transfer has ended. Only then does the
  // amount of 5 prove that its end didn't close or clear the other dialog.
  await expect(page.getByText('$600.00')).toBeVisible();
  await expect(page.getByLabel('Amount')).toHaveValue('5');
});
