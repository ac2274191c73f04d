import { PASSWORD } from './modules/accounts';
import { startStandIn, type StandIn } from './stand-in';
import { visitor } from './testing';

let server: StandIn;
beforeAll(async () => {
  server = await startStandIn({ webRoot: '.' });
});
afterAll(() => server.close());

/**
 * Sends one request as the named user, or as nobody without `as`. A refusal such as 401 comes back
 * as an ordinary answer, so tests can check its status. A broken connection rejects instead.
 */
const ask = (method: string, url: string, data?: object, as?: string) =>
  visitor(server, as).request({ method, url, data });

// Another workshop's record gives 404, as if it didn't exist, while asking for a foreign space by
// its id gives 403.
test.each([
  ['nobody signed in', 'GET', '/taller/clientes', undefined, 401],
  ['one of her own', 'GET', '/taller/clientes/301', 'marta', 200],
  ["another workshop's", 'GET', '/taller/clientes/301', 'nuria', 404],
  ['a space of her own', 'GET', '/taller/propio?workstation_id=2', 'marta', 200],
  ["a space that isn't hers", 'GET', '/taller/propio?workstation_id=4', 'marta', 403],
  ['a member without a workshop', 'GET', '/taller/perfil', 'tomas', 404],
])('%s', async (_, method, path, as, status) => {
  const answer = await ask(method, path, undefined, as);
  expect(answer.status).toBe(status);
  // In development the web app has another origin than the server, so it needs CORS.
  expect(answer.headers['access-control-allow-origin']).toBe('*');
});

test.each([
  ['<h1>Sign in to the hotel</h1>', 'text/html'],
  [{ data: [null] }, 'application/json'],
])('answers %j to everything until told to stop', async (body, type) => {
  // The pattern matches every address, so this answer comes before the check of who is signed in
  // and what exists. The content type follows from the body: text is sent as HTML, an object as
  // JSON.
  const stop = server.answer(/./, body, 503);
  const answers = [
    await ask('GET', '/taller/clientes', undefined, 'marta'),
    await ask('PUT', '/x'),
  ];
  for (const { data, status, headers } of answers) {
    expect([data, status]).toEqual([body, 503]);
    expect(headers['content-type']).toContain(type);
  }
  stop();
  expect((await ask('GET', '/taller/clientes', undefined, 'marta')).status).toBe(200);
});

test('what goes wrong on the way back was carried out all the same', async () => {
  const client = '/taller/clientes/301';
  const name = async () => (await ask('GET', client, undefined, 'marta')).data.data.nombre;
  const rename = (nombre: string) => ask('PUT', client, { nombre }, 'marta');
  // With `stored`, the server carries out the change and then reports a failure, as when an answer
  // gets lost on its way. A failure is used up by one request unless `times` says otherwise, so
  // each rename that should fail needs its own.
  server.fail('PUT', client, 500, { stored: true });
  expect((await rename('Ana')).status).toBe(500);
  expect(await name()).toBe('Ana');
  // A status of 0 cuts the connection, so the request rejects and there is no answer to look at.
  server.fail('PUT', client, 0, { stored: true });
  await expect(rename('Eva')).rejects.toThrow('aborted');
  expect(await name()).toBe('Eva');

  // The read is carried out on arrival, but its answer waits until `answer` is called. It
  // therefore still says Eva, although the rename to Inés is finished before it gets through.
  const answer = server.hold(client, { method: 'GET', stored: true });
  // Not awaited here, because the answer is released only further down and the test would hang.
  const before = name();
  await rename('Inés');
  answer();
  expect([await before, await name()]).toEqual(['Eva', 'Inés']);
});

test('a reset starts over on the same address', async () => {
  const before = server.url;
  const tasks = server.world.tasks.length;
  // More failures than the test uses up, so the profile request after the reset shows that the
  // rest are gone.
  server.fail('GET', '/user-profile', 500, { times: 9 });
  server.hold('/admin/task');
  const sent = ['Held', 'Done'].map((name) => ask('POST', '/admin/task', { name }, 'marta'));
  // One of the two requests is held and the other is answered. Which one reaches the server first
  // isn't certain, so the test waits for either. The held one isn't carried out, hence a single
  // new task.
  await Promise.any(sent);
  expect(server.world.tasks).toHaveLength(tasks + 1);
  server.reset();
  // The reset cuts the connection of the request that is still held.
  await expect(Promise.all(sent)).rejects.toMatchObject({ code: 'ECONNRESET' });
  expect(server.url).toBe(before);
  expect((await ask('GET', '/user-profile', undefined, 'marta')).status).toBe(200);
  expect(server.world.tasks).toHaveLength(tasks);
  // The log was emptied too, so it contains just the profile request above.
  expect(server.requests).toHaveLength(1);
});

test("a workshop's records are searched, filtered, checked and counted", async () => {
  // At this time it is 22:00 on March 9 in Mexico City, six hours behind UTC. The check of today's
  // payments below relies on that.
  server.reset({ now: '2026-03-10T04:00:00Z' });
  const marta = async (method: string, path: string, body?: object) =>
    (await ask(method, path, body, 'marta')).data;
  const client = { nombre: 'Ángela Núñez', telefonos: ['222 555 0100'], emails: [] };
  const { data: angela } = await marta('POST', '/taller/clientes', client);
  // The single phone and email are derived from the lists: the first phone, and null for an empty
  // list of emails.
  expect(angela).toMatchObject({ ...client, telefono: '222 555 0100', email: null });
  // The search ignores case and accents, so "angela nu" finds Ángela Núñez.
  expect((await marta('GET', '/taller/clientes?q=angela%20nu')).data).toEqual([angela]);

  const items = [{ descripcion: 'Sillón', cantidad: 2, precio: 1500.5 }];
  const quote = { cliente_id: angela.id, titulo: 'Sillón', items };
  expect((await marta('POST', '/taller/cotizaciones', quote)).data.total).toBe(3001);
  // The name searched for is the customer's, as the quote's title doesn't contain it. The quote
  // was sent without a state and is found among the drafts.
  const found = await marta('GET', '/taller/cotizaciones?q=NUÑEZ&estado=borrador');
  expect(found.meta.total).toBe(1);
  const incomplete = 'Cada línea necesita descripción, cantidad y precio.';
  for (const [field, value, message] of [
    ['items', [], incomplete],
    ['items', [{ ...items[0], descripcion: ' ' }], incomplete],
    ['cliente_id', 99999, 'Elige uno de tus clientes.'],
  ] as const) {
    const refusal = { message, errors: { [field]: [message] } };
    // Replaces one field of a valid quote, so that nothing else can be the reason for the refusal.
    const sent = { ...quote, [field]: value };
    expect(await marta('POST', '/taller/cotizaciones', sent)).toEqual(refusal);
  }

  // The server's clock says March 10, but in Mexico it is still March 9.
  const today = async () => (await marta('GET', '/taller/cobros/resumen?periodo=dia')).data;
  // The day may have payments already, so the test compares the sum before and after: it has to
  // grow by exactly 250.
  const before = await today();
  expect(before.desde).toBe('2026-03-09');
  await marta('POST', '/taller/cobros', { monto: 250, notas: 'Retazos', pagado_en: '2026-03-09' });
  expect((await today()).cobrado).toBe(before.cobrado + 250);

  const { trabajo_id } = server.world.jobPhotos[0]!;
  const photos = (await marta('GET', `/taller/trabajos/${trabajo_id}/fotos`)).data;
  const address = `/taller/trabajos/${trabajo_id}/fotos/${photos[0].id}`;
  expect((await ask('GET', address, undefined, 'marta')).data).toContain('<svg');
  expect((await ask('GET', address, undefined, 'nuria')).status).toBe(404);
  server.reset();
});

test('the firm and the workshops keep their stock apart, in one inventory', async () => {
  // Numbers are sent as strings, as a form does, and have to come back as numbers.
  const cloth = { color: 'V899 Plum', stock: '61', price_per_unit: '4.5', workstation_id: 4 };
  const { data: stored } = (await ask('POST', '/admin/inventory', cloth, 'dana')).data;
  expect(stored).toMatchObject({ stock: 61, price_per_unit: 4.5, workstation_id: 4 });
  const found = '/admin/inventory?search=v899&workstation_id=';
  expect((await ask('GET', `${found}4`, undefined, 'dana')).data.data.data).toEqual([stored]);
  expect((await ask('GET', `${found}2`, undefined, 'marta')).data.data.data).toEqual([]);

  // Marta's own place with a blank price is invalid input, and so is place 1. Place 4 keeps stock,
  // but not hers, so it gives 403.
  for (const [wrong, status] of [
    [{ workstation_id: 2, price_per_unit: ' ' }, 422],
    [{ workstation_id: 1 }, 422],
    [{ workstation_id: 4 }, 403],
  ] as const) {
    const answer = await ask('POST', '/admin/inventory', { ...cloth, ...wrong }, 'marta');
    expect(answer.status).toBe(status);
  }
  // Changing the firm's cloth gives 404, so the answer doesn't reveal that the record exists.
  const foreign = await ask('PUT', `/admin/inventory/${stored.id}`, { stock: 0 }, 'marta');
  expect(foreign.status).toBe(404);
});

// The expected rows are cut from the server's own list, so their order counts as well. Page 2 with
// 4 rows per page is `slice(4, 8)`, while `total` counts the matches on all pages. The last query
// doesn't ask for all rows, so its matches have to fit on one page.
test("the firm's lists come by the page or as a whole, searched and filtered", async () => {
  const { orders } = server.world.firmOrders;
  const { order_status_id, company_id } = orders[0]!;
  const { name } = server.world.companies.find(({ id }) => id === company_id)!;
  const status = orders.filter((order) => order.order_status_id === order_status_id);
  const theirs = status.filter((order) => order.company_id === company_id);
  for (const [query, rows, total] of [
    ['per_page=4&page=2', orders.slice(4, 8), orders.length],
    ['per_page=all', orders, orders.length],
    [`per_page=all&order_status_id=${order_status_id}`, status, status.length],
    [`order_status_id=${order_status_id}&search=${name!.toUpperCase()}`, theirs, theirs.length],
  ] as const) {
    const { data } = (await ask('GET', `/admin/orders?${query}`, undefined, 'dana')).data;
    expect(data.data.map(({ id }: { id: number }) => id)).toEqual(rows.map(({ id }) => id));
    expect(data.total).toBe(total);
  }
});

test('all places see the files of an order, and amounts only who may know them', async () => {
  // Receipts have a `name` and uploaded files a `name_file`. Receipts are reduced to one word, so
  // the lists can be compared without their numbers.
  const names = async (as: string, place: number) => {
    const address = `/admin/orders/1020/all-documents?workstation_id=${place}`;
    return (await ask('GET', address, undefined, as)).data.data.map(({ name, name_file }: any) =>
      name ? 'receipt' : name_file,
    );
  };
  const all = await names('dana', 4);
  expect(all).toEqual(expect.arrayContaining(['receipt', expect.stringMatching(/\.pdf$/)]));
  expect(await names('dana', 5)).toEqual(all);
  // Owen may not see amounts. He gets the same files in the same order, without the receipts.
  expect(await names('owen', 4)).toEqual(all.filter((name: string) => name !== 'receipt'));

  const month = 'startDate=2026-05-01&endDate=2026-05-31&workstationId=4';
  for (const path of [
    '/admin/contact/1/wallet',
    '/admin/contact/1/wallet/transactions',
    '/admin/orders/1020/payments',
    '/admin/opportunities/1/financials',
    `/admin/dashboard/store-metric/cash-collected?${month}`,
    '/admin/transactions',
  ]) {
    const statuses = ['dana', 'owen'].map(
      async (as) => (await ask('GET', path, undefined, as)).status,
    );
    // The path is part of the comparison so that a failure shows which address it was.
    expect([path, ...(await Promise.all(statuses))]).toEqual([path, 200, 403]);
  }
  // The dashboard still opens for Owen, but the amount in it is null.
  const { data } = await ask('GET', `/admin/dashboard?${month}`, undefined, 'owen');
  expect(data.data.storeMetrics.cashCollectedPeriod).toBeNull();
});

test('whoever is given a task hears of it, and what notifications tell of is there', async () => {
  // Dana is 104 and Owen 105. She assigns the task to both, but only he is notified: her newest
  // notification remains the one about the order.
  const task = { name: 'Cut the vinyl', assigned_user_ids: [104, 105] };
  await ask('POST', '/admin/task', task, 'dana');
  const records: Record<string, string> = {
    task: '/admin/task',
    estimate: '/admin/estimates',
    invoice: '/admin/get-invoice',
    work_order: '/admin/work-order',
    lead: '/admin/prospecting/profile',
  };
  for (const [name, newest] of [
    ['owen', 'Task assigned to you'],
    ['dana', 'Order #1042 can begin'],
  ] as const) {
    const { data } = (await ask('GET', '/admin/notifications', undefined, name)).data;
    expect(data.data[0].title).toBe(newest);
    for (const { entity_type, entity_id } of data.data) {
      // Kinds of records without an address in the table above are skipped.
      if (!records[entity_type]) continue;
      const { status } = await ask('GET', `${records[entity_type]}/${entity_id}`, undefined, name);
      expect([entity_type, status]).toEqual([entity_type, 200]);
    }
  }
});

test('nobody needs a notification of what they have read', async () => {
  // Joins the workshop's unread notifications with the firm's unread ones for Dana, who is person
  // 104.
  const unread = () => [
    ...server.world.notifications.filter(({ leida_en }) => !leida_en).map(({ titulo }) => titulo),
    ...server.world.firmNotifications
      .filter(({ person, is_read }) => person === 104 && !is_read)
      .map(({ title }) => title),
  ];
  const told = ['Mensaje de Tomás Rey', 'Text message from Ada Byrne', 'Owen Pratt'];
  // Without this check, the last one would also pass if the notifications had never been there.
  expect(unread()).toEqual(expect.arrayContaining(told));
  await ask('GET', '/velmora/mensajes/102', undefined, 'marta');
  // The number is written differently here than in the test below, which uses +13125550147 and
  // 3125550147 for the same customer.
  await ask('POST', '/admin/twilio/conversations/mark-read', { phone: '(312) 555-0147' }, 'dana');
  server.chat.read(104, { between: [104, 105] });
  expect(unread().filter((title) => told.includes(title!))).toEqual([]);
});

test('a talk with a customer goes on by mail, and shows who wrote', async () => {
  const to = { to: '+13125550147', body: 'On our way' };
  await ask('POST', '/admin/twilio/sms/send', to, 'dana');
  const mail = { recipients: ['ada@example.com'], subject: 'Booths' };
  await ask('POST', '/admin/gmail/send', { ...mail, body: 'The drawing is done.' }, 'dana');
  const thread = '/admin/twilio/conversations/messages?phone=3125550147&email=ada@example.com';
  const { data } = (await ask('GET', thread, undefined, 'dana')).data;
  const picture = 'persona-104.svg';
  // The thread runs from oldest to newest, so the text message and the mail are its last two
  // entries. They name the sender's picture in different fields.
  expect(data.slice(-2)).toMatchObject([
    { body: 'On our way', admin: { name: 'Dana Whitfield', image_path: picture } },
    { body: 'The drawing is done.', sender_avatar_url: picture },
  ]);
  // The plus sign is written as %2B because a bare one in a query is read as a space.
  const list = '/admin/twilio/conversations?company_number=%2B13125550140';
  const [row] = (await ask('GET', list, undefined, 'dana')).data.data.companyContacts;
  // The list shows the latest message of the talk, even though that was a mail and the list is
  // asked for by phone number.
  expect(row).toMatchObject({ body: 'The drawing is done.', unread_count: 0 });
});

test('who is new on the staff is a member of the community like the others', async () => {
  const eva = { name: 'Eva', lastname: 'Luna', email: 'eva@example.com', password: 'x' };
  await ask('POST', '/admin/admin', { ...eva, workstation_id: 4 }, 'dana');
  const photo = new FormData();
  photo.append('image', new File(['dots'], 'booth.png', { type: 'image/png' }));
  // Eva signs in and posts right after Dana has added her, with no further step to join the
  // community.
  expect((await ask('POST', '/admin/feed', photo, 'eva')).status).toBe(201);
  const { data } = await ask('GET', '/admin/feed', undefined, 'marta');
  expect(data.data[0].author.name).toBe('Eva Luna');
});

test('a Facebook identity is linked once and known from then on', async () => {
  // Each login fetches a new nonce first and sends it along with the token.
  const logIn = async () => {
    const { nonce } = (await ask('POST', '/auth/velmora/facebook/challenge')).data;
    return (await ask('POST', '/auth/velmora/facebook/login', { token: 'new', nonce })).data;
  };
  // The identity isn't linked to an account yet, so the login gives a ticket instead of a session.
  // The ticket is then sent with Marta's email and password to link the two.
  const { link_required, link_ticket } = await logIn();
  expect(link_required).toBe(true);
  const owner = { email: 'marta@example.com', password: PASSWORD };
  await ask('POST', '/auth/velmora/facebook/link', { link_ticket, ...owner });
  const { access_token } = await logIn();
  // The second login uses the same token but gets a session at once, and it belongs to Marta's
  // account, 11.
  expect(server.world.sessions.tokens.get(access_token)).toBe(11);
});
