/*
 * Tests what happens to an action when its user has moved on before the answer comes, be it to
 * another page, another business or a new session. The first test runs a table of actions through
 * the same steps: hold the answer, act, leave, release the refusal and try again. The second
 * follows a single status change and its reason. Both end by checking that the work was done after
 * all.
 */
import { arriveAt, button, dialog, enterBusiness, holdRow, signInByHand, tapTwice } from './app';
import { expect, test } from './test';

const dana = 'dana@example.com';

test('what fails after one has left is told, and tried again once in its own space', async ({
  openBusiness,
  server,
}) => {
  // The records are picked before the actions run, so that the same objects can be checked at the
  // end.
  const { workOrders, tasks, vendors, firmOrders, chat, files } = server.world;
  const work = workOrders.find(({ status }) => status === 'Not Started')!;
  const vendor = vendors.rows[0]!;
  const order = firmOrders.orders[0]!;
  const group = chat.groups.find(({ id }) => id === 62)!;
  const file = files.files.find(({ name_file }) => name_file === 'Storefront.svg')!;
  const page = await openBusiness(dana, '/business/tasks');
  const confirm = (question: string, action: string) =>
    dialog(page, question).getByText(action, { exact: true }).click();
  // act is carried out on the page at route and has to end in the request given by sent. told is
  // the title of the dialog that reports the refusal.
  type Case = {
    route: string;
    act: () => Promise<void>;
    sent: [method: string, path: string];
    told: string;
  };
  const cases: Case[] = [
    {
      route: '/business/tasks/12',
      act: async () => {
        await tapTwice(page, 'Mark task as complete');
        await confirm('Complete this task?', 'Complete');
      },
      sent: ['PUT', '/admin/task/12/complete'],
      told: 'Failed to complete task',
    },
    {
      route: `/business/work-orders/${work.id}`,
      act: async () => {
        await button(page, 'Status: Not Started').click();
        await tapTwice(page, 'Completed');
      },
      sent: ['POST', '/admin/update-status-work-order'],
      told: 'Failed to update status',
    },
    {
      route: '/business/vendors',
      act: async () => {
        await holdRow(page, `Open ${vendor.name}`);
        await tapTwice(page, 'Delete');
        await confirm('Delete vendor', 'Delete');
      },
      sent: ['DELETE', `/admin/vendor/${vendor.id}`],
      told: 'Error',
    },
    {
      route: `/business/orders/${order.id}`,
      act: async () => {
        // The button's label depends on whether the order already has a factory, so both are
        // accepted.
        await button(page, /^(Select|Change) factory$/).click();
        await button(page, /^Corvane Frame Works/).click();
      },
      sent: ['POST', '/admin/assign-factory-to-order'],
      told: 'Could not assign factory',
    },
    {
      route: '/business/chat/group/62',
      act: async () => {
        await button(page, 'Add').click();
        await page.getByRole('checkbox', { name: 'Gus Novak' }).click();
        await tapTwice(page, 'Add (1)');
      },
      sent: ['POST', '/admin/chat/groups/62/members'],
      told: 'Add failed',
    },
    {
      route: '/business/files',
      act: async () => {
        await button(page, 'Toggle view').click();
        await button(page, `More about ${file.name_file}`).click();
        await tapTwice(page, 'Delete');
      },
      // The method matters: before the DELETE, the app sends a GET to the same path.
      sent: ['DELETE', `/admin/files-manager/${file.id}`],
      told: 'Delete failed.',
    },
  ];
  for (const { route, act, sent, told } of cases) {
    const [method, path] = sent;
    await arriveAt(page, route);
    // The hold and the failure must both be set before the action. The refusal is then released
    // only when the user is in business 5.
    const refuse = server.hold(path, { method });
    server.fail(method, path, 422);
    await act();
    await enterBusiness(page, 5);
    refuse();
    await dialog(page, told).getByText('Try again', { exact: true }).click();
    const requests = () =>
      server.requests.filter((one) => one.method === method && one.path === path);
    // One refused request and one repeated request make two. A double tap that sent its request
    // twice would bring the count to three.
    await expect.poll(() => requests().length, { message: told }).toBe(2);
    // The repeated request is sent while business 5 is open, but it must still carry the 4 of the
    // business where the action began.
    for (const { body } of requests()) expect(body).toMatchObject({ workstation_id: 4 });
    // The next action starts from business 4 again.
    await enterBusiness(page, 4);
  }
  // The repeated requests must have taken effect, each on its own record. Member 204 is the person
  // ticked in the chat's list.
  expect(tasks.find(({ id }) => id === 12)!.status).toBe('Completed');
  expect(work.status).toBe('Completed');
  expect(vendors.rows).not.toContain(vendor);
  expect(order.factory_workstation_id).toBe(6);
  expect(group.members).toContain(204);
  expect(file.trashed).toBe(true);
});

test('a status on its way shows to who comes back, and its reason outlives the session', async ({
  openBusiness,
  server,
}) => {
  const order = server.world.firmOrders.orders[0]!;
  // From status 7, a move to Materials Ordered is a step back, so a reason is asked for.
  order.order_status_id = 7;
  const route = `/business/orders/${order.id}`;
  const page = await openBusiness(dana, route);
  const pill = button(page, 'Change order status');
  const reason = page.getByLabel('Reason for moving this order back a stage');
  await pill.click();
  await button(page, 'Materials Ordered').click();
  await reason.fill('The vinyl has a flaw');
  // Without its tokens the server no longer knows the session, so confirming leads to the sign-in
  // instead of a status change.
  server.world.sessions.tokens.clear();
  await button(page, 'Confirm status change').click();
  await signInByHand(page, dana);
  await enterBusiness(page, 4);
  await arriveAt(page, route);
  await expect(reason).toHaveValue('The vinyl has a flaw');

  // The answer is held while the user leaves the order and returns. The button must still be
  // disabled then, so that the same change can't be sent twice.
  const release = server.hold('/admin/update-order-status');
  await button(page, 'Confirm status change').click();
  await arriveAt(page, '/business/tasks');
  await arriveAt(page, route);
  await expect(button(page, 'Confirm status change')).toBeDisabled();
  release();
  await expect(reason).toBeHidden();
  await expect(pill.last()).toHaveText('Materials Ordered');
});
