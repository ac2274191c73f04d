/*
 * Follows a quote through its approval link: created, shared, accepted twice and paid, and checks
 * that a quote without a price gets no link. Both tests use one running server and act through
 * HTTP as the same visitor, then look directly at the server's world for the results.
 */
import { day } from '../../clock';
import { startStandIn, type StandIn } from '../../stand-in';
import { visitor } from '../../testing';

let server: StandIn;
beforeAll(async () => {
  server = await startStandIn({ webRoot: '.' });
});
afterAll(() => server.close());

const ask = (method: string, url: string, data?: object) =>
  visitor(server, 'marta').request({ method, url, data });

test('a client accepts a quote at its link, once', async () => {
  const { world } = server;
  const { data } = await ask('POST', '/taller/cotizaciones', {
    cliente_id: world.clients[0]!.id,
    titulo: 'Sofá <script>alert(1)</script>',
    items: [{ descripcion: 'Sofá', cantidad: 1, precio: 1000.5 }],
  });
  const { id } = data.data;
  const { url } = (await ask('POST', `/taller/cotizaciones/${id}/enlace`)).data.data;
  expect((await ask('GET', url)).data).not.toContain('<script');

  // Remembers the counts because the world already has records; two acceptances must add exactly
  // one job and one payment.
  const before = [world.jobs.length, world.payments.length];
  await ask('POST', `${url}/aceptar`);
  const again = await ask('POST', `${url}/aceptar`);
  expect(again.data).toContain('Cotización aceptada');
  expect([world.jobs.length, world.payments.length]).toEqual(before.map((count) => count + 1));
  // New rows are put at the front of their lists, so index 0 is what the acceptance created.
  const [job, payment] = [world.jobs[0]!, world.payments[0]!];
  expect(job).toMatchObject({ cotizacion_id: id, precio: 1000.5, estado: 'en_proceso' });
  // The advance is half the price: 1000.5 / 2 = 500.25.
  expect(payment).toMatchObject({ trabajo_id: job.id, monto: 500.25, pagado_en: null });
  const told = world.notifications.filter(
    ({ tipo, destino_id }) => tipo === 'orden' && destino_id === job.id,
  );
  expect(told).toMatchObject([{ person: 101, leida_en: null }]);

  expect((await ask('POST', `${url}/pagar`)).data).toContain('Pagada el');
  // The payment is the object held in the world, so the change made by the request shows here
  // without another lookup.
  expect(payment.pagado_en).toBe(day());
});

test('a quote of nothing gets no link', async () => {
  const { data } = await ask('POST', '/taller/cotizaciones', {
    cliente_id: server.world.clients[0]!.id,
    titulo: 'Silla',
    items: [{ descripcion: 'Silla', cantidad: 1, precio: 0 }],
  });
  expect(await ask('POST', `/taller/cotizaciones/${data.data.id}/enlace`)).toMatchObject({
    status: 422,
  });
});
