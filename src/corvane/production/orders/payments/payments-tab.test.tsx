/*
 * Drives the payments tab as a user would, with prepared server answers, and checks both the texts
 * on screen and the requests sent. `openTab` renders the tab and records the changing requests it
 * lists, unless a test supplies its own answer for a path. `press` touches the topmost button of a
 * name and then waits, so steps can follow one another. The tests cover QuickBooks' invoices, the
 * firm's own, failed reads, and payments whose outcome is unknown.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { AxiosError, type InternalAxiosRequestConfig } from 'axios';

import { DialogHost } from '@/core/device/dialog-host';
import { pass, renderScreen } from '@/core/shell/testing';
import { setWorkstationId } from '@/core/spaces/active-workstation';
import type { FileEntry } from '@/corvane/records/files/file-records';
import type { Order } from '@/corvane/records/orders/order';

import { PaymentsTab } from './payments-tab';

// The web view is native code, which Jest can't run, so a plain element of that name replaces it.
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

const ORDER: Order = {
  id: 42,
  client: { email: 'ada@example.com' },
  notification_admins: [{ email: 'aisha@example.com', rol_name: 'Project Manager' }],
};
/**
 * The recipients ticked from the start for `ORDER`, in the shape of the request's `cc_emails`.
 */
const EVERYBODY = { client: ['ada@example.com'], admins: ['aisha@example.com'] };

/** Every request carries the id of the workstation that was active when the user started it. */
const SPACE = { workstation_id: 4 };
beforeEach(() => setWorkstationId(4));

const QB = 'admin/order/42/quickbooks-customer-invoices';
const OWN = 'admin/orders/42/payments';

/**
 * Derived from the second parameter of `renderScreen`, so the two types can't drift apart.
 */
type Answers = NonNullable<Parameters<typeof renderScreen>[1]>['answers'];

/** Renders the payments tab of order 42. `sent` collects its requests that change something. */
async function openTab(answers: Answers, order = ORDER, files: FileEntry[] = []) {
  const sent: [request: string, body: unknown][] = [];
  const done = ({ method, url, data }: InternalAxiosRequestConfig) => {
    // A body that is already JSON text by now is parsed again, so that tests can compare plain
    // objects.
    sent.push([`${method} ${url}`, typeof data === 'string' ? JSON.parse(data) : data]);
    return {};
  };
  const deeds = [
    'admin/order/42/quickbooks-invoices/12/recreate',
    'admin/order/42/quickbooks-invoices/8811/send',
    'admin/quickbooks/delete-invoice',
    'admin/quickbooks/invoices/77/send',
    'admin/send-receipt',
    'admin/invoice/process-partial-payment',
  ];
  // The test's own `answers` are spread last and replace the default for the same path. A request
  // answered that way isn't added to `sent`.
  const { asked } = await renderScreen(
    <>
      <PaymentsTab order={order} orderId="42" files={files} />
      <DialogHost />
    </>,
    { answers: { ...Object.fromEntries(deeds.map((path) => [path, done])), ...answers } },
  );
  return { sent, asked };
}

/** The last button with this name, which belongs to the topmost sheet or dialog. */
const button = (name: string) => screen.getAllByRole('button', { name }).at(-1)!;
const press = async (name: string) => {
  fireEvent.press(button(name));
  await pass(2500);
  // Wait, because a dialog ignores touches right after it opens.
  await pass(500);
};

test('QuickBooks’ own invoices come first, and each is named by the right id', async () => {
  // Each invoice has different ids at the firm and in QuickBooks, so the requests reveal which one
  // was used: creating again takes the local 12, emailing takes QuickBooks' 8811. Invoice 99 is
  // there to show that the two lists aren't mixed.
  const { sent } = await openTab({
    [QB]: {
      data: {
        connected: true,
        invoices: [
          {
            local_invoice_id: 11,
            qb_invoice_id: 8811,
            doc_number: 'INV-11',
            status: 'partial',
            balance: 20,
          },
          { local_invoice_id: 12, qb_invoice_id: 8812, status: 'qb_inactive', total: 30 },
        ],
        totals: { total: 130, paid: 80, balance: 50 },
      },
    },
    [OWN]: { data: { invoices: [{ id: 99 }], summary: { total: 1 } } },
  });
  expect(screen.getByText('Inactive in QB')).toBeVisible();
  expect(screen.getByText('$130.00')).toBeVisible();
  expect(screen.queryByText('Invoice #99')).toBeNull();

  await press('Create in QB');
  await press('Create');
  await press('OK');
  await press('Email invoice');
  await press('Send');
  expect(screen.getByText('QuickBooks is emailing the invoice.')).toBeVisible();
  expect(sent).toEqual([
    ['post admin/order/42/quickbooks-invoices/12/recreate', SPACE],
    ['post admin/order/42/quickbooks-invoices/8811/send', SPACE],
  ]);
});

test('the firm’s own invoices: links are sent, receipts too, payments taken down', async () => {
  const link = { payment_id: 77, payment_type: 'QuickBooks', amount: 60, status: 'Pending' };
  // QuickBooks lists nothing here, so the firm's own invoices are shown. One receipt states its
  // sum as `total`, the other as a string in `amount`, and `total_paid` is empty, so the $50 paid
  // has to come from adding up both receipts.
  const { sent } = await openTab(
    {
      [QB]: { data: { connected: false, invoices: [] } },
      [OWN]: {
        data: {
          invoices: [
            {
              id: 11,
              total: 90,
              total_paid: '',
              receipts: [
                { id: 1, invoice_id: 11, total: 30 },
                { id: 2, invoice_id: 11, amount: '20' },
              ],
              payment_methods: [link],
            },
          ],
          summary: { total: 120, has_discrepancy: true, order_vs_invoiced_discrepancy: 20 },
        },
      },
    },
    ORDER,
    [{ id: 5, name: 'R-5.pdf', source: 'Receipt', source_label: 'Receipt #105' }],
  );
  // The receipts of $30 and $20 count as paid, which leaves $40 of the $90 due.
  expect(screen.getAllByText('$50.00')).toHaveLength(2);
  expect(screen.getByText('$40.00')).toBeVisible();
  expect(screen.getByText('Order vs invoiced')).toBeVisible();

  // The link's button and the sheet's submit button are both called "Send". The first match opens
  // the sheet; `press` then takes the last one, which submits it.
  fireEvent.press(screen.getAllByRole('button', { name: 'Send' })[0]!);
  await press('Send');
  await press('OK');
  // The request must carry 105, the number in the file's caption, and not the file's id 5.
  await press('Send R-5.pdf');
  // Unticks the manager, hence the empty `admins` in the expected request.
  fireEvent.press(screen.getByRole('checkbox', { name: 'aisha@example.com' }));
  await press('Send receipt');
  await press('OK');
  await press('Delete in QB');
  await press('Delete');
  await press('OK');

  await press('Register a payment');
  const amount = screen.getByLabelText('Payment amount');
  // None of these is a valid amount: nothing, zero, four decimals, and a fraction of a cent. Each
  // must keep the button disabled, since submitting would otherwise fall back to an amount of 0.
  for (const typed of ['', '0', '12,5000', '0.004']) {
    fireEvent.changeText(amount, typed);
    expect(button('Record payment')).toBeDisabled();
  }
  // The comma counts as a decimal sign, so 12.5 is sent.
  fireEvent.changeText(amount, '12,50');
  fireEvent.press(screen.getByRole('radio', { name: 'Check' }));
  await press('Record payment');
  expect(screen.getByText('Payment recorded')).toBeVisible();

  // Comparing the whole list also shows that none of these requests was sent twice, and that they
  // went out in this order.
  expect(sent).toEqual([
    ['post admin/quickbooks/invoices/77/send', { cc_emails: EVERYBODY, ...SPACE }],
    [
      'post admin/send-receipt',
      { receipt_id: '105', cc_emails: { ...EVERYBODY, admins: [] }, ...SPACE },
    ],
    ['delete admin/quickbooks/delete-invoice', { invoice_id: 11, ...SPACE }],
    [
      'post admin/invoice/process-partial-payment',
      {
        invoice_id: 11,
        amount: 12.5,
        payment_method: 'Check',
        payment_ref_num: '',
        private_note: 'Partial payment received',
        generate_receipt: true,
        send_email: true,
        cc_emails: EVERYBODY,
        ...SPACE,
      },
    ],
  ]);
});

test('a failed read is not the same as no invoices', async () => {
  const answers: Record<string, unknown> = { [QB]: 500, [OWN]: 500 };
  // The answers are functions, so they are looked up at each request. Changing `answers[OWN]`
  // below thus lets the retry succeed while QuickBooks keeps failing.
  await openTab({ [QB]: () => answers[QB], [OWN]: () => answers[OWN] });
  expect(screen.getByText(/isn't the same as having none/)).toBeVisible();
  // With neither source read, the refusal says that invoices couldn't be checked. Once the firm's
  // server has answered with an empty list, the same button says that there is no invoice.
  await press('Register a payment');
  expect(screen.getByText("Couldn't check invoices")).toBeVisible();
  await press('OK');

  answers[OWN] = { data: { invoices: [] } };
  await press('Retry');
  expect(screen.getByText('No invoices for this order.')).toBeVisible();
  await press('Register a payment');
  expect(screen.getByText('No invoice')).toBeVisible();
});

test('a payment whose answer is lost is looked for, and never sent twice by itself', async () => {
  // Has the same invoice, sum and type as the payment recorded below. It is listed beforehand, so
  // it must not be mistaken for the new one.
  const lastWeek = {
    id: 1,
    invoice_id: 11,
    total: 20,
    payment_method: 'Cash',
    created_at: '2026-06-10T15:00:00Z',
  };
  const receipts = [lastWeek];
  let posts = 0;
  // An error without a response, as when the connection drops: the app can't tell whether the
  // payment was recorded.
  const lose = () => {
    posts += 1;
    throw new AxiosError('Network Error');
  };
  await openTab(
    {
      [QB]: 500,
      [OWN]: 500,
      'admin/get-invoice/11': () => ({ data: { invoice: { id: 11, receipts } } }),
      'admin/invoice/process-partial-payment': lose,
    },
    { ...ORDER, invoices: [{ id: 11 }], receipts },
  );
  await press('Register a payment');
  fireEvent.changeText(screen.getByLabelText('Payment amount'), '20');
  await press('Record payment');
  expect(screen.getByText(/The server gave no answer/)).toBeVisible();
  await press('OK');

  // Now the invoice read from the server holds a second, matching payment, as if the lost request
  // had got through. Pressing again finds it and asks the user.
  receipts.push({ ...lastWeek, id: 2, created_at: new Date().toISOString() });
  await press('Record payment');
  await press('Yes, this is it');
  expect(screen.getByText('Payment recorded')).toBeVisible();
  // The user's yes leads to the usual success alert without a second request.
  expect(posts).toBe(1);
});

test('who may not see payments is asked whether one is there', async () => {
  // A null total with no receipts is what a user sees from whom amounts are hidden, so an empty
  // list doesn't prove that the payment is absent. After the first request fails with 500, the
  // next press therefore asks the user before anything is sent.
  const posts: string[] = [];
  await openTab(
    {
      [QB]: 500,
      [OWN]: 500,
      'admin/get-invoice/13': { data: { invoice: { id: 13, total: null, receipts: [] } } },
      'admin/invoice/process-partial-payment': ({ data }) => {
        posts.push(data);
        return 500;
      },
    },
    { ...ORDER, invoices: [{ id: 13 }] },
  );
  await press('Register a payment');
  fireEvent.changeText(screen.getByLabelText('Payment amount'), '20');
  await press('Record payment');
  await press('OK');
  await press('Record payment');
  await press("Don't save it again");
  // Declining closes the form and leaves it at the one request.
  expect(screen.queryByLabelText('Payment amount')).toBeNull();
  expect(posts).toHaveLength(1);
});
