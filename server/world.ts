import * as modules from './modules';
import type { Api, World } from './types';

type Seeded<All> = {
  [Name in keyof All as All[Name] extends { seed: unknown } ? Name : never]: All[Name] extends {
    seed: () => infer Part;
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
  seed?: () => unknown;
  /** Its answers to signed-in people. */
  paths?: (api: Api) => void;
  /** Its answers to anybody. */
  openPaths?: (api: Api) => void;
};

export const MODULES: [name: string, module: Module][] = Object.entries(modules);

export function createWorld(): World {
  const parts = MODULES.flatMap(([name, { seed }]) => (seed ? [[name, seed()]] : []));
  return { peopleReact: false, ...Object.fromEntries(parts) };
}
