import { expect, test } from './test';

test('a new client gets a quote, as a PDF and as a link to approve', async ({ openAs, server }) => {
  const page = await openAs('marta@example.com', '/taller/clientes');
  const before = server.world.clients.length;
  await page.getByRole('button', { name: 'Nuevo' }).click();
  await page.getByLabel('Nombre *').fill('Lucía Benítez');
  await page.getByLabel('Correo (opcional)').fill('lucia@example.com');
  await page.getByRole('button', { name: 'Guardar' }).dblclick();
  await page.getByRole('button', { name: 'Lucía Benítez' }).click();
  expect(server.world.clients).toHaveLength(before + 1);

  await page.getByRole('button', { name: '+ Nueva cotización' }).click();
  await expect(page.getByRole('button', { name: 'Lucía Benítez' })).toBeVisible();
  await expect(page).toHaveURL(/\/taller\/cotizaciones$/);
  await page.getByLabel('¿Qué vas a hacer?').fill('Retapizar seis sillas');
  await page.getByLabel('Cantidad').fill('6');
  await page.getByLabel('Precio por unidad').fill('450.50');
  await page.getByRole('button', { name: 'Agregar otro trabajo' }).click();
  await page.getByLabel('Trabajo 2', { exact: true }).fill('Lino crudo, por metro');
  await page.getByLabel('Precio por unidad').last().fill('310');
  await expect(page.getByText('$3,013.00')).toBeVisible();

  const pdf = page.waitForEvent('download');
  await page.getByRole('button', { name: 'Compartir PDF' }).click();
  expect((await pdf).suggestedFilename()).toMatch(/^Cotizacion-\d+-\d+\.pdf$/);

  await page.getByRole('button', { name: /Retapizar seis sillas.*\$3,013\.00/ }).click();
  await page.getByRole('button', { name: 'Editar cotización' }).click();
  await page.getByRole('button', { name: 'Quitar trabajo 2' }).click();
  await page.getByRole('button', { name: 'Compartir enlace para aprobar' }).click();
  const shared = await page.getByRole('alertdialog').getByText(/http/).innerText();
  const [title, link] = shared.split('\n');
  expect(title).toBe('Retapizar seis sillas');
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(page.getByRole('button', { name: /sillas.*\$2,703\.00.*Enviada/ })).toBeVisible();
  await page.goto(link!);
  await expect(page.getByText('Lucía Benítez')).toBeVisible();
});
