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
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type -- extends that interface
  interface World extends Seeded<typeof modules> {}
}

/** The exports of a module. */
export type Module = {
  /** Generates the module's data, which `world` contains under the module's name. */
  seed?: (books: Books) => unknown;
  /** Registers the module's routes for signed-in users. */
  paths?: (api: Api) => void;
  /** Registers the module's public routes. */
  openPaths?: (api: Api) => void;
};

export const MODULES: [name: string, module: Module][] = Object.entries(modules);

export type WorldOptions = {
  /** The time at which the server's clock starts to run. Default: the real time. */
  now?: string;
  /**
   * Number of clients of Marta's workshop. Quotes, jobs, payments and appointments grow with it.
   */
  clients?: number;
  /** Number of people who texted the firm only once, in addition to its customers. */
  callers?: number;
  /** Number of companies that the firm has on file, in addition to its customers. */
  companies?: number;
};

export function createWorld({ now, clients = 150, callers, companies }: WorldOptions = {}): World {
  setClock(now);
  const books = makeBooks(clients, callers, companies);
  const parts = MODULES.flatMap(([name, { seed }]) => (seed ? [[name, seed(books)]] : []));
  return { peopleReact: false, ...Object.fromEntries(parts) };
}
