/*
 * Holds six lists of workshop records and serves them over HTTP with one shared set of routes. The
 * seed builds the example rows, and paths registers a payment summary and then the same list,
 * read, create, update and delete routes for each resource. Reads, updates and deletes look only
 * at rows whose taller matches the asking account's workshop. Sent fields pass through fieldsOf
 * and complete before they are stored, and rows pass through shown on the way out. The rows in the
 * world are shared between requests and are changed in place.
 */
import { found, pageOf, plain, refuse } from '../answers';
import type { Api, Ctx } from '../types';

/** A row of any of the workshop's lists. `taller` says whose it is and never leaves the server. */
export type Row = { id: number; taller: number } & Record<string, unknown>;

/**
 * These names serve as the keys of the stored lists and as the last part of each URL. A new name
 * also needs a list in the seed, because Record<Resource, Row[]> demands one per name.
 */
const RESOURCES = ['clientes', 'cotizaciones', 'trabajos', 'cobros', 'disenos', 'citas'] as const;
export type Resource = (typeof RESOURCES)[number];

/**
 * The position matters: entry 0 becomes client 301, entry 1 becomes 302, and quotes and jobs refer
 * to clients by that calculation. Inserting a name in the middle shifts the clients of the seeded
 * records after it.
 */
const CLIENTS: [nombre: string, empresa: string | null][] = [
  ['Carolina Méndez', null],
  ['Hotel Mirador del Valle', 'Grupo Mirador'],
  ['Ernesto Paz', null],
  ['Restaurante La Higuera', 'La Higuera'],
  ['María José López Hernández de la Vega', 'Interiores y Proyectos Integrales del Centro'],
  ['Autobuses del Sur', 'Autobuses del Sur'],
  ['Irene Solís', null],
  ['Clínica Santa Rita', 'Santa Rita'],
  ['Bruno Cárdenas', null],
  ['Cine Avenida', 'Espectáculos Avenida'],
  ['Lidia Robles', null],
  ['Óptica Prisma', 'Prisma'],
  ['Darío Luna', null],
  ['Café Tostado', null],
  ['Amparo Rivas', null],
  ['Notaría 14', 'Notaría 14'],
  ['Félix Aranda', null],
  ['Estudio Norte', 'Estudio Norte'],
  ['Gabriela Mora', null],
  ['Peluquería Tijeras', null],
  ['Jacinto Rueda', null],
  ['Colegio Libertad', 'Colegio Libertad'],
  ['Olga Piña', null],
  ['Teatro Principal', 'Patronato del Teatro'],
];
const JOBS = [
  'Sofá de tres puestos',
  'Seis sillas de comedor',
  'Sillón orejero',
  'Cabecero capitoné',
  'Banca de recepción',
  'Asientos de camioneta',
  'Puf redondo',
  'Restauración de un diván',
];

/** A calendar day, counted from today. */
const day = (offset: number) =>
  new Date(Date.now() + offset * 86_400_000).toISOString().slice(0, 10);

/** The books of the workshop that has been open for a while. The other one's are empty. */
export function seed() {
  // All seeded rows belong to workshop 2, so an account of another workshop starts with empty
  // lists.
  const taller = 2;
  // Gives varied but repeatable amounts from 850 up to just over 10,000. For i = 7, 9625 % 9200 is
  // 425, so the price is 1275. Every fourth price also gets half a unit, such as 850.5 for i = 0,
  // so that decimals occur in the data.
  const price = (i: number) => 850 + ((i * 1375) % 9200) + (i % 4 === 0 ? 0.5 : 0);
  const job = (i: number) => JOBS[i % JOBS.length]!;

  const clientes = CLIENTS.map(([nombre, empresa], i): Row => {
    // Every fifth client has no phone and every third no email, which gives the null telefono and
    // email below something to cover.
    const telefonos = i % 5 === 4 ? [] : [`+52 222 555 0${110 + i}`];
    const emails = i % 3 === 2 ? [] : [`cliente${i + 1}@example.com`];
    return {
      id: 301 + i,
      taller,
      nombre,
      empresa,
      direccion: i % 2 ? null : `Calle ${12 + i} Norte 4${i}, Puebla`,
      telefonos,
      emails,
      telefono: telefonos[0] ?? null,
      email: emails[0] ?? null,
    };
  });
  // There are 26 quotes for 24 clients, so the last two go back to clients 301 and 302. Even
  // positions keep only the labour line and odd ones also have fabric: for i = 1 that is 2225 + 5
  // × 280 = 3625. Validity runs from 20 days ahead to 5 days ago.
  const cotizaciones = Array.from({ length: 26 }, (_, i): Row => {
    const items = [
      { descripcion: `${job(i)}: mano de obra`, cantidad: 1, precio: price(i) },
      { descripcion: 'Tela por metro', cantidad: 4 + (i % 5), precio: 280 },
    ].slice(0, 1 + (i % 2));
    return {
      id: 401 + i,
      taller,
      cliente_id: 301 + (i % CLIENTS.length),
      titulo: job(i),
      notas: i % 3 ? null : 'Entrega en el domicilio, segundo piso sin ascensor.',
      items,
      total: totalOf(items),
      estado: ['borrador', 'enviada', 'aceptada', 'rechazada'][i % 4],
      valida_hasta: day(20 - i),
    };
  });
  // A job refers to a quote only where i % 4 is 2, exactly the positions whose quote is
  // 'aceptada'. Job 503 thus points to quote 403, and both belong to client 303. Changing either
  // cycle breaks that match.
  const trabajos = Array.from({ length: 23 }, (_, i): Row => ({
    id: 501 + i,
    taller,
    cliente_id: i % 6 === 5 ? null : 301 + (i % CLIENTS.length),
    cotizacion_id: i % 4 === 2 ? 401 + i : null,
    titulo: job(i),
    descripcion: i % 2 ? null : 'Espuma nueva y costuras dobles. La madera se conserva.',
    estado: ['en_proceso', 'en_proceso', 'terminado', 'entregado', 'cancelado'][i % 5],
    precio: price(i),
    fecha_entrega: i % 7 === 6 ? null : day(i - 6),
  }));
  // The 23 in trabajo_id is the number of jobs above, so payment 624 goes back to job 501 instead
  // of pointing past the list. Every fifth payment has no job and is noted as a sale of remnants.
  // Every fourth has no pagado_en and therefore counts as pending.
  const cobros = Array.from({ length: 31 }, (_, i): Row => ({
    id: 601 + i,
    taller,
    trabajo_id: i % 5 === 4 ? null : 501 + (i % 23),
    monto: Math.round(price(i) / 2),
    notas: i % 5 === 4 ? 'Venta de retazos' : `Anticipo: ${job(i).toLowerCase()}`,
    metodo: ['transferencia', 'efectivo', null][i % 3],
    pagado_en: i % 4 === 3 ? null : `${day(-i)} 16:30:00`,
  }));
  // Only the first design, the delivered one, has files and a note.
  const disenos = [
    ['Silla de comedor curva', 'modelo_3d', 'entregado'],
    ['Cabecero con paneles', 'archivos_cnc', 'en_proceso'],
    ['Banca en L para cafetería', 'ambos', 'pendiente'],
  ].map(([pieza, tipo, estado], i): Row => ({
    id: 701 + i,
    taller,
    pieza,
    tipo,
    estado,
    notas: i ? null : 'El respaldo sigue la forma de la foto.',
    medidas: { alto: 90 + i * 10, ancho: 45, profundo: 50, unidad: 'cm' },
    entregables: i ? [] : [{ nombre: 'silla-curva.glb' }, { nombre: 'planos.pdf' }],
  }));
  const records: Record<Resource, Row[]> = {
    clientes,
    cotizaciones,
    trabajos,
    cobros,
    disenos,
    citas: [],
  };
  return records;
}

/**
 * An empty list gives 0. Number also accepts quantities and prices that were sent as text.
 */
const totalOf = (items: { cantidad: number; precio: number }[]) =>
  items.reduce((sum, { cantidad, precio }) => sum + Number(cantidad) * Number(precio), 0);

/** What a record leaves the server as. */
const shown = ({ taller, ...row }: Row) => row;

/** The rows of the asking person's own workshop. */
export const ownRows = (c: Ctx, resource: Resource) =>
  c
    .get('world')
    .workshopRecords[resource].filter(
      ({ taller }) => taller === c.get('account').workshop?.workstation_id,
    );

/** One page of rows, after the search text and the filters of the query. */
export function page(c: Ctx, rows: object[]) {
  // The values of a row are joined into one text, so a single search covers all its columns. Both
  // sides go through plain so that they are compared in the same form.
  const q = plain(c.req.query('q') ?? '');
  const matching = rows.filter((row) => plain(Object.values(row).join(' ')).includes(q));
  return c.json(pageOf(c, matching, 10));
}

export function paths(api: Api) {
  api.get('/taller/cobros/resumen', (c) => {
    // A missing or unknown periodo falls back to 30 days. The period includes today, hence 1 -
    // length: for 'semana' that is day(-6), which makes seven days.
    const length = { dia: 1, semana: 7, mes: 30, ano: 365 }[c.req.query('periodo') ?? 'mes'] ?? 30;
    const desde = day(1 - length);
    // Number matters here, because a monto stored as text would otherwise be appended to the total
    // instead of added.
    const sum = (rows: Row[]) => rows.reduce((total, { monto }) => total + Number(monto), 0);
    const rows = ownRows(c, 'cobros');
    return c.json({
      data: {
        pendiente: sum(rows.filter(({ pagado_en }) => !pagado_en)),
        cobrado: sum(rows.filter(({ pagado_en }) => pagado_en && String(pagado_en) >= desde)),
        desde,
        hasta: day(0),
      },
    });
  });
  for (const resource of RESOURCES) recordPaths(api, resource);
}

function recordPaths(api: Api, resource: Resource) {
  // Looks among the workshop's own rows only, so another workshop's id is treated just like one
  // that does not exist. It returns the stored object itself, which the update and delete routes
  // depend on.
  const one = (c: Ctx) =>
    found(ownRows(c, resource).find(({ id }) => id === Number(c.req.param('id'))));

  api.get(`/taller/${resource}`, (c) => {
    const { estado } = c.req.query();
    const rows = ownRows(c, resource).filter((row) => !estado || stateOf(resource, row) === estado);
    // Rows lose their taller before the search, so its number cannot produce a match.
    return page(c, rows.map(shown));
  });
  api.get(`/taller/${resource}/:id{\\d+}`, (c) => c.json({ data: shown(one(c)) }));
  api.post(`/taller/${resource}`, (c) => {
    // Refuses before anything is stored. The refusal stands where a value is expected, so this
    // relies on refuse not returning.
    const taller = c.get('account').workshop?.workstation_id ?? refuse(403, 'No tienes un taller.');
    const rows = c.get('world').workshopRecords[resource];
    // Counts the rows of all workshops, so an id is unique within the list. An empty list starts
    // at 101, and after the seeded clients, which end at 324, comes 325.
    const id = Math.max(100, ...rows.map((row) => row.id)) + 1;
    // The id and taller come last so that values sent under those names cannot replace them.
    const row: Row = { ...complete(resource, fieldsOf(c)), id, taller };
    rows.unshift(row);
    return c.json({ data: shown(row) }, 201);
  });
  api.put(`/taller/${resource}/:id{\\d+}`, (c) => {
    const row = one(c);
    // Read before the assignment and written back as its last source, so an update cannot move a
    // row to another id or workshop. Fields that were not sent keep their stored values, and
    // complete works on the merged row so that derived fields follow the change.
    const { id, taller } = row;
    Object.assign(row, complete(resource, { ...row, ...fieldsOf(c) }), { id, taller });
    return c.json({ data: shown(row) });
  });
  api.delete(`/taller/${resource}/:id{\\d+}`, (c) => {
    const row = one(c);
    const { workshopRecords } = c.get('world');
    // Puts a new array in the world instead of changing the old one. Other code must therefore
    // read the list from the world again and not keep a reference to it.
    workshopRecords[resource] = workshopRecords[resource].filter((other) => other !== row);
    return c.json({ success: true });
  });
}

/** A payment has no state of its own: it is collected or still pending. */
const stateOf = (resource: Resource, row: Row) =>
  resource === 'cobros' ? (row.pagado_en ? 'cobrado' : 'pendiente') : row.estado;

/** What was sent, without the space it was sent from. Measures of a form become one record. */
function fieldsOf(c: Ctx): Record<string, unknown> {
  const { workstation_id, ...sent } = c.get('body');
  if (!c.req.header('content-type')?.includes('form-data')) return sent;
  // A form sends measures as separate fields: 'medidas[alto]' with '90' becomes the pair alto and
  // '90'. Other names add nothing. The values stay as they were sent.
  const measures = Object.entries(sent).flatMap(([name, value]) => {
    const measure = /^medidas\[(\w+)\]$/.exec(name)?.[1];
    return measure ? [[measure, value]] : [];
  });
  // Only these fields of a form are kept. Because notas defaults to null, a form without it also
  // clears the stored note on an update.
  const { pieza, tipo, notas = null } = sent;
  return { pieza, tipo, notas, medidas: Object.fromEntries(measures) };
}

/** What the server itself knows of a record. */
function complete(resource: Resource, row: Record<string, unknown>): Record<string, unknown> {
  if (resource === 'clientes') {
    const { telefonos, emails } = row as { telefonos?: string[]; emails?: string[] };
    // Placed after the row so that the single phone and email always follow the first entry of
    // their lists, or become null when a list is empty.
    return { ...row, telefono: telefonos?.[0] ?? null, email: emails?.[0] ?? null };
  }
  if (resource === 'cotizaciones') {
    const items = (row.items ?? []) as { cantidad: number; precio: number }[];
    // Defaults come before the row, so a stored or sent status and date win. The total comes after
    // it, so a sent total is ignored and the sum of the items is used.
    return { estado: 'borrador', valida_hasta: day(30), ...row, total: totalOf(items) };
  }
  if (resource === 'disenos') return { estado: 'pendiente', entregables: [], ...row };
  return row;
}
