/*
 * Runs makeCheckout against an in-memory device storage and a scripted server, with two known
 * idempotency keys. The order in which those keys reach the server shows whether an attempt was
 * repeated or a new one begun. The cases cover unusable answers, attempts left over from earlier,
 * simultaneous presses and invalid input.
 */
import { makeCheckout } from './checkout';
import { paymentPageCheck } from './payment-page';

/**
 * Both have 36 characters, all hex digits or hyphens, as readAttempt demands of a stored key.
 */
const [A, B] = ['a', 'b'].map((digit) => `00000000-0000-4000-8000-00000000000${digit}`);
const PAGE = 'https://pay.example/c/1#x';
const SOUND = { url: PAGE, order_id: 'order-1' };
/**
 * The name of the slot for server http_server, user 5, product 70 and quantity 2, the defaults of
 * buy.
 */
const SLOT = 'store_checkout_http_server_5_70_2';

/**
 * A fake of the materials store's server, and a device storage. Tests can change the server's
 * response between attempts.
 */
function shop(kept: Record<string, string> = {}) {
  const device = new Map(Object.entries(kept));
  const keys = [A, B];
  const sent: string[] = [];
  const shop = {
    device,
    keys,
    sent,
    status: 'pending',
    answer: SOUND as unknown,
    /** The content of the device storage when the last request was sent. */
    heldThen: undefined as string | undefined,
  };
  const checkout = makeCheckout({
    store: {
      // A Map gives undefined for a missing name, but the checkout recognises a new purchase by
      // null.
      get: async (name) => device.get(name) ?? null,
      set: async (name, text) => void device.set(name, text),
      delete: async (name) => void device.delete(name),
    },
    client: {
      loadOrder: async () => ({ status: shop.status }),
      send: async ({ request_key }) => {
        sent.push(request_key);
        shop.heldThen = [...device.values()].at(-1);
        if (shop.answer instanceof Error) throw shop.answer;
        return shop.answer;
      },
    },
    newKey: () => keys.shift()!,
    isPaymentPage: paymentPageCheck({ host: 'pay.example', trialOrigin: 'http://localhost:4600' }),
    server: 'http_server',
  });
  // Turns a rejection into its message, so that a test can compare successes and failures as plain
  // strings.
  const buy = (quantity = 2, product = 70) =>
    checkout(5, product, quantity).then(
      ({ url }) => url,
      (failure) => failure.message as string,
    );
  // Object.assign returns the same object that the client reads, so a test's change to status or
  // answer takes effect on the next request. A copy would not.
  return Object.assign(shop, { buy });
}

const unverified = 'No se pudo verificar la sesión de Stripe.';
const noAddress = 'No se recibió una dirección válida de Stripe.';

// A relative address fails to parse and counts as no address. The others parse but differ from the
// accepted page in scheme, host, port or credentials, or come without an order id.
test.each<[string, unknown, string]>([
  ['no answer', new Error('timeout'), 'timeout'],
  ['no address', { order_id: 'order-1' }, noAddress],
  ['half an address', { url: '/c/1', order_id: 'order-1' }, noAddress],
  ...[
    'http://pay.example/c',
    'https://pay.example.evil.example/c',
    'https://www.pay.example/c',
    'https://me@pay.example/c',
    'https://:secret@pay.example/c',
    'https://pay.example:8443/c',
    'http://localhost:4601/c',
    'http://me@localhost:4600/c',
  ].map((url) => [url, { url, order_id: 'order-1' }, unverified] as [string, unknown, string]),
  ['no order', { url: PAGE, order_id: '' }, unverified],
])('after %s, the same purchase goes out again', async (_, answer, text) => {
  const store = shop();
  store.answer = answer;
  expect(await store.buy()).toBe(text);
  // The idempotency key was stored before the request was sent.
  expect(JSON.parse(store.heldThen!)).toEqual({ key: A });
  store.answer = SOUND;
  expect(await store.buy()).toBe(PAGE);
  // Key B was still available, so sending A twice proves that the retry reused the stored key.
  expect(store.sent).toEqual([A, A]);
  expect(JSON.parse(store.device.get(SLOT)!)).toEqual({ key: A, orderId: 'order-1' });
});

/**
 * The extra field stands for data this code doesn't know; it mustn't make the record malformed.
 */
const kept = JSON.stringify({ key: A, orderId: 'order-1', later: 1 });
const odd = 'El intento guardado necesita revisión. Consulta tus pedidos.';
const unclear = 'Revisa el estado del pedido antes de volver a pagar.';

// Only paid and expired free the slot, so their second try goes out with a new key. The
// "constructor" row checks that a status named like an inherited object property isn't taken for a
// known one.
test.each([
  ['pending', kept, [PAGE, PAGE], [A, A]],
  ['paid', kept, ['Este pedido ya está pagado. Consúltalo en Mis pedidos.', PAGE], [B]],
  ['expired', kept, ['La sesión venció. Puedes iniciar un nuevo intento.', PAGE], [B]],
  ['failed', kept, [unclear, unclear], []],
  ['constructor', kept, [unclear, unclear], []],
  ['pending', '{"key":"1"}', [odd, odd], []],
  ['pending', '{"key":', [odd, odd], []],
])('an order that is %s, kept as %s', async (status, text, said, sent) => {
  const store = shop({ [SLOT]: text });
  // Takes A out of the supply, so an A that is sent can only come from storage, and a B only from
  // a new attempt.
  store.keys.shift();
  store.status = status;
  const first = await store.buy();
  // The closed order was forgotten, so the next attempt creates a new one, which is pending.
  if (store.device.size === 0) store.status = 'pending';
  expect([first, await store.buy()]).toEqual(said);
  expect(store.sent).toEqual(sent);
  expect(store.device.size).toBe(1);
});

test('two presses are one purchase, another quantity is another', async () => {
  const store = shop();
  expect(await Promise.all([store.buy(), store.buy(), store.buy(3)])).toEqual([PAGE, PAGE, PAGE]);
  // The two equal purchases share one running attempt. The third has its own slot, and so its own
  // key.
  expect(store.sent).toEqual([A, B]);
});

// One below the range, one above the limit of 500, a fraction, and a product id that is text. Each
// must be refused before anything is stored or sent.
test.each([
  [0, 70],
  [501, 70],
  [1.5, 70],
  [1, '70' as unknown as number],
])('%s of product %s are not bought', async (quantity, product) => {
  const store = shop();
  expect(await store.buy(quantity, product)).toBe('Verifica la sesión, el producto y la cantidad.');
  expect([store.sent, store.device.size]).toEqual([[], 0]);
});
