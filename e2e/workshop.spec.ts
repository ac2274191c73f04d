import { goTo } from './app';
import { expect, test } from './test';

test('an owner takes an order, counts the money of the month and uses up a roll of leather', async ({
  openAs,
  server,
}) => {
  // A notice leads to its order, and from there to all of them.
  const page = await openAs('marta@example.com', '/notificaciones');
  await page.getByText('Presupuesto aceptado').first().click();
  await expect(page.getByText('DETALLES DE LA ORDEN')).toBeVisible();
  await expect(page).toHaveURL(/\/taller\/trabajos$/);
  await page.getByRole('button', { name: 'Volver' }).last().click();

  const save = page.getByRole('button', { name: 'Guardar' });
  const job = page.getByLabel('Trabajo', { exact: true });
  await page.getByRole('button', { name: 'Nuevo' }).click();
  await job.fill('Funda para un banco');
  await page.getByLabel('Precio').fill('150,50');
  const answer = server.hold('/taller/trabajos');
  await save.click();
  // What is begun while the answer is late stays.
  await page.getByRole('button', { name: 'Cancelar' }).click();
  await page.getByRole('button', { name: 'Nuevo' }).click();
  await job.fill('Otro banco');
  answer();
  await expect(page.getByText('Funda para un banco')).toBeVisible();
  await expect(page.getByText('$150.50')).toBeVisible();
  await expect(job).toHaveValue('Otro banco');
  await page.getByRole('button', { name: 'Cancelar' }).click();

  await goTo(page, '/taller/finanzas');
  const total = page.getByText(/^\$/).first();
  const shownTotal = async () => Number((await total.innerText()).replace(/[$,]/g, ''));
  const register = async (button: string, concept: string, amount: string) => {
    await expect(total).toBeVisible();
    const before = await shownTotal();
    await page.getByRole('button', { name: button }).click();
    await page.getByLabel('Concepto').fill(concept);
    await page.getByLabel('Monto').fill(amount);
    await save.click();
    await expect(save).toBeHidden();
    await expect(page.getByText(concept)).toBeVisible();
    return (await shownTotal()) - before;
  };
  await page.getByRole('button', { name: 'Registrar cobro' }).click();
  await page.getByLabel('Concepto').fill('Venta de un banco viejo');
  await page.getByLabel('Monto').fill('1,234');
  await save.click();
  await page.getByRole('alertdialog', { name: 'No se pudo guardar' }).getByText('OK').click();
  await page.getByRole('button', { name: 'Cancelar' }).click();

  expect(await register('Registrar cobro', 'Venta de un banco viejo', '1200,50')).toBeCloseTo(1200.5);
  await page.getByRole('button', { name: 'Tipo de movimiento' }).click();
  await page.getByRole('menuitem', { name: 'Gastos' }).click();
  expect(await register('Registrar gasto', 'Aguja curva', '85')).toBeCloseTo(85);

  await goTo(page, '/taller/inventario');
  await page.getByLabel('Buscar material').fill('piel de res');
  await page.getByText('Piel de res color tabaco').click();
  const count = page.getByLabel('Cantidad');
  const left = Number(await count.inputValue()) - 1;
  await count.fill(String(left));
  await save.click();
  await expect(page.getByText(`${left} rollo · $210.00 por unidad`)).toBeVisible();
  await expect(save).toBeHidden();
});
