/*
 * Drives the workshop's screens in a browser against a test server whose data, `server.world`, the
 * tests can read and change directly. A test signs in with `openAs`, acts through visible labels
 * and then checks the screen, the stored records or both. `server.fail` makes a request fail and
 * `server.hold` delays an answer until the function it returns is called, so both must be set
 * before the click that sends the request. Expected sums and times are worked out from the typed
 * values, so they change together.
 */
import { choosePhoto, goTo } from './app';
import { expect, test } from './test';
import { day } from '../server/clock';
import { answerMail } from '../server/modules/mail';

test('a new client gets a quote, as a PDF and as a link to approve', async ({ openAs, server }) => {
  const page = await openAs('marta@example.com', '/taller/clientes');
  // Counted before the form opens, so the check after saving doesn't depend on how many clients
  // the test data holds.
  const before = server.world.clients.length;
  await page.getByRole('button', { name: 'Nuevo' }).click();
  await page.getByLabel('Nombre *').fill('Lucía Benítez');
  await page.getByLabel('Correo (opcional)').fill('lucia@example.com');
  // A double click tries to save twice; the count below must still rise by only one.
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
  // The match is exact because a loose one ignores case and could also find 'Quitar trabajo 2'.
  await page.getByLabel('Trabajo 2', { exact: true }).fill('Lino crudo, por metro');
  await page.getByLabel('Precio por unidad').last().fill('310');
  // 6 × 450.50 = 2,703, plus 310 for the second work, whose quantity is left as the form gives it,
  // makes 3,013.
  await expect(page.getByText('$3,013.00')).toBeVisible();

  // The wait starts before the click and is awaited after it; started later, it could miss the
  // download.
  const pdf = page.waitForEvent('download');
  await page.getByRole('button', { name: 'Compartir PDF' }).click();
  expect((await pdf).suggestedFilename()).toMatch(/^Cotizacion-\d+-\d+\.pdf$/);

  await page.getByRole('button', { name: /Retapizar seis sillas.*\$3,013\.00/ }).click();
  await page.getByRole('button', { name: 'Editar cotización' }).click();
  await page.getByRole('button', { name: 'Quitar trabajo 2' }).click();
  await page.getByRole('button', { name: 'Compartir enlace para aprobar' }).click();
  const shared = await page.getByRole('alertdialog').getByText(/http/).innerText();
  // The shared text has the quote's title on its first line and the link on its second.
  const [title, link] = shared.split('\n');
  expect(title).toBe('Retapizar seis sillas');
  await page.getByRole('button', { name: 'OK' }).click();
  // Without the second work, 3,013 − 310 leaves 2,703, and sharing the link has marked the quote
  // as sent.
  await expect(page.getByRole('button', { name: /sillas.*\$2,703\.00.*Enviada/ })).toBeVisible();
  await page.goto(link!);
  await expect(page.getByText('Lucía Benítez')).toBeVisible();
});

test('an owner takes an order, counts the money of the month and uses up a roll of leather', async ({
  openAs,
  server,
}) => {
  // A notification opens its order. Going back leads to the list of all orders.
  const page = await openAs('marta@example.com', '/notificaciones');
  await page.getByText('Cotización aceptada').first().click();
  await expect(page.getByText('DETALLES DE LA ORDEN')).toBeVisible();
  await expect(page).toHaveURL(/\/taller\/trabajos$/);
  await page.getByRole('button', { name: 'Volver' }).last().click();

  const save = page.getByRole('button', { name: 'Guardar' });
  const job = page.getByLabel('Trabajo', { exact: true });
  // The client comes from the address: the form below is given only a job and a price, yet the
  // stored order must belong to client 301.
  await goTo(page, '/taller/trabajos?nuevoClienteId=301');
  await job.fill('Funda para un banco');
  await page.getByLabel('Precio').fill('150,50');
  // Holds back the answer to the save, so that the form can be closed and another one started
  // while the request is still under way.
  const answer = server.hold('/taller/trabajos');
  await save.click();
  // If the user starts another order before the response arrives, that form stays open.
  await page.getByRole('button', { name: 'Cancelar' }).click();
  await page.getByRole('button', { name: 'Nuevo' }).click();
  await job.fill('Otro banco');
  answer();
  await expect(page.getByText('Funda para un banco')).toBeVisible();
  await expect(page.getByText('$150.50')).toBeVisible();
  // The late answer adds the first order to the list but must not close or clear the second form.
  await expect(job).toHaveValue('Otro banco');
  // The order is looked for at the front of the stored jobs, and the comma in '150,50' must have
  // been read as a decimal mark.
  expect(server.world.jobs[0]).toMatchObject({ cliente_id: 301, precio: 150.5 });
  await page.getByRole('button', { name: 'Cancelar' }).click();

  await goTo(page, '/taller/finanzas');
  const total = page.getByText(/^\$/).first();
  // Turns the text into a number by dropping the dollar sign and the thousands commas: '$1,200.50'
  // becomes 1200.5.
  const shownTotal = async () => Number((await total.innerText()).replace(/[$,]/g, ''));
  // Registers a movement and returns how much the total on screen grew. It waits for the form to
  // close and for the concept to be listed before reading the total again, so that the old total
  // isn't compared with itself.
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
  // An amount such as '1.234' could mean 1,234 or a little over one, so the form has to refuse it
  // instead of guessing.
  await page.getByRole('button', { name: 'Registrar cobro' }).click();
  await page.getByLabel('Concepto').fill('Venta de un banco viejo');
  await page.getByLabel('Monto').fill('1.234');
  await save.click();
  await page.getByRole('alertdialog', { name: 'No se pudo guardar' }).getByText('OK').click();
  await page.getByRole('button', { name: 'Cancelar' }).click();

  // The difference of two decimal numbers can be off by a tiny fraction, hence the approximate
  // comparison.
  expect(await register('Registrar cobro', 'Venta de un banco viejo', '1200,50')).toBeCloseTo(
    1200.5,
  );
  // With the filter on expenses the total is that of expenses, so a cost of 85 makes it grow by
  // 85.
  await page.getByRole('button', { name: 'Tipo de movimiento' }).click();
  await page.getByRole('menuitem', { name: 'Gastos' }).click();
  expect(await register('Registrar gasto', 'Aguja curva', '85')).toBeCloseTo(85);

  await goTo(page, '/taller/inventario');
  await page.getByLabel('Buscar material').fill('piel de res');
  await page.getByText('Piel de res color tabaco').click();
  const count = page.getByLabel('Cantidad');
  // Worked out from the quantity in the form, so the test holds whatever stock the material starts
  // with.
  const left = Number(await count.inputValue()) - 1;
  await count.fill(String(left));
  await save.click();
  await expect(page.getByText(`${left} rollo · $210.00 por unidad`)).toBeVisible();
  await expect(save).toBeHidden();
});

test('a mail is read with what came with it, and answered once', async ({ openAs, server }) => {
  const page = await openAs('marta@example.com', '/taller/correo');
  // The pattern leaves out the start of the name, where the read state stands, so the same locator
  // finds the mail before and after it is opened.
  const offer = page.getByRole('button', { name: /Telas Serdán\. Terciopelos/ });
  await expect(offer).toHaveAccessibleName(/^Recibido\. Sin leer\./);
  await offer.click();
  const file = page.waitForEvent('download');
  await page.getByRole('button', { name: /terciopelos\.pdf · \d+ KB/ }).click();
  expect((await file).suggestedFilename()).toMatch(/terciopelos\.pdf$/);

  const answer = page.getByRole('button', { name: 'Responder', exact: true });
  const text = page.getByLabel('Mensaje', { exact: true });
  const back = page.getByRole('button', { name: 'Volver' }).last();
  await answer.click();
  await expect(page.getByLabel('Destinatario', { exact: true })).toHaveValue(
    'ventas@telasserdan.example',
  );
  await expect(page.getByRole('button', { name: 'Elegir remitente' })).toContainText('admin@');
  await text.fill('Aparte el verde, por favor.');
  await choosePhoto(page, () => page.getByRole('button', { name: 'Imagen' }).click());

  // The draft of the reply is kept if the user goes back and returns.
  await back.click();
  // 'Sin leer.' has gone from the name: opening the mail has marked it as read.
  await expect(offer).toHaveAccessibleName(/^Recibido\. Telas/);
  await offer.click();
  await answer.click();
  await expect(text).toHaveValue('Aparte el verde, por favor.');
  await expect(page.getByText('velmora-logo.png')).toBeVisible();

  // This first failure stores nothing, unlike the one set further down. The draft has to survive
  // it, since the same text is sent again without being retyped.
  server.fail('POST', '/taller/correo/enviar', 0);
  const send = page.getByRole('button', { name: 'Enviar correo' });
  await send.click();
  await page.getByRole('alertdialog', { name: 'No se pudo completar' }).getByText('OK').click();
  // The mail is sent only once, although the response is lost.
  server.fail('POST', '/taller/correo/enviar', 0, { stored: true });
  // The answer is held as well, which gives the test time to set the letter's status before the
  // screen shows it.
  const release = server.hold('/taller/correo/enviar', { stored: true });
  await send.click();
  // A function, so that every poll reads the mailbox afresh. Only letters with a request id count,
  // which leaves out the others in the test data.
  const letters = () => server.world.mail.letters.filter(({ request_id }) => request_id);
  // Waits until the letter is stored, because the next step changes it and would fail on an empty
  // list.
  await expect.poll(letters).toHaveLength(1);
  // The test changes the mail's status itself. Otherwise, the server would do so after a while.
  letters()[0]!.direction = 'sending';
  release();
  await expect(page.getByRole('button', { name: /^Enviando\. .*Re: Terciopelos/ })).toBeVisible();
  letters()[0]!.direction = 'sent';
  await expect(page.getByRole('button', { name: /^Enviado\. .*Re: Terciopelos/ })).toBeVisible();
  expect(letters()).toMatchObject([
    { body: 'Aparte el verde, por favor.', files: [{ name: 'velmora-logo.png' }] },
  ]);

  // Puts the reply straight into the server's data; the app learns of it through the refresh that
  // follows.
  answerMail(server.world);
  await page.getByRole('button', { name: 'Actualizar' }).press('Enter');
  const thanks = page.getByRole('button', { name: /Sin leer\. Telas Serdán\. Re: Terciopelos/ });
  await thanks.hover();
  // The archive button lies beside the mail's button, not inside it, so it is looked for in their
  // common parent. That also keeps the click from reaching another mail's archive button.
  const row = thanks.locator('..');
  await row.getByRole('button', { name: 'Archivar correo' }).click();
  await expect(thanks).toBeHidden();
});

test('an appointment is made, and moved to another day', async ({ openAs, server }) => {
  const page = await openAs('marta@example.com', '/taller/agenda');
  const event = page.getByRole('button', { name: /Visita a la tapicería naval/ });
  await page.getByRole('tab', { name: 'Día' }).click();
  // Moves the day view to tomorrow, and the new appointment takes the day on view.
  await page.getByRole('button', { name: 'Periodo siguiente' }).click();
  await page.getByRole('button', { name: 'Nuevo' }).click();
  // The appointment is created only once, although the response is lost.
  server.fail('POST', '/taller/calendario/eventos', 0, { stored: true });
  await page.getByLabel('Título').fill('Visita a la tapicería naval');
  await page.getByRole('button', { name: 'Guardar' }).dblclick();
  await expect(event).toContainText('09:00 – 10:00');

  await event.click();
  // Both dates move to the day after tomorrow. The appointment therefore leaves the day on view
  // and turns up one step further on.
  await page.getByLabel(/Fecha de inicio/).fill(day(2));
  await page.getByLabel(/Fecha de fin/).fill(day(2));
  await page.getByRole('button', { name: 'Guardar' }).click();
  await expect(page.getByRole('heading', { name: 'Editar evento' })).toBeHidden();
  await expect(event).toBeHidden();
  await page.getByRole('button', { name: 'Periodo siguiente' }).click();
  await expect(event).toBeVisible();
  const made = server.world.appointments.filter(({ title }) => title.startsWith('Visita a la'));
  // A list of one also proves that the double click and the lost response made no second
  // appointment. 09:00 in Mexico City, six hours behind UTC, is stored as 15:00Z.
  expect(made.map(({ start_at }) => start_at)).toEqual([`${day(2)}T15:00:00.000Z`]);

  // An appointment can be deleted even if another phone has already done so.
  server.world.appointments.splice(server.world.appointments.indexOf(made[0]!), 1);
  await event.click();
  await page.getByRole('button', { name: 'Eliminar evento' }).click();
  await page.getByRole('button', { name: 'Eliminar', exact: true }).click();
  await expect(event).toBeHidden();
});

test('an event without an end is given one on its day', async ({ openAs, server }) => {
  // The object is kept because the last line polls it: the server has to change this same record
  // when the form is saved.
  const event = server.world.appointments.find(({ taller }) => taller === 2)!;
  // 15:00Z is 09:00 on the workshop's clock, so an end at 11:30 on the same day must be stored as
  // 17:30Z.
  const start_at = `${day(-2)}T15:00:00.000Z`;
  Object.assign(event, { title: 'Sin final', start_at, end_at: null, all_day: false });
  const page = await openAs('marta@example.com', '/taller/agenda');
  await page.getByRole('tab', { name: 'Semana' }).click();
  await page.getByRole('button', { name: /Sin final/ }).click();
  await page.getByLabel(/Hora de fin/).fill('11:30');
  await page.getByRole('button', { name: 'Guardar' }).click();
  await expect.poll(() => event.end_at).toBe(`${day(-2)}T17:30:00.000Z`);
});

test('a screen that opens on a dead line says so, and comes back with it', async ({
  openAs,
  server,
}) => {
  // Set before the app opens, so that its first request for the profile fails. Nothing here lifts
  // the failure, so the test relies on it being used up before the retry.
  server.fail('GET', '/user-profile', 503);
  const page = await openAs('marta@example.com', '/taller/finanzas');
  await expect(page.getByText('No hay conexión con el servidor.')).toBeVisible();
  await page.getByRole('button', { name: 'Reintentar' }).click();
  await expect(page.getByText('Cobrado')).toBeVisible();
});

test('a list is where it was when a record is closed', async ({ openAs }) => {
  const page = await openAs('marta@example.com', '/taller/clientes');
  for (const route of ['clientes', 'cotizaciones', 'trabajos']) {
    await goTo(page, `/taller/${route}`);
    // One pattern serves the three lists: a row is recognised by an amount of money or by a phone
    // number starting with +52.
    const last = page.getByRole('button', { name: /\$|\+52/ }).last();
    await last.scrollIntoViewIfNeeded();
    const place = await last.boundingBox();
    await last.click();
    // The paging button belongs to the list, so its absence shows that the record has opened and
    // its return that the list is back.
    await expect(page.getByRole('button', { name: 'Siguiente' })).toBeHidden();
    await page.getByRole('button', { name: 'Volver' }).click();
    await expect(page.getByRole('button', { name: 'Siguiente' })).toBeVisible();
    // The box is measured from the top of the visible page, so equal boxes mean that the list is
    // scrolled to the same place.
    expect(await last.boundingBox()).toEqual(place);
  }
});

test('a client is where they were when a document of theirs is closed', async ({
  openAs,
  server,
}) => {
  const { clients, jobs } = server.world;
  const jobsOf = (client: number) => jobs.filter(({ cliente_id }) => cliente_id === client).length;
  // The client with the most orders is chosen so that the last one lies below the visible part of
  // the page. `toSorted` returns a new array and leaves the server's own order alone.
  const [busiest] = clients.toSorted((one, other) => jobsOf(other.id) - jobsOf(one.id));
  const page = await openAs('marta@example.com', '/taller/clientes');
  await page.getByLabel('Buscar registros').fill(busiest!.nombre);
  await page.getByRole('button', { name: busiest!.nombre }).click();
  const last = page.getByRole('button', { name: /(En proceso|Terminado|Entregado)$/ }).last();
  // The row must exist first, because the negative check that follows would also pass for a row
  // that hasn't been loaded.
  await last.waitFor();
  await expect(last).not.toBeInViewport();
  await last.click();
  await expect(page.getByText('DETALLES DE LA ORDEN')).toBeVisible();
  await page.getByRole('button', { name: 'Volver' }).click();
  await expect(page.getByText('DETALLES DE LA ORDEN')).toBeHidden();
  await expect(last).toBeInViewport();
});

test('what a client accepted is there when its notification was opened', async ({
  openAs,
  server,
}) => {
  const page = await openAs('marta@example.com', '/negocio/2');
  await page.getByRole('button', { name: 'Órdenes' }).click();
  // Waits until the list of orders has loaded before the client accepts. Otherwise the app would
  // hold no earlier list, and the test couldn't show that it gets updated.
  await expect(page.getByText(/^1–10 de/)).toBeVisible();
  await page.getByRole('button', { name: 'Volver' }).click();
  const { quotes, approvals } = server.world;
  const quote = quotes.find(({ taller, estado }) => taller === 2 && estado === 'enviada')!;
  // Gives the quote a link of its own, so the acceptance can be posted from outside the app, as a
  // client would do it.
  approvals.set('their-link', quote.id);
  await fetch(`${server.url}/api/v1/aprobacion/their-link/aceptar`, { method: 'POST' });

  await page.getByRole('button', { name: /^Notificaciones/ }).click();
  await page.getByText(`aceptó la cotización: ${quote.titulo}.`).click();
  await expect(page.getByText(`Cotización de origen #${quote.id}`)).toBeVisible();
  await page.getByRole('button', { name: 'Volver' }).click();
  // The order made from the quote must now be in the list that was loaded before it existed.
  await expect(page.getByRole('button', { name: `${quote.titulo} Sin fecha` })).toBeVisible();
});
