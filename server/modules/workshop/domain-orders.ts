/*
 * Sells domains to workshops and moves each order through its statuses as time passes. No timer is
 * involved: moveOrdersOn compares the clock with each order's since and catches up on the stages
 * that are due, so it has to run before the results are read. The name of the domain selects the
 * journey. On reaching 'active', the order opens a mailbox and enters the domain in the workshop's
 * business data.
 */
import type { RegistrantContact } from '@/workshop/domain/registrant';
import type { Disponibilidad, PedidoDominio } from '@/workshop/mail/types';

import { openMailbox } from './mailboxes';
import { keepUp, type RegistrantEmail } from './registrant-email';
import { checkFields, isBlank, nextId, refuse } from '../../answers';
import { taller } from '../../books/sales';
import { ago } from '../../clock';
import { ownRows, ownWorkshop } from '../../own-records';
import type { Api, Ctx, Own, World } from '../../types';

type DomainOrder = Own<PedidoDominio> & {
  /** When the order reached its current status. */
  since: string;
  /**
   * Its confirmed flag holds back the last step to 'active'.
   */
  registrant: RegistrantEmail;
};

/** How long an order stays in each status, in ms. */
const STAGE = 8_000;

const REGISTERED = ['included_pending', 'checkout_pending', 'paid', 'registering'];
/** Words in a domain's name that lead to a different outcome, with the order's statuses. */
const ENDINGS: Record<string, string[]> = {
  prueba: ['included_pending', 'test_paid'],
  impago: ['included_pending', 'checkout_pending', 'expired'],
  reembolso: [...REGISTERED, 'refund_pending', 'refunded'],
  revision: [...REGISTERED, 'registration_review'],
};
/**
 * The full journey of a domain whose name contains none of the words above.
 */
const JOURNEY = [...REGISTERED, 'registration_pending', 'dns_pending', 'active'];

/**
 * The word may stand anywhere in the name, and the first match in the order of ENDINGS wins:
 * 'pruebaimpago.com' follows 'prueba'.
 */
const journeyOf = (domain: string) =>
  Object.entries(ENDINGS).find(([word]) => domain.includes(word))?.[1] ?? JOURNEY;

/** Domains that are already registered. */
const TAKEN = ['tapiceria.com', 'tapizados.com', 'muebles.com', 'sillones.com', 'losalamos.com'];

export const seed = (): DomainOrder[] => [
  {
    id: 31,
    taller,
    domain: 'losalamos.example',
    status: 'active',
    since: ago(),
    registrant: { email: 'marta@example.com', sent: ago(), confirmed: true },
  },
  {
    id: 30,
    taller: 4,
    domain: 'corvane.example',
    status: 'active',
    since: ago(),
    registrant: { email: 'dana@example.com', sent: ago(), confirmed: true },
  },
];

/**
 * Only these two endings release the domain and let the workshop order again. An order in
 * 'test_paid' or 'registration_review' still occupies both.
 */
const isOver = ({ status }: PedidoDominio) => status === 'expired' || status === 'refunded';

/** Updates the status of all orders. Call this before reading a workshop's domain or mailboxes. */
export function moveOrdersOn(world: World) {
  for (const order of world.domainOrders) {
    // Comes first, so that a confirmation that arrives now can already let the order become active
    // in this call.
    keepUp(world, order.registrant);
    // A loop, because several stages may have passed since the last call. After 20 seconds an
    // order advances twice, leaving 4 seconds, which is less than a stage.
    while (isDue(order)) enter(world, order, nextStatus(order)!);
  }
}

function nextStatus({ domain, status }: DomainOrder) {
  // Returns undefined both at the end of a journey and for a status that is not part of it; in
  // either case the order stays where it is.
  const journey = journeyOf(domain);
  return journey.includes(status) ? journey[journey.indexOf(status) + 1] : undefined;
}

function isDue(order: DomainOrder) {
  const next = nextStatus(order);
  const waited = Date.parse(ago()) - Date.parse(order.since);
  // Time alone is not enough for 'active': an unconfirmed registrant keeps the order waiting in
  // 'dns_pending' for as long as it takes.
  return !!next && waited >= STAGE && (next !== 'active' || order.registrant.confirmed);
}

function enter(world: World, order: DomainOrder, status: string) {
  const { taller, domain, registrant } = order;
  order.status = status;
  // Advances by one stage and not to the current time. Otherwise a late call would lose the time
  // already waited, and the loop could not catch up.
  order.since = new Date(Date.parse(order.since) + STAGE).toISOString();
  if (status === 'dns_pending') registrant.sent = ago();
  // What follows happens once per order, because 'active' is the last status of its journey.
  if (status !== 'active') return;
  // Each order's workshop must have an entry in ownBusiness; without one the next lines would
  // throw.
  const business = world.ownBusiness.get(taller)!;
  const address = `admin@${domain}`;
  openMailbox(world, { taller, address, display_name: business.nombre });
  business.dominio = domain;
  // Fills in the new address only if the business has no email yet; an existing one is kept.
  business.email ||= address;
}

export function paths(api: Api) {
  api.get('/taller/correo/dominio/pedidos', (c) => {
    moveOrdersOn(c.get('world'));
    const own = ownRows(c, c.get('world').domainOrders);
    // Sends only these three fields, so the registrant's data stays on the server.
    return c.json({ data: own.map(({ id, domain, status }) => ({ id, domain, status })) });
  });

  api.post('/taller/correo/dominio/disponibilidad', (c) => {
    const domain = String(c.get('body').domain).replace(/^www\./, '');
    checkFields({
      domain:
        !/^[a-z0-9-]+(\.[a-z0-9-]+)*\.[a-z]{2,}$/.test(domain) &&
        'Escribe el dominio completo, por ejemplo mitaller.com.',
    });
    const answer: Disponibilidad = {
      available: isFree(c, domain),
      domain,
      quote_id: `1y-${domain}`,
    };
    return c.json({ data: answer });
  });

  api.post('/taller/correo/dominio/checkout', (c) => {
    const { domainOrders } = c.get('world');
    const { quote_id, contact, accept_registration } = c.get('body');
    // Removes the three characters '1y-' that the availability answer put in front:
    // '1y-mitaller.com' becomes 'mitaller.com'. Both places must change together.
    const domain = String(quote_id).slice(3);
    // A workshop may have one current order. With no orders at all, every is true, so a first
    // order passes.
    if (!ownRows(c, domainOrders).every(isOver)) refuse(409, 'Tu negocio ya tiene un dominio.');
    // Checked again here, since another workshop may have ordered the domain after the
    // availability answer.
    if (!isFree(c, domain)) refuse(409, 'Ese dominio ya no está disponible.');
    // Only the boolean true counts as consent; a text such as 'true' is refused.
    if (accept_registration !== true) refuse(422, 'Autoriza el registro para continuar.');
    checkContact(contact);
    const order: DomainOrder = {
      id: nextId(domainOrders),
      taller: ownWorkshop(c),
      domain,
      status: 'included_pending',
      since: ago(),
      registrant: { email: contact.Email, confirmed: false },
    };
    domainOrders.unshift(order);
    return c.json({ data: { id: order.id } }, 201);
  });
}

/**
 * Looks at the orders of all workshops, because a domain can belong to just one of them. Expired
 * and refunded orders no longer block it.
 */
const isFree = (c: Ctx, domain: string) =>
  !TAKEN.includes(domain) &&
  c.get('world').domainOrders.every((order) => order.domain !== domain || isOver(order));

/** Countries with five-digit postal codes. */
const FIVE_DIGITS = ['US', 'MX', 'ES', 'DE', 'FR', 'IT'];

function checkContact(contact: RegistrantContact) {
  const { CountryCode = '', ZipCode = '' } = contact;
  const needed = ['FirstName', 'LastName', 'Email', 'PhoneNumber', 'AddressLine1', 'City'] as const;
  // The 'contact.' prefix ties each message to its nested form field. A postal code is required
  // everywhere, but its format is checked only for the listed countries: '7200' is refused for MX
  // and accepted for a country outside the list.
  checkFields({
    ...Object.fromEntries(
      needed.map((field) => [`contact.${field}`, isBlank(contact[field]) && 'Falta este dato.']),
    ),
    'contact.CountryCode': !/^[A-Z]{2}$/.test(CountryCode) && 'Elige un país.',
    'contact.ZipCode':
      (isBlank(ZipCode) || (FIVE_DIGITS.includes(CountryCode) && !/^\d{5}$/.test(ZipCode))) &&
      'Ese código postal no existe en tu país.',
  });
}
