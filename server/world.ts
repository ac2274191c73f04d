import { makeBooks, type Books } from './books';
import { setClock } from './clock';
import * as modules from './modules';
import type { Api, World } from './types';

type Seeded<All> = {
  [Name in keyof All as All[Name] extends { seed: unknown } ? Name : never]: All[Name] extends {
    seed: (books: Books) => infer Part;
  }
    ? Part
    : never;
};

declare module './types' {
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type -- it adds to the one there
  interface World extends Seeded<typeof modules> {}
}

/** What a module may export. */
export type Module = {
  /** Its data, which it finds again in the world under its own name. */
  seed?: (books: Books) => unknown;
  /** Its answers to signed-in people. */
  paths?: (api: Api) => void;
  /** Its answers to anybody. */
  openPaths?: (api: Api) => void;
};

export const MODULES: [name: string, module: Module][] = Object.entries(modules);

export type WorldOptions = {
  /** The time at which it starts; from there it runs on. Without one it is the real time. */
  now?: string;
  /** How many clients the busy workshop has. Quotes, jobs, payments and the agenda grow with them. */
  clients?: number;
  /** How many people have texted the firm once, beside its customers. */
  callers?: number;
  /** How many companies the firm has on file, beside its customers. */
  companies?: number;
};

export function createWorld({ now, clients = 150, callers, companies }: WorldOptions = {}): World {
  setClock(now);
  const books = makeBooks(clients, callers, companies);
  const parts = MODULES.flatMap(([name, { seed }]) => (seed ? [[name, seed(books)]] : []));
  return { peopleReact: false, ...Object.fromEntries(parts) };
}
