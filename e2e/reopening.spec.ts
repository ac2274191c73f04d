import type { Page } from '@playwright/test';

import { button } from './app';
import { expect, test } from './test';
import { ago } from '../server/clock';
import type { StandIn } from '../server/stand-in';

const DANA = 104;
const OWEN = 105;
const NEWS = 'The vinyl has come';

type Step = (page: Page) => Promise<void>;
type Case = {
  route: string;
  open: Step;
  /** A text that is shown once the data has loaded. */
  loaded: string;
  leave: Step;
  /** Changes data on the server, as another user would. Returns a text that shows the change. */
  change: (server: StandIn) => string;
  /** Whether the change arrives over the socket while the screen is still open. */
  live?: boolean;
};

const tap = (name: string | RegExp) => (page: Page) => button(page, name).click();
const tab = (name: string | RegExp) => (page: Page) => page.getByRole('tab', { name }).click();

const owensChat: Case = {
  route: '/business/messages',
  open: tap(/^Owen Pratt/),
  loaded: 'The vinyl for the corner booths',
  leave: tap('Go back'),
  change: ({ chat }) => chat.send(OWEN, { between: [OWEN, DANA] }, NEWS).message,
};

const notifications: Case = {
  route: '/business',
  open: tap('Notifications'),
  loaded: 'Order #1042 can begin',
  leave: tap('Go back'),
  change: ({ world: { firmNotifications } }) => {
    firmNotifications.unshift({ ...firmNotifications[0]!, id: 9000, title: NEWS });
    return NEWS;
  },
};

const CASES: Record<string, Case> = {
  'a chat': owensChat,
  'a chat whose last message arrived live': { ...owensChat, live: true },
  'an order’s chat': {
    route: '/business/orders/1042',
    open: tab('Team'),
    loaded: 'I start with the backs',
    leave: tab('Contact'),
    change: ({ chat }) => chat.send(OWEN, { group: 61 }, NEWS).message,
    live: true,
  },
  'the list of notifications': notifications,
  'a filter of the notifications': {
    ...notifications,
    route: '/business/notifications',
    open: tab('Unread'),
    leave: tab('All'),
  },
  'an order’s payments tab': {
    route: '/business/orders/1040',
    open: tab('Payments'),
    loaded: 'Order totals',
    leave: tab('Contact'),
    change: ({ world: { invoices } }) => {
      invoices.unshift({ ...invoices[0]!, id: 9000, order_id: 1040, total: 777 });
      return '$777.00';
    },
  },
  'a customer’s thread': {
    route: '/business/communications',
    open: tap(/Ada Byrne/),
    loaded: '24 booths for the banquet hall',
    leave: tap('Go back'),
    change: ({ world: { gmail } }) => {
      const last = gmail.letters.findLast(({ from }) => from.email === 'ada@example.com')!;
      gmail.letters.push({ ...last, id: 9000, subject: NEWS, date: ago() });
      return NEWS;
    },
  },
};

// Each case navigates by tapping: opening an address restarts the area with an empty cache.
for (const [what, { route, open, loaded, leave, change, live }] of Object.entries(CASES)) {
  test(`${what} shows what is new when it is opened again`, async ({ openBusiness, server }) => {
    const page = await openBusiness('dana@example.com', route);
    const shows = (text: string) =>
      expect(page.getByText(text).filter({ visible: true }).first()).toBeVisible();
    // Open the screen twice before the change. A request that depends on another one only uses the
    // cache from the third time on.
    await open(page);
    await shows(loaded);
    await leave(page);
    await open(page);
    await shows(loaded);
    if (live) {
      await expect.poll(() => server.chat.connected()[0]?.rooms).toHaveLength(1);
      await shows(change(server));
    }
    await leave(page);
    const news = live ? NEWS : change(server);
    await open(page);
    await shows(loaded);
    await shows(news);
  });
}
