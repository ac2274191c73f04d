/** Several writes in a row are news once. */
const A_MOMENT = 50;
/** On a slow line nobody waits longer to see what they did. */
const LONG_ENOUGH = 2000;

type Listener = () => Promise<unknown> | void;

const listeners = new Set<Listener>();
let soon: ReturnType<typeof setTimeout> | undefined;
let told: { read: Promise<unknown>; end: (read: unknown) => void } | undefined;

/**
 * Something on the server is not what it was. The client tells so after each write that succeeded or may
 * have; what arrives by itself, such as a notice, tells it too.
 */
export function tellNews(): void {
  if (!told) {
    let end = (_: unknown) => {};
    told = { read: new Promise((resolve) => (end = resolve)), end };
  }
  const { end } = told;
  clearTimeout(soon);
  soon = setTimeout(() => {
    told = undefined;
    end(Promise.all([...listeners].map((listener) => listener())));
  }, A_MOMENT);
}

/** For those who hold something that was read: they read it again, and may tell when they have. */
export function listenToNews(listener: Listener): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Resolves once what is on screen shows what was just written, or when the patience is at its end. */
export async function newsRead(patience = LONG_ENOUGH): Promise<void> {
  if (!told) return;
  let timer: ReturnType<typeof setTimeout>;
  const longEnough = new Promise((resolve) => {
    timer = setTimeout(resolve, patience);
  });
  await Promise.race([told.read, longEnough]).finally(() => clearTimeout(timer));
}
