/*
 * Keeps the staff's wallets: earnings from paid work orders, payouts, and money sent or requested
 * between colleagues. No balance is stored; `balanceOf` derives it from work orders, payouts and
 * transfers, so moving money means adding a row. Payouts and transfers check the amount, then the
 * balance, and only then add their row. A request for money moves nothing until the payer approves
 * it, which adds a transfer like one sent directly.
 */
import { sumOf } from '@/core/format/cents';
import type {
  MoneyRequest,
  PayoutBill,
  WalletSummary,
} from '@/corvane/money/wallet/wallet-records';
import type { WorkOrder } from '@/corvane/records/work-orders/work-order';

import { checkFields, nextId, refuse, rowById } from '../answers';
import type { Books } from '../books';
import type { FirmWorkOrder } from '../books/firm-work-orders';
import { ago, DAY, HOUR } from '../clock';
import type { Api, Ctx, World } from '../types';

/**
 * `balanceOf` subtracts the whole `amount`, whatever the status. `balance_remaining` has no part
 * in that: it is 0 on a paid bill and the full amount on a newly requested one.
 */
type Payout = PayoutBill & { person_id: number; amount: number; created_at: string };
/**
 * `from` and `to` are person ids. The amount is above 0, and `balanceOf` gives it a sign for each
 * side.
 */
type Transfer = { from: number; to: number; amount: number; note?: string; created_at: string };
/**
 * A request as stored. `shown` replaces the two ids with the people's current names and images for
 * a response.
 */
type Asked = Pick<MoneyRequest, 'id' | 'note' | 'status' | 'created_at'> & {
  amount: number;
  /** Person ids of the payer and of the person who asks for the money. */
  from: number;
  to: number;
};

/**
 * Compares the stored spelling, so it has to get stored rows and not the results of `inWallet`,
 * which say "paid".
 */
const isPaid = ({ payment_status }: FirmWorkOrder) => payment_status === 'Paid';

/** The wallet's responses write the status of a work order differently, such as "in_progress". */
const written = (text?: string | null) => text?.toLowerCase().replaceAll(' ', '_');
/**
 * Makes a copy, so the stored order keeps the spelling that `isPaid` looks for.
 */
const inWallet = (order: FirmWorkOrder): WorkOrder => ({
  ...order,
  status: written(order.status),
  payment_status: written(order.payment_status),
});

export function seed({ firm }: Books) {
  const { workOrders } = firm;
  // Lists each person with a work order once. An order assigned to nobody gives an empty array,
  // which `flatMap` drops.
  const earners = [...new Set(workOrders.flatMap(({ person_id }) => person_id ?? []))];
  const payouts = earners.flatMap((person_id, i): Payout[] => {
    // Adds up the person's paid orders by their age in days. The older end is excluded and the
    // newer end included, so an order of exactly 40 days belongs to `earned(1000, 40)` and not to
    // `earned(40, 9)`.
    const earned = (from: number, to: number) =>
      sumOf(
        workOrders
          .filter((order) => order.person_id === person_id && isPaid(order))
          .filter(({ updated_at }) => updated_at > ago(from * DAY) && updated_at <= ago(to * DAY))
          .map(({ estimate_price }) => estimate_price),
      );
    // Each person takes two ids: the first gets 1 and 2 with the document numbers 3101 and 3102,
    // the second gets 3 and 4. Payouts requested later also number their documents as 3100 plus
    // the id.
    const bill = (id: number, amount: number, age: number, status: string, open: number) => ({
      id: 2 * i + id,
      person_id,
      amount,
      status,
      balance_remaining: open,
      qb_doc_number: String(3100 + 2 * i + id),
      created_at: ago(age * DAY),
    });
    // Half of the recent earnings, rounded down, so the rest stays in the balance. Earnings of
    // 1001 give a bill of 500, of which 200 remains open.
    const recent = Math.floor(earned(40, 9) / 2);
    return [
      bill(1, earned(1000, 40), 40, 'paid', 0),
      bill(2, recent, 9, 'partial', Math.round(recent * 0.4)),
    ];
  });
  // `age` is a duration here, such as `3 * HOUR`, whereas `bill` takes a number of days.
  const ask = (id: number, from: number, to: number, amount: number, age: number, note = '') => ({
    id,
    from,
    to,
    amount,
    note,
    status: 'pending',
    created_at: ago(age),
  });
  const requests: Asked[] = [
    { ...ask(1, 104, 201, 18, 20 * DAY, 'Coffee for the showroom'), status: 'rejected' },
    ask(2, 104, 204, 64.5, 2 * DAY, 'Parking and tolls for the fitting at Lumen Diner'),
    ask(3, 104, 201, 25, 3 * HOUR),
    ask(4, 105, 104, 40, DAY, 'Half of the gift for Walt'),
  ];
  return { payouts, transfers: [] as Transfer[], requests };
}

/** A person's balance: paid work orders, less payouts, and transfers from and to colleagues. */
function balanceOf({ wallet, workOrders }: World, person: number): number {
  const { payouts, transfers } = wallet;
  const earned = workOrders.filter((order) => order.person_id === person && isPaid(order));
  // A payout counts from the moment it is requested, so the same money can't be requested again
  // while the bill is pending. Paid orders of 500, a payout of 200, 50 received and 30 sent give
  // 320.
  return sumOf([
    ...earned.map(({ estimate_price }) => estimate_price),
    ...payouts.flatMap(({ person_id, amount }) => (person_id === person ? -amount : [])),
    ...transfers.flatMap(({ to, amount }) => (to === person ? amount : [])),
    ...transfers.flatMap(({ from, amount }) => (from === person ? -amount : [])),
  ]);
}

function checkAmount(amount: unknown) {
  // Text such as "20" fails, and so does NaN, which isn't above 0. The last condition refuses an
  // amount that `sumOf` would change.
  const isMoney = typeof amount === 'number' && amount > 0 && sumOf([amount]) === amount;
  checkFields({ amount: !isMoney && 'The amount must be a sum of money above 0.' });
}

/**
 * Only checks the balance, despite its name: the caller has to add the payout or transfer
 * afterwards. Callers do so without awaiting anything in between, so no other request can spend
 * the money first. An amount equal to the balance passes.
 */
function takeFrom(world: World, person: number, amount: number) {
  const balance = balanceOf(world, person);
  if (amount > balance) refuse(422, `Not enough money: your balance is $${balance.toFixed(2)}.`);
}

/**
 * Serves as a check too: paths call it to refuse an id that isn't on the staff. It picks four
 * fields, so the rest of the staff record, such as the spaces, isn't sent.
 */
const colleague = ({ staff }: World, person: number) => {
  const found = staff.find(({ id }) => id === person);
  if (!found) refuse(422, 'Choose a team member.');
  const { id, name, lastname, image_path } = found;
  return { id, name, lastname, image_path };
};

const shown = (world: World, { from, to, ...request }: Asked): MoneyRequest => ({
  ...request,
  from_person: colleague(world, from),
  to_person: colleague(world, to),
});

export function paths(api: Api) {
  const me = (c: Ctx) => c.get('account').personId;

  api.get('/admin/wallet/me', (c) => {
    const world = c.get('world');
    // Fits both work orders and payout bills. A work order assigned to nobody has null here and
    // matches no user.
    const own = ({ person_id }: { person_id: number | null }) => person_id === me(c);
    const data: WalletSummary = {
      contactWallet: { balance: balanceOf(world, me(c)) },
      workOrders: world.workOrders.filter(own).map(inWallet),
      payoutBills: world.wallet.payouts.filter(own),
      payoutAvailable: true,
    };
    return c.json({ data });
  });

  api.get('/admin/wallet/team', (c) => {
    const space = Number(c.req.query('workstation_id'));
    const people = c.get('world').staff.filter(({ spaces }) => spaces.includes(space));
    return c.json({
      data: people.map(({ id, name, lastname, image_path, role }) => ({
        id,
        name,
        lastname,
        image_path,
        role_name: role?.name,
      })),
    });
  });

  api.get('/admin/wallet/requests', (c) => {
    const world = c.get('world');
    // The sides follow the money: a request is incoming for the payer, `from`, and outgoing for
    // the person who asks, `to`. The last one added comes first.
    const of = (side: 'from' | 'to') =>
      world.wallet.requests
        .filter((request) => request[side] === me(c))
        .map((request) => shown(world, request))
        .toReversed();
    return c.json({ data: { incoming: of('from'), outgoing: of('to') } });
  });

  api.post('/admin/wallet/me/request-payout', (c) => {
    const world = c.get('world');
    const { amount } = c.get('body');
    checkAmount(amount);
    takeFrom(world, me(c), amount);
    const { payouts } = world.wallet;
    const id = nextId(payouts);
    const bill: Payout = {
      id,
      person_id: me(c),
      amount,
      status: 'pending',
      balance_remaining: amount,
      qb_doc_number: String(3100 + id),
      created_at: ago(),
    };
    payouts.push(bill);
    return c.json({ data: bill });
  });

  api.post('/admin/wallet/transfer', (c) => {
    const world = c.get('world');
    const { from_person_id: from, to_person_id: to, amount, description: note } = c.get('body');
    checkAmount(amount);
    // The body names the sender, but only the signed-in user's own id is accepted.
    if (from !== me(c)) refuse(403, 'This is not your wallet.');
    if (colleague(world, to).id === from) refuse(422, 'Choose another team member.');
    takeFrom(world, from, amount);
    world.wallet.transfers.push({ from, to, amount, note, created_at: ago() });
    return c.json({ success: true });
  });

  // The signed-in user is the one who receives, and `from` is the colleague asked to pay. The
  // payer's balance isn't checked here, since it may change before the approval, which checks it.
  api.post('/admin/wallet/requests', (c) => {
    const world = c.get('world');
    const { from_person_id: from, amount, note } = c.get('body');
    checkAmount(amount);
    if (colleague(world, from).id === me(c)) refuse(422, 'Choose another team member.');
    const { requests } = world.wallet;
    const request: Asked = {
      id: nextId(requests),
      from,
      to: me(c),
      amount,
      note,
      status: 'pending',
      created_at: ago(),
    };
    requests.push(request);
    return c.json({ data: shown(world, request) });
  });

  // Registers a path that settles a pending request. `side` says who may use it: the payer
  // approves or rejects, and the person who asked cancels. A settled request is refused, so it
  // can't be paid twice.
  const answer = (action: string, side: 'from' | 'to', status: string) =>
    api.post(`/admin/wallet/requests/:id/${action}`, (c) => {
      const world = c.get('world');
      const request = rowById(c, world.wallet.requests);
      if (request[side] !== me(c)) refuse(403, 'This request is not yours to answer.');
      if (request.status !== 'pending') refuse(422, `This request was ${request.status} before.`);
      if (action === 'approve') {
        const { from, to, amount, note } = request;
        // Runs before the status changes. If the balance is too low, the request stays pending and
        // can be approved later.
        takeFrom(world, from, amount);
        world.wallet.transfers.push({ from, to, amount, note: note ?? '', created_at: ago() });
      }
      request.status = status;
      return c.json({ success: true });
    });
  answer('approve', 'from', 'approved');
  answer('reject', 'from', 'rejected');
  answer('cancel', 'to', 'canceled');
}
