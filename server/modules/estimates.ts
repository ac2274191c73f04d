/*
 * Keeps the firm's estimates in the in-memory world and takes them from draft through sent and
 * approved to an order. Creating or editing one validates the fields, works out the total, stores
 * a PDF version and empties the cart. Status changes go through `follow`, which also keeps the
 * estimate's offer on the sales dashboard in step, as both places hold the same object. PDFs
 * aren't stored: they are drawn from a version's lines whenever their address is opened. Once an
 * estimate has an order id, the paths that would change, cancel or delete it refuse.
 */
import { randomUUID } from 'node:crypto';

import { parseServerDate } from '@/core/dates/server-date';
import { formatDateAs } from '@/core/format/formatters';
import { stateCode } from '@/corvane/money/estimates/builder/state-code';
import type { Estimate, EstimatePdfVersion } from '@/corvane/records/estimates/estimate';

import { addressIn, checkFields, found, nextId, refuse, remove, rowById } from '../answers';
import type { Books } from '../books';
import type { FirmEstimate, KeptLine, SentVersion } from '../books/firm-estimates';
import type { Offer } from '../books/firm-sales';
import { day, FIRM_ZONE, serverTime } from '../clock';
import { firmSheetPdf, type FirmSheet } from '../documents/firm-sheet';
import { sendFile } from '../file-content';
import { listAnswer, sentFields } from '../firm-records';
import { salesTaxOf } from '../sales-tax';
import type { Api, Ctx, World } from '../types';
import { customerOfSale } from './firm-orders';
import { fillCart, productOf, soldLines, taxState } from './item-cart';

const PDFS = '/admin/estimate-pdfs';

export const seed = ({ firm }: Books): FirmEstimate[] => firm.estimates;

const askedEstimate = (c: Ctx) => rowById(c, c.get('world').estimates);

/**
 * The location id is converted before the comparison, but the company id has to match as it is.
 * The result is undefined if either record is missing, so callers read it with `?.`.
 */
const siteOf = ({ companies }: World, { company_id, location_id }: FirmEstimate) =>
  companies
    .find(({ id }) => id === company_id)
    ?.locations?.find(({ id }) => id === Number(location_id));

export const statusOf = ({ firmOrders }: World, { order_status_id }: FirmEstimate) =>
  found(firmOrders.statuses.find(({ id }) => id === order_status_id));

/** An estimate as sent to the app, with the current data of the records that it refers to. */
function withOthers(world: World, estimate: FirmEstimate): Estimate {
  const { order_status_id, person_id, company_id, admin_person_id, order_id, ...kept } = estimate;
  // Lines, versions and the offer are taken out so that the app doesn't receive them with the
  // estimate. The lines reach the cart through `load-to-temp`, and the versions have their own
  // path.
  const { lines, versions, offer, ...fields } = kept;
  return {
    ...fields,
    ...customerOfSale(world, { person_id, company_id, admin_person_id }),
    location: siteOf(world, estimate),
    status: statusOf(world, estimate),
    orders: order_id ? [{ id: order_id }] : [],
  };
}

/**
 * Dashboard stage for each estimate status. A draft has no entry here, which is why it gets no
 * offer.
 */
const STAGES: Record<string, Offer['stage']> = {
  sent: 'sent',
  approved: 'approved',
  probate: 'won',
  cancelled: 'lost',
};

/** Sets an estimate's status (default: no change), and updates the dashboard's sales data. */
function follow(world: World, estimate: FirmEstimate, slug = statusOf(world, estimate).slug) {
  const { offers } = world.firmSales;
  const { statuses } = world.firmOrders;
  // The status list is shared with orders, so the group has to match as well as the slug.
  const status = statuses.find((one) => one.group === 'estimate' && one.slug === slug)!;
  estimate.order_status_id = status.id;
  const stage = STAGES[slug];
  // The status is already set at this point. Slugs without a stage, such as `draft`, leave the
  // dashboard as it was.
  if (!stage) return;
  const customer = world.companies.find(({ id }) => id === estimate.company_id)?.name ?? '';
  const known = { customer, total: Number(estimate.total), stage };
  // An existing offer is changed in place, so its dates and its order survive, and the dashboard's
  // list sees the change without being touched.
  if (estimate.offer) return void Object.assign(estimate.offer, known);
  const dates = { sent: day(0, FIRM_ZONE), won: '', begun: '', delivered: '' };
  estimate.offer = { ...known, ...dates, order: null };
  offers.unshift(estimate.offer);
}

const taxOf = (c: Ctx, estimate: FirmEstimate, lines = estimate.lines) => {
  const world = c.get('world');
  // The tax state comes from the location's current address, not from anything saved with the
  // lines.
  const state = taxState(c, stateCode(siteOf(world, estimate)?.state));
  return salesTaxOf(soldLines(world, lines), state, !!estimate.tax_exempt);
};

/** Validates the submitted fields of an estimate, and converts them to the stored form. */
function writtenFields(c: Ctx) {
  const { contacts, companies } = c.get('world');
  // `cc_email` is dropped here so that it isn't stored. The contact id and the items are taken out
  // because they are stored under other names.
  const { person_client_id, company_id, items = [], cc_email: _, ...fields } = sentFields(c);
  // An entry is `false` when the field is fine, and otherwise the message to show. The company id
  // isn't converted, so it must arrive in the same type as the stored id.
  checkFields({
    person_client_id:
      !contacts.some(({ id }) => id === Number(person_client_id)) && 'Choose a contact.',
    company_id: !companies.some(({ id }) => id === company_id) && 'Choose a company.',
    items: !items.length && 'Add at least one item.',
  });
  return { ...fields, person_id: Number(person_client_id), company_id, lines: items as KeptLine[] };
}

/** Stores a new PDF version of an estimate, and empties the cart that held its edited lines. */
function finish(c: Ctx, estimate: FirmEstimate) {
  const { lines, description } = estimate;
  estimate.total = taxOf(c, estimate).total;
  const admin_person_id = c.get('account').personId;
  const made = { lines, description, admin_person_id };
  // The version keeps the current array of lines. An edit gives the estimate a new array instead
  // of changing this one, so older versions keep their own lines. The random key becomes the PDF's
  // address, which opens without a session.
  estimate.versions.push({ ...made, key: randomUUID(), created_at: serverTime() });
  fillCart(c, []);
}

/**
 * Callers ignore the result and simply go on, so they depend on `refuse` to break off the request.
 */
const refuseOrdered = ({ order_id }: FirmEstimate) =>
  order_id && refuse(422, `It is order #${order_id} by now, and stays as it is.`);

/**
 * Only the lines, the description and the date come from the version. The customer, address, tax
 * exemption and payment type are the estimate's current ones, so an old version's PDF can change
 * after an edit.
 */
function sheetOf(c: Ctx, estimate: FirmEstimate, version: SentVersion): FirmSheet {
  const world = c.get('world');
  const { client_name, company_name } = customerOfSale(world, estimate);
  const { subtotal, tax, rate, state, total } = taxOf(c, estimate, version.lines);
  const date = parseServerDate(version.created_at)!;
  // A rate of 0.0825 is printed as "8.25%". Without tax, the label is just "Sales tax", with no
  // state or rate.
  return {
    title: `Estimate ${estimate.number}`,
    day: formatDateAs(date, 'en-US', { dateStyle: 'long', timeZone: FIRM_ZONE }),
    customer: [company_name, client_name, siteOf(world, estimate)?.formatted_address].filter(
      (line) => !!line,
    ) as string[],
    lines: version.lines.map((line) => ({
      name: productOf(world, line).name,
      details: [line.material, line.custom_text].filter(Boolean).join('\n'),
      quantity: Number(line.quantity),
      price: Number(line.price),
    })),
    sums: [
      ['Subtotal', subtotal],
      [tax ? `Sales tax ${state} ${(rate * 100).toFixed(2)}%` : 'Sales tax', tax],
      ['Total', total],
    ],
    notes: [version.description ?? '', `Payment: ${estimate.payment_type ?? 'as agreed'}`],
  };
}

export const pdfAddress = (c: Ctx, { key }: SentVersion) => addressIn(c, `${PDFS}/${key}.pdf`);

/** Estimates' PDFs need only their secret URL, not a session: customers have no account. */
export function openPaths(api: Api) {
  api.get(`${PDFS}/:name`, async (c) => {
    for (const estimate of c.get('world').estimates) {
      // The key is compared with its `.pdf` ending, so an address without the ending finds
      // nothing.
      const version = estimate.versions.find(({ key }) => `${key}.pdf` === c.req.param('name'));
      if (!version) continue;
      const file = new Uint8Array(await firmSheetPdf(sheetOf(c, estimate, version)));
      return sendFile(c, file, 'application/pdf');
    }
    return refuse(404, 'There is no such document.');
  });
}

export function paths(api: Api) {
  const one = '/admin/estimates/:id';

  api.get('/admin/estimates', (c) => {
    const world = c.get('world');
    const { status } = c.req.query();
    // Drafts have no list of their own: they are listed with the sent estimates.
    const slugs = status === 'sent' ? ['sent', 'draft'] : [status];
    const asked = world.estimates.filter(
      (estimate) => !status || slugs.includes(statusOf(world, estimate).slug),
    );
    const shown = (estimate: FirmEstimate) => withOthers(world, estimate);
    return listAnswer(c, asked, { filters: ['person_id', 'company_id'], shown });
  });

  api.get(one, (c) => {
    const estimate = withOthers(c.get('world'), askedEstimate(c));
    return c.json({ data: { estimate } });
  });

  api.post('/admin/estimates', (c) => {
    const { estimates, firmOrders } = c.get('world');
    const draft = firmOrders.statuses.find(({ slug }) => slug === 'draft')!;
    // The id also serves as the estimate's number: id 12 gives number 12 and `E-12`.
    const id = nextId(estimates);
    // The submitted fields are spread first, so that the values set below win over submitted ones
    // with the same names.
    const estimate: FirmEstimate = {
      ...writtenFields(c),
      id,
      number: id,
      estimate_number: `E-${id}`,
      created_at: serverTime(),
      sent_at: null,
      opened_at: null,
      order_status_id: draft.id,
      admin_person_id: c.get('account').personId,
      order_id: null,
      versions: [],
      offer: null,
    };
    // This runs before the estimate joins the list, so an error while working out the total leaves
    // no half-made estimate behind.
    finish(c, estimate);
    estimates.unshift(estimate);
    return c.json({ data: { id } });
  });

  api.put(one, (c) => {
    const estimate = askedEstimate(c);
    refuseOrdered(estimate);
    // `writtenFields` finishes its checks before anything is assigned, so a refused edit leaves
    // the estimate unchanged.
    Object.assign(estimate, writtenFields(c));
    finish(c, estimate);
    // Comes after `finish`, because the offer copies the new total. With no slug given, the status
    // stays the same.
    follow(c.get('world'), estimate);
    return c.json({ data: { id: estimate.id } });
  });

  api.post(`${one}/load-to-temp`, (c) => {
    const estimate = askedEstimate(c);
    refuseOrdered(estimate);
    fillCart(c, estimate.lines);
    return c.json({ success: true });
  });

  api.post(`${one}/send`, (c) => {
    const world = c.get('world');
    const estimate = askedEstimate(c);
    const { client_emails = [], admin_emails = [] } = c.get('body');
    checkFields({
      client_emails: !client_emails.length && !admin_emails.length && 'Choose who receives it.',
    });
    // Nothing is mailed here: sending only records the time and the status.
    estimate.sent_at = serverTime();
    const { slug } = statusOf(world, estimate);
    // Only a draft becomes sent. Sending an approved estimate again keeps it approved.
    follow(world, estimate, slug === 'draft' ? 'sent' : slug);
    return c.json({ success: true });
  });

  api.post(`${one}/approve`, (c) => {
    const world = c.get('world');
    const estimate = askedEstimate(c);
    if (statusOf(world, estimate).slug !== 'sent') refuse(422, 'Only a sent one can be approved.');
    follow(world, estimate, 'approved');
    return c.json({ success: true });
  });

  api.post(`${one}/cancel`, (c) => {
    const estimate = askedEstimate(c);
    refuseOrdered(estimate);
    follow(c.get('world'), estimate, 'cancelled');
    return c.json({ success: true });
  });

  api.post(`${one}/probate`, (c) => {
    const world = c.get('world');
    const { orders } = world.firmOrders;
    const estimate = askedEstimate(c);
    refuseOrdered(estimate);
    if (statusOf(world, estimate).slug !== 'approved') refuse(422, 'It isn’t approved yet.');
    const { person_id, company_id, admin_person_id, total } = estimate;
    const id = nextId(orders);
    // Days from today: won now, begun after 8 days, delivered after 35. The delivery day is also
    // the order's deadline.
    const [won, begun, delivered] = [0, 8, 35].map((later) => day(later, FIRM_ZONE)) as [
      string,
      string,
      string,
    ];
    orders.unshift({
      id,
      created_at: serverTime(),
      order_status_id: world.firmOrders.statuses[0]!.id,
      person_id,
      company_id,
      admin_person_id,
      total,
      deadline: delivered,
      design_started_at: null,
    });
    estimate.order_id = id;
    // Must come before the dates are assigned, because it creates the offer if the estimate has
    // none yet. From here on the order id blocks further changes.
    follow(world, estimate, 'probate');
    Object.assign(estimate.offer!, { order: id, won, begun, delivered });
    return c.json({ data: { id } });
  });

  api.delete(one, (c) => {
    const world = c.get('world');
    const estimate = askedEstimate(c);
    refuseOrdered(estimate);
    const { offers } = world.firmSales;
    // `indexOf` compares by identity, so the list must hold the very object that the estimate
    // refers to.
    if (estimate.offer) offers.splice(offers.indexOf(estimate.offer), 1);
    remove(world.estimates, estimate);
    return c.json({ success: true });
  });

  api.get(`${one}/pdf-versions`, (c) => {
    const { staff } = c.get('world');
    // Versions are appended, so their position gives a stable number: the first is 1 and the last
    // is the newest.
    const versions = askedEstimate(c).versions.map((version, i): EstimatePdfVersion => {
      const maker = staff.find(({ id }) => id === version.admin_person_id);
      return {
        id: i + 1,
        version: i + 1,
        url: pdfAddress(c, version),
        created_at: version.created_at,
        admin_name: maker ? `${maker.name} ${maker.lastname}` : null,
      };
    });
    return c.json({ data: { versions } });
  });
  // Creating an estimate already stores a version, so the last one exists. Asking to generate a
  // PDF adds no version, as the file is drawn when its address is opened.
  const newestPdf = (c: Ctx) =>
    c.json({ data: { url: pdfAddress(c, askedEstimate(c).versions.at(-1)!) } });
  api.get(`${one}/pdf-url`, newestPdf);
  api.post(`${one}/generate-pdf`, newestPdf);
}
