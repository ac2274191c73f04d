import { isEmail } from '@/core/format/email';
import type { VerificacionDominio } from '@/workshop/mail/types';

import { checkFields, refuse } from '../../answers';
import { ago, MINUTE } from '../../clock';
import { askedRow } from '../../own-records';
import type { Api, Ctx, World } from '../../types';

const SECOND = 1000;
/**
 * Simulated time until a registrant confirms by mail or a change of address takes effect, in ms.
 */
const REACTION = 15 * SECOND;
const PAUSE = MINUTE;
const LAPSE = 5 * MINUTE;
/** Addresses starting with `nadie@` never confirm, to try out an expired confirmation. */
const UNREAD = /^nadie@/;
/** Changing the address to one that ends in `.invalid` fails, to try out the error. */
const UNREACHABLE = /\.invalid$/;

/**
 * The email address under which a domain is registered, with its confirmation and pending change.
 */
export type RegistrantEmail = {
  email: string;
  /** When the last confirmation mail was sent. Not set before the domain is registered. */
  sent?: string;
  confirmed: boolean;
  change?: { to: string; asked: string; failed?: boolean };
};

const since = (time: string) => Date.parse(ago()) - Date.parse(time);

/** Updates the simulation: the registrant confirms the address, and a change of it takes effect. */
export function keepUp(world: World, registrant: RegistrantEmail) {
  const { change } = registrant;
  if (change && !change.failed && since(change.asked) >= REACTION) {
    if (UNREACHABLE.test(change.to)) change.failed = true;
    else
      Object.assign(registrant, {
        email: change.to,
        sent: ago(),
        confirmed: false,
        change: undefined,
      });
  }
  const { sent, email } = registrant;
  const isRead = world.peopleReact && !!sent && since(sent) >= REACTION && !UNREAD.test(email);
  if (isRead) registrant.confirmed = true;
}

function shown({ email, sent, confirmed, change }: RegistrantEmail): VerificacionDominio {
  const lapsed = !!sent && since(sent) > LAPSE;
  return {
    status: confirmed ? 'DONE' : lapsed ? 'EXPIRED' : 'PENDING',
    email,
    // If the current address is confirmed, its owner has to approve the change first.
    change_status: !change ? '' : change.failed ? 'failed' : confirmed ? 'review' : 'pending',
    pending_email: change && !change.failed ? change.to : '',
  };
}

export function paths(api: Api) {
  const path = '/taller/correo/dominio/pedidos/:id{\\d+}/verificacion';
  const asked = (c: Ctx) => {
    const { registrant } = askedRow(c, c.get('world').domainOrders);
    keepUp(c.get('world'), registrant);
    return registrant;
  };

  api.get(path, (c) => c.json({ data: shown(asked(c)) }));

  api.post(path, (c) => {
    const registrant = asked(c);
    const { sent, confirmed, email } = registrant;
    if (!sent) refuse(422, 'El dominio todavía no está registrado.');
    if (!confirmed && since(sent) < PAUSE) refuse(429, 'Too Many Attempts.');
    if (!confirmed) registrant.sent = ago();
    return c.json({ data: { already_verified: confirmed, email } });
  });

  api.put(path, (c) => {
    const registrant = asked(c);
    const { email } = c.get('body');
    checkFields({ email: !isEmail(email) && 'Escribe un email válido.' });
    if (registrant.change && !registrant.change.failed) refuse(422, 'Ya hay un cambio en proceso.');
    registrant.change = { to: email, asked: ago() };
    return c.json({ success: true });
  });
}
