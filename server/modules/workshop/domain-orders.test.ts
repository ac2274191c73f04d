/*
 * Runs domain orders through two simulated minutes by setting the clock, without waiting. One
 * order must become active and set up the workshop's domain and mailbox; four others must stop at
 * the outcome their names ask for.
 */
import { moveOrdersOn } from './domain-orders';
import { setClock } from '../../clock';
import { createWorld } from '../../world';

const START = Date.parse('2026-03-10T12:00Z');

/** The statuses that a domain's order goes through by itself within two minutes. */
function journey(domain: string) {
  const world = createWorld({ now: new Date(START).toISOString(), clients: 1 });
  world.peopleReact = true;
  const since = new Date(START).toISOString();
  // Starts unconfirmed, so reaching 'active' also proves that the confirmation happened along the
  // way.
  const registrant = { email: 'nuria@example.com', confirmed: false };
  world.domainOrders = [
    { id: 1, taller: 3, domain, status: 'included_pending', since, registrant },
  ];
  const seen = new Set<string>();
  // Steps of 2 seconds are shorter than the 8 seconds of a stage, so no status is passed over
  // unseen.
  for (let seconds = 0; seconds <= 120; seconds += 2) {
    setClock(new Date(START + seconds * 1000).toISOString());
    moveOrdersOn(world);
    seen.add(world.domainOrders[0]!.status);
  }
  return { states: [...seen], world };
}

test('an order comes to a domain with a mailbox, or to another end that its name asks for', () => {
  const { states, world } = journey('tapiceriacosta.com');
  expect(states.at(-1)).toBe('active');
  expect(world.ownBusiness.get(3)!.dominio).toBe('tapiceriacosta.com');
  expect(world.mailboxes.filter(({ taller }) => taller === 3)).toMatchObject([
    { address: 'admin@tapiceriacosta.com' },
  ]);

  const others = ['prueba.com', 'impago.com', 'reembolso.com', 'revision.com'].map(
    (domain) => journey(domain).states,
  );
  expect(others.map((one) => one.at(-1))).toEqual([
    'test_paid',
    'expired',
    'refunded',
    'registration_review',
  ]);
  // The normal journey has 7 statuses and the other endings add 5: test_paid, expired,
  // refund_pending, refunded and registration_review.
  expect(new Set([states, ...others].flat()).size).toBe(12);
});
