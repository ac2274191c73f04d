/*
 * Tests what the app does when a save gets no usable answer: it must ask about the same record
 * again, yet save a different one without a question. A table of stories feeds one generic test,
 * and later tests borrow its entries for records that reach the server late or only in part.
 * Failures are set up before the action that they should hit. The server's request log then shows
 * what was sent, and its world shows what was stored.
 */
import type { Page } from '@playwright/test';

import { button, choosePhoto, dialog } from './app';
import { expect, test } from './test';
import type { StandIn } from '../server/stand-in';

type Story = {
  route: string;
  /** The request that times out the first time. */
  path: string;
  /** Opens the form, enters one of two different records and saves it. */
  enter: (page: Page, which: 0 | 1) => Promise<void>;
  /** Closes the error and the form. */
  giveUp: (page: Page) => Promise<void>;
  /** What the app says after a successful save, if anything. */
  success?: string;
};

/**
 * Taps the names in order. The last match counts, because the button that opens a form can have
 * the same name as the one that saves it, as with "Record payment".
 */
const tap = async (page: Page, ...names: (string | RegExp)[]) => {
  for (const name of names) await button(page, name).last().click();
};

/**
 * Failed requests are in the log too, so a POST that timed out counts as one.
 */
const postsTo = ({ requests }: StandIn, path: string) =>
  requests.filter((one) => one.method === 'POST' && one.path === path);

/**
 * `which` picks one of the two entries. The first pair differs in the amount and the cheques
 * differ only in the reference, so the app has to compare both fields to tell the records apart.
 */
const payment = (entries: [amount: string, reference: string][]): Story => ({
  route: '/business/invoices/5169',
  path: '/admin/invoice/process-partial-payment',
  enter: async (page, which) => {
    const [amount, reference] = entries[which]!;
    await tap(page, 'Record payment');
    await page.getByLabel('Amount').fill(amount);
    await page.getByLabel('Reference #').fill(reference);
    await tap(page, 'Record payment');
  },
  giveUp: (page) => tap(page, 'OK', 'Cancel'),
  success: 'Payment recorded',
});

const STORIES: Record<string, Story> = {
  'payments of $100 and $2,500': payment([
    ['100', ''],
    ['2500', ''],
  ]),
  'two cheques of $100': payment([
    ['100', 'No. 311'],
    ['100', 'No. 312'],
  ]),
  payouts: {
    route: '/business/wallet',
    path: '/admin/wallet/me/request-payout',
    enter: async (page, which) => {
      await tap(page, 'Request payout');
      await page.getByLabel('Amount').fill(which ? '80' : '50');
      // The label contains the amount, so the pattern matches just its beginning and fits both 50
      // and 80.
      await tap(page, /^Confirm \$/);
    },
    giveUp: (page) => tap(page, 'OK', 'Close'),
    success: 'Payout requested',
  },
  'sets of files': {
    route: '/business/orders/1042?tab=documents',
    path: '/admin/save-order-files',
    enter: async (page, which) => {
      // The wait has to begin before the taps, or the chooser could open unnoticed. That is why
      // the promise is awaited only afterwards.
      const chooser = page.waitForEvent('filechooser');
      await tap(page, 'Upload a file', 'Photo Library');
      // Both sets have two files and share `a.png`, so neither the number of files nor the first
      // name tells them apart.
      const names = which ? ['a.png', 'c.png'] : ['a.png', 'b.png'];
      const file = { mimeType: 'image/png', buffer: Buffer.from('png') };
      await (await chooser).setFiles(names.map((name) => ({ name, ...file })));
    },
    // There is no form to close here; this only waits until the failed upload offers another try.
    giveUp: (page) => expect(button(page, /Retry|Try again/)).toBeVisible(),
    success: 'File uploaded.',
  },
  'stock movements': {
    route: '/business/inventory/2001',
    path: '/admin/material-warehouse-out',
    enter: async (page, which) => {
      await tap(page, 'Material Out');
      await page.getByLabel('Quantity').fill(which ? '1' : '2');
      await tap(page, 'Save');
    },
    giveUp: async (page) => {
      // The message appears once the app has dealt with the failure, so "Cancel" isn't tapped
      // while the save is still running.
      await expect(page.getByText(/the stock is still/)).toBeVisible();
      await tap(page, 'Cancel');
    },
  },
};

for (const [name, { route, path, enter, giveUp, success }] of Object.entries(STORIES)) {
  test(`after a timeout the same record asks and another is saved: ${name}`, async ({
    openBusiness,
    server,
  }) => {
    const page = await openBusiness('dana@example.com', route);
    // A locator is looked up at each use, so it can be made before the dialog exists.
    const question = dialog(page, 'Is it saved already?');
    server.fail('POST', path, 504);
    await enter(page, 0);
    await giveUp(page);

    // "Don't save it again" settles nothing, so the same record asks each time.
    for (let tries = 0; tries < 2; tries++) {
      await enter(page, 0);
      await question.getByText("Don't save it again").click();
      await expect(page.getByRole('dialog')).toBeHidden();
      if (success) expect(await page.getByText(success).count()).toBe(0);
    }
    // The single POST is the one that timed out. Neither of the two repeated entries has sent
    // anything.
    expect(postsTo(server, path)).toHaveLength(1);

    // The other record goes out without a question, which makes two POSTs in all.
    await enter(page, 1);
    await expect.poll(() => postsTo(server, path)).toHaveLength(2);
    await expect(question).toBeHidden();
  });
}

test('a payment that arrived late is not overwritten by the next one', async ({
  openAs,
  server,
}) => {
  const page = await openAs('marta@example.com', '/taller/finanzas');
  const register = async (notas: string, monto: string) => {
    await tap(page, 'Registrar cobro');
    await page.getByLabel('Concepto').fill(notas);
    await page.getByLabel('Monto').fill(monto);
    await tap(page, 'Guardar');
  };
  const { payments } = server.world;
  server.fail('POST', '/taller/cobros', 504);
  await register('Ana', '500');
  await tap(page, 'OK', 'Cancelar');
  // Plays the late arrival: the logged body becomes a payment with the next free id. If the
  // highest id is 40, it gets 41. The newest payment supplies the fields that the body lacks, and
  // `id` comes last so that nothing overrides it.
  const id = Math.max(...payments.map((one) => one.id)) + 1;
  payments.unshift({
    ...payments[0]!,
    ...(postsTo(server, '/taller/cobros')[0]!.body as object),
    id,
  });

  await register('Luis', '80');
  await expect(page.getByLabel('Monto')).toBeHidden();
  // `Number` makes the text "500" and the number 500 look the same. Only payments from the late
  // one onwards are compared.
  const newest = payments
    .filter((one) => one.id >= id)
    .map((one) => `${one.notas} ${Number(one.monto)}`);
  expect(newest.sort()).toEqual(['Ana 500', 'Luis 80']);
});

test('a stock movement that arrived late is not taken for the next one, and shows once confirmed', async ({
  openBusiness,
  server,
}) => {
  const { route, path, enter, giveUp } = STORIES['stock movements']!;
  const page = await openBusiness('dana@example.com', route);
  // This is the server's own object, so setting its stock below changes what the app reads next.
  const material = server.world.inventory.find(({ id }) => id === 2001)!;
  server.fail('POST', path, 504);
  await enter(page, 0);
  await giveUp(page);
  // The first movement now counts as arrived. The next one takes 1, so 87 becomes 86; it must not
  // be treated as done already just because the stock has changed.
  material.stock = 87;
  await enter(page, 1);
  await expect(page.getByText('86 yards', { exact: true })).toBeVisible();

  server.fail('POST', path, 504);
  await enter(page, 1);
  await giveUp(page);
  // This time the movement of 1 from 86 has arrived late. Confirming it must leave 85, whereas
  // saving it again would give 84.
  material.stock = 85;
  await enter(page, 1);
  await tap(page, 'Yes, this is it');
  await expect(page.getByText('85 yards', { exact: true })).toBeVisible();
  expect(material.stock).toBe(85);
});

test('a photo that fails is not mistaken for the one before', async ({ openAs, server }) => {
  const page = await openAs('marta@example.com', '/cuenta');
  const add = () => choosePhoto(page, () => tap(page, 'Agregar foto'));
  await add();
  // The first upload must be over before the failure is set, so that the failure hits the second
  // photo.
  await expect.poll(() => postsTo(server, '/admin/feed')).toHaveLength(1);
  await expect(button(page, 'Agregar foto')).not.toHaveAttribute('aria-busy', 'true');
  server.fail('POST', '/admin/feed', 504);
  await add();
  await dialog(page, 'No se pudo subir la foto').getByText('OK').click();

  // The app asks about the failed photo only after the user has selected the next one.
  await add();
  await dialog(page, '¿Ya está guardado?').getByText('No está, guardarlo').click();
  // The three POSTs are the first photo, the failed one, and the one saved after the answer that
  // it isn't there.
  await expect.poll(() => postsTo(server, '/admin/feed')).toHaveLength(3);
});

test('files count as uploaded only when all of them are there', async ({
  openBusiness,
  server,
}) => {
  const { route, path, enter, giveUp } = STORIES['sets of files']!;
  const page = await openBusiness('dana@example.com', route);
  await enter(page, 0);
  await expect(page.getByText('File uploaded.')).toBeVisible();
  // The next set has a file with the same name as one that is already stored.
  server.fail('POST', path, 500);
  await enter(page, 1);
  await giveUp(page);
  // Status 0 with `stored` means that the server keeps the files but its answer is lost. Now both
  // names of the set are there, so the app can report success.
  server.fail('POST', path, 0, { stored: true });
  await enter(page, 1);
  await expect(page.getByText('File uploaded.')).toBeVisible();
});

test('an invoice’s email that ends in a server error may have gone out', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness('dana@example.com', '/business/invoices/5169');
  // The server does the work and still answers with an error, so the app can't claim that nothing
  // was sent.
  server.fail('POST', '/admin/send-invoice', 500, { stored: true });
  await tap(page, 'Send to client', 'Send invoice');
  await expect(dialog(page, 'Could not send')).toContainText('may have gone out');
});
