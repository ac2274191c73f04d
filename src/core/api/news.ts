import { inTime } from '@/core/in-time';

/*
 * "News" is the signal that data on the server has changed. The HTTP client sends it after each
 * write, and the query caches refetch in response (see `core/query/query-client.ts`).
 */

/** Debounce that turns several writes in a row into one refetch, in ms. */
const A_MOMENT = 50;
/** How long a save waits for the refetch that shows its result, in ms. */
const LONG_ENOUGH = 5000;
/** How long a pull-to-refresh waits for its refetch, in ms. */
const PATIENCE = 20_000;

type Listener = (elsewhere: boolean) => Promise<unknown> | void;
type News = { end: (read: unknown) => void; elsewhere: boolean };

const listeners = new Set<Listener>();
let soon: ReturnType<typeof setTimeout> | undefined;
let told: News | undefined;
let last: Promise<unknown> = Promise.resolve();

/**
 * Signals that server data has changed, so that the caches refetch. Pass `elsewhere` if no response
 * on this phone carried the change, as with a push notification or a lost response.
 */
export function tellNews(elsewhere = false): void {
  const news = told ?? beginNews();
  told = news;
  news.elsewhere ||= elsewhere;
  clearTimeout(soon);
  soon = setTimeout(() => {
    told = undefined;
    news.end(Promise.all([...listeners].map((listener) => listener(news.elsewhere))));
  }, A_MOMENT);
}

function beginNews(): News {
  let end = (_: unknown) => {};
  last = new Promise((resolve) => (end = resolve));
  return { end, elsewhere: false };
}

/** For pull-to-refresh: refetches the screen's queries and waits for them. */
export function lookAgain(): Promise<void> {
  tellNews(true);
  return newsRead(PATIENCE);
}

/**
 * Subscribes to changes. A listener may return the promise of its refetch, which `newsRead` waits
 * for.
 */
export function listenToNews(listener: Listener): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Resolves when the refetch after the latest change has finished, or after `patience` ms. */
export async function newsRead(patience = LONG_ENOUGH): Promise<void> {
  await inTime(patience, last, undefined);
}
