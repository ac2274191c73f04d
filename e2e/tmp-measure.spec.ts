import { test as base } from '@playwright/test';
import { newPage, signIn, goTo } from './app';
import { startStandIn } from '../server/stand-in';

const ROUTES = process.env.ONLY?.split(',') ?? ['clientes','cotizaciones','trabajos','cobros','finanzas','agenda','inventario','documentos','perfil','ajustes','tienda','correo'];

base('measure', async ({ browser }) => {
  base.setTimeout(600_000);
  const server = await startStandIn({ webRoot: process.env.WEB ?? 'dist/web' });
  server.reset({ clients: 2000 });
  const context = await browser.newContext({ baseURL: server.url, viewport: { width: 390, height: 844 } });
  const page = await newPage(context);
  await signIn(page, server, 'marta@example.com');
  // Returns once the log hasn't grown for 900 ms. `n` starts at -1, so that even an empty log gets
  // one full wait.
  const settle = async () => { let n = -1; while (n !== server.requests.length) { n = server.requests.length; await page.waitForTimeout(900); } };
  const count = async (what: string, act: () => Promise<unknown>) => {
    await settle();
    // Late requests of the previous step have settled by now and aren't charged to `act`. If the
    // log holds 40 entries here and 43 at the end, the slice below has the three new ones.
    const before = server.requests.length;
    await act();
    await settle();
    const asked = server.requests.slice(before).map((r) => `${r.method} ${r.path.replace('/taller/','')}`);
    const by: Record<string, number> = {};
    for (const a of asked) by[a] = (by[a] ?? 0) + 1;
    // The JSON is cut at 230 characters, so a long list of paths can be incomplete, but the total
    // before it counts every request.
    console.log(what.padEnd(44), String(asked.length).padStart(3), JSON.stringify(by).slice(0, 230));
  };
  const back = () => page.getByRole('button', { name: 'Volver' }).last().click();
  await count('first start of the home', () => page.goto('/negocio/2'));
  const tile = (name: string) => page.getByRole('button', { name, exact: true }).click();
  for (const r of ['Contactos','Cotizaciones','Órdenes','Finanzas','Agenda','Inventario','Diseño 3D','Tienda','Correo','Configuración del negocio']) {
    await tile(r);
    await settle();
    await count(`home again after ${r}`, back);
  }
  await tile('Contactos'); await settle();
  await page.getByRole('button', { name: /\+52/ }).first().click();
  await settle();
  await count('list again after a client', back);
  await page.getByRole('button', { name: /\+52/ }).first().click(); await settle();
  await page.getByRole('button', { name: 'Editar' }).click();
  await page.getByLabel('Empresa (opcional)').fill('Nueva empresa');
  await count('saving a client in their profile', () => page.getByRole('button', { name: 'Guardar' }).click());
  await count('list again after that', back);
  await count('home again after that', back);
  await tile('Finanzas'); await settle();
  await page.getByRole('button', { name: 'Registrar cobro' }).click();
  await page.getByLabel('Concepto').fill('Anticipo'); await page.getByLabel('Monto').fill('500');
  await count('saving a payment', () => page.getByRole('button', { name: 'Guardar' }).click());
  await count('home again after that', back);
  await tile('Órdenes'); await settle();
  await page.getByRole('button', { name: /\$/ }).first().click(); await settle();
  await count('list again after an order', back);
  // `AWAY` is in milliseconds. Without it there is no extra pause before the last return to the
  // home.
  await page.waitForTimeout(Number(process.env.AWAY ?? 0));
  await count('home again later', back);
  await context.close(); await server.close();
});
