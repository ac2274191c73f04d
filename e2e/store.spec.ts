/*
 * Buys two rolls through a payment popup and then closes abandoned payment attempts. The first
 * test interrupts the purchase with a lost answer, a closed popup and a reload, and compares the
 * server's orders before and after. The second uses the unpaid orders that the data already
 * contains.
 */
import { expect, test } from './test';

test('two rolls are bought once, though the line breaks and the app closes meanwhile', async ({
  openAs,
  server,
}) => {
  const page = await openAs('marta@example.com', '/taller/tienda');
  // This is the server's own array, not a copy, so the check at the end sees an order added
  // meanwhile. `before` is a plain number and keeps the old length.
  const { orders } = server.world.store;
  const before = orders.length;

  const openProduct = async () => {
    await page.getByLabel('Buscar materiales').fill('marino verde');
    await page.getByRole('button', { name: 'Ver Vinil Marino-Nautico (Verde Botella)' }).click();
    await page.getByRole('button', { name: 'Más' }).click();
    await page.getByRole('button', { name: 'Comprar · $28.72' }).click();
  };
  const goOn = page.getByRole('button', { name: 'Continuar a Stripe' });
  // The wait for the popup starts before the click, since a popup that opens before anyone listens
  // would be missed.
  const pay = async () => {
    const opened = page.waitForEvent('popup');
    await goOn.click();
    return opened;
  };

  await openProduct();
  // The server stores the order, but the app gets no answer. The next press has to continue that
  // order instead of making another.
  server.fail('POST', /store\/checkout$/, 0, { stored: true });
  await goOn.click();
  await expect(page.getByText(/La tienda no respondió/)).toBeVisible();

  // The user closes the payment page without paying, and restarts the app.
  await (await pay()).close();
  await expect(page.getByText(/Consulta el pedido/)).toBeVisible();
  // A reload discards what the app holds in memory, yet buying the same product again must lead to
  // the order already stored.
  await page.reload();
  await openProduct();
  const payment = await pay();
  await payment.getByRole('button', { name: 'Pagar', exact: true }).click();
  await payment.getByText('Pago recibido').waitFor();
  await payment.close();

  await expect(page.getByText(/Consulta el pedido/)).toBeVisible();
  // A paid order opens no popup, so this is a plain click. `pay` would wait for a popup until it
  // timed out.
  await goOn.click();
  await expect(page.getByText(/Este pedido ya está pagado/)).toBeVisible();
  await page.getByRole('button', { name: 'Mis pedidos' }).last().click();
  await page.getByRole('button', { name: 'Ver pedido' }).first().click();
  await expect(page.getByText('Total pagado: 31.09 USD')).toBeVisible();
  // Four presses on `goOn` make one order: the lost answer, the closed popup, the payment and the
  // press after it. The new order is expected at the front of the array.
  expect(orders).toHaveLength(before + 1);
  expect(orders[0]).toMatchObject({ status: 'paid', items: [{ quantity: 2 }] });
});

test('a payment that nobody made is closed, unless the bank still has it', async ({
  openAs,
  server,
}) => {
  const page = await openAs('marta@example.com', '/taller/pedidos');
  await expect(page.getByText(/Subtotal, impuestos por confirmar/).first()).toBeVisible();
  await page.getByRole('button', { name: 'Ver más pedidos' }).click();
  await expect(page.getByRole('button', { name: 'Ver pedido' })).toHaveCount(
    server.world.store.orders.length,
  );
  const close = page.getByRole('button', { name: 'Cerrar este intento de pago' });
  // Two orders are unpaid. For one of them, the bank is still processing a payment.
  await page.getByRole('button', { name: 'Ver pedido' }).nth(1).click();
  await close.click();
  await expect(page.getByText(/El pago sigue pendiente de confirmación/)).toBeVisible();
  await page.getByRole('button', { name: 'Volver' }).last().click();
  // The first order has no payment under way, so its attempt can be closed. The second, tried
  // above, had to stay open.
  await page.getByRole('button', { name: 'Ver pedido' }).first().click();
  await close.click();
  await expect(page.getByText('Sesión de pago vencida').filter({ visible: true })).toBeVisible();
  await expect(close).toBeHidden();
});
