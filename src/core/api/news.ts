import { inTime } from '@/core/in-time';

/** Several writes in a row are news once. */
const A_MOMENT = 50;
/** On a slow line nobody waits longer to see what they did: time for one read, which such a line takes. */
const LONG_ENOUGH = 5000;
/** Unless they asked for it. */
const PATIENCE = 20_000;

type Listener = (elsewhere: boolean) => Promise<unknown> | void;
type News = { end: (read: unknown) => void; elsewhere: boolean };

const listeners = new Set<Listener>();
let soon: ReturnType<typeof setTimeout> | undefined;
let told: News | undefined;
let last: Promise<unknown> = Promise.resolve();

/**
 * Something on the server is not what it was. The client tells so after each write that succeeded or may
 * have; what arrives by itself, such as a notification, tells of what happened `elsewhere`.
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

/** For somebody who pulls a screen down: all that is on it is read again. */
export function lookAgain(): Promise<void> {
  tellNews(true);
  return newsRead(PATIENCE);
}

/** For those who hold something that was read: they read it again, and may tell when they have. */
export function listenToNews(listener: Listener): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Resolves once what is on screen shows what was just written, or when the patience is at its end. */
export async function newsRead(patience = LONG_ENOUGH): Promise<void> {
  await inTime(patience, last, undefined);
}
