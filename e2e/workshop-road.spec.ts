/*
 * Follows one job from its quote to full payment and checks the owner's money figures along the
 * way. The owner works through the screens, while the client's acceptance and payment are posted
 * straight to the shared link. The steps build on one another, so a changed price or a moved step
 * alters the figures expected further down.
 */
import { dialog } from './app';
import { expect, test } from './test';

test('a new owner’s first job, from the quote to the last payment', async ({ openAs }) => {
  const page = await openAs('nuria@example.com', '/negocio/3');
  // Takes the last match because several can share a name: once a second work is added there are
  // two 'Precio por unidad' fields, and the newest is wanted.
  const tap = (name: string | RegExp) => page.getByRole('button', { name }).last().click();
  const write = (field: string, text: string) => page.getByLabel(field).last().fill(text);
  const figure = (name: string) => page.getByRole('button', { name: `${name}: ` });

  await tap('Cotizaciones');
  await tap('Nuevo');
  await tap('+ Agregar cliente');
  await page.getByRole('tab', { name: 'Nuevo' }).click();
  await write('Nombre *', 'Lucía Benítez');
  await tap('Guardar y seleccionar');
  await write('¿Qué vas a hacer?', 'Retapizar un sofá');
  await write('Precio por unidad', '1250');
  // Both decimal marks are typed, and a negative price serves as a discount: 1,250 + 7.5 × 185.90
  // − 44.20 = 2,600.05, the total expected below.
  for (const [work, quantity, price] of [
    ['Lino crudo, por metro', '7,5', '185,90'],
    ['Descuento', '1', '-44.20'],
  ] as const) {
    await tap('Agregar otro trabajo');
    await page
      .getByLabel(/^Trabajo \d$/)
      .last()
      .fill(work);
    await write('Cantidad', quantity);
    await write('Precio por unidad', price);
  }
  await tap('Compartir enlace para aprobar');
  const link = (await dialog(page, 'Copiado').innerText()).match(/http\S+/)![0];
  await tap('OK');
  const quote = page.getByRole('button', { name: /Retapizar un sofá.*\$2,600\.05/ });
  await expect(quote).toContainText('Enviada');

  // The client accepts the quote on a web page, while the owner is looking at another screen.
  await tap('Volver');
  await expect(figure('Por cobrar')).toContainText('$0');
  await page.request.post(`${link}/aceptar`);
  await tap('Cotizaciones');
  await expect(quote).toContainText('Aceptada');
  await tap('Volver');
  await expect(figure('Por cobrar')).toContainText('$1,300');
  await tap('Órdenes');
  await tap(/Retapizar un sofá/);
  // Half of 2,600.05 is 1,300.025: the deposit is rounded up to 1,300.03 and the balance is the
  // remaining 1,300.02, so the two still add up to the total.
  await expect(page.getByText('$1,300.03 · Pendiente de pago')).toBeVisible();
  await tap('Volver');
  await page.request.post(`${link}/pagar`);
  await tap(/Retapizar un sofá/);
  await expect(page.getByText('Saldo del trabajo: $1,300.02')).toBeVisible();

  await tap('Cambiar estado de la orden');
  await page.getByRole('menuitem', { name: 'Entregado' }).click();
  await expect(page.getByText('Pagado: $2,600.05')).toBeVisible();
  await tap('Volver');
  await tap('Volver');
  await expect(figure('Cobrado')).toContainText('$2,600');
  await expect(figure('Por cobrar')).toContainText('$0');
  await figure('Cobrado').click();
  await expect(page.getByText('$2,600.05')).toBeVisible();
});
