import { isRecord } from '@/core/api/answers';

import type { CompraMateriales } from './types';

/** The store's response to a purchase: the payment page's URL and the order's id. */
type CheckoutAnswer = { url: string; order_id: string };

/**
 * What the device stores of a purchase until its outcome is known: the idempotency key and, once
 * there is one, the order's id.
 */
type CheckoutAttempt = { key: string; orderId?: string };

type CheckoutTools = {
  /** The device's persistent storage, so that checkout attempts survive a restart. */
  store: {
    get: (name: string) => Promise<string | null>;
    set: (name: string, text: string) => Promise<void>;
    delete: (name: string) => Promise<void>;
  };
  client: {
    loadOrder: (id: string) => Promise<Pick<CompraMateriales, 'status'>>;
    send: (purchase: {
      items: { id: number; quantity: number }[];
      request_key: string;
    }) => Promise<unknown>;
  };
  newKey: () => string;
  isPaymentPage: (address: URL) => boolean;
  /**
   * Identifies the materials store's server, to keep the checkout attempts on each server apart.
   */
  server: string;
};

export const MOST_UNITS = 500;

/**
 * Creates the checkout function. Every retry of a purchase sends the same idempotency key, so the
 * store treats it as the same order, until that order is paid or has expired.
 */
export function makeCheckout(tools: CheckoutTools) {
  const running = new Map<string, Promise<CheckoutAnswer>>();

  return (userId: number, productId: number, quantity: number): Promise<CheckoutAnswer> => {
    const areSound = [userId, productId, quantity].every((n) => Number.isSafeInteger(n) && n > 0);
    if (!areSound || quantity > MOST_UNITS) {
      return Promise.reject(new Error('Verifica la sesión, el producto y la cantidad.'));
    }
    const name = `store_checkout_${tools.server}_${userId}_${productId}_${quantity}`;
    const result =
      running.get(name) ??
      attempt(tools, name, { id: productId, quantity }).finally(() => running.delete(name));
    running.set(name, result);
    return result;
  };
}

async function attempt(
  { store, client, newKey, isPaymentPage }: CheckoutTools,
  name: string,
  item: { id: number; quantity: number },
): Promise<CheckoutAnswer> {
  const stored = await store.get(name);
  const record = stored === null ? { key: newKey() } : readAttempt(stored);

  if (record.orderId) {
    const { status } = await client.loadOrder(record.orderId);
    if (ENDED.has(status)) await store.delete(name);
    if (status !== 'pending') throw new Error(ENDED.get(status) ?? UNCLEAR);
  }

  // Store the idempotency key before sending, so that it survives a lost response or a restart.
  await store.set(name, JSON.stringify(record));
  const answer = await client.send({ items: [item], request_key: record.key });
  const checked = checkAnswer(answer, isPaymentPage);
  await store.set(name, JSON.stringify({ ...record, orderId: checked.order_id }));
  return checked;
}

const ENDED = new Map([
  ['paid', 'Este pedido ya está pagado. Consúltalo en Mis pedidos.'],
  ['expired', 'La sesión venció. Puedes iniciar un nuevo intento.'],
]);
const UNCLEAR = 'Revisa el estado del pedido antes de volver a pagar.';

/**
 * Parses a stored attempt. Throws if it is malformed: the attempt may belong to a paid order, so a
 * new one must not replace it.
 */
function readAttempt(text: string): CheckoutAttempt {
  let record: unknown;
  try {
    record = JSON.parse(text);
  } catch {
    // Invalid JSON throws below, like any other malformed record.
  }
  if (isRecord(record) && typeof record.key === 'string' && /^[\da-f-]{36}$/i.test(record.key)) {
    return record as CheckoutAttempt;
  }
  throw new Error('El intento guardado necesita revisión. Consulta tus pedidos.');
}

function checkAnswer(answer: unknown, isPaymentPage: (address: URL) => boolean): CheckoutAnswer {
  const { url, order_id } = isRecord(answer) ? answer : {};
  const address = typeof url === 'string' ? parsed(url) : null;
  if (!address) throw new Error('No se recibió una dirección válida de Stripe.');
  if (!isPaymentPage(address) || typeof order_id !== 'string' || !order_id) {
    throw new Error('No se pudo verificar la sesión de Stripe.');
  }
  return answer as CheckoutAnswer;
}

function parsed(url: string): URL | null {
  try {
    return new URL(url);
  } catch {
    return null;
  }
}
