import type { HttpBindings } from '@hono/node-server';
import type { Context, Hono } from 'hono';

import type { Preferencias } from '@/core/preferences/types';

/**
 * Everything the stand-in server knows: what each module seeded, under the module's name.
 * The list of modules fills it in, so that a module needs to know only this file.
 */
export interface World {
  /** Whether people react to each other by themselves. Off in tests, which call for it. */
  peopleReact: boolean;
}

/** Who can sign in. */
export type Account = {
  id: number;
  email: string;
  password: string;
  name: string;
  lastname: string;
  personId: number;
  phone?: string;
  roleId?: number;
  /** Spaces by id, in the order the switcher lists them. */
  spaces: number[];
  /** The own workshop, when there is one. */
  workshop?: { workstation_id: number; requiere_configuracion: boolean };
  /** Of staff: the firm's place whose mail they read, as owners read their workshop's. */
  firmPlace?: number;
  preferences: Preferencias;
  about: string;
};

export type Env = {
  Bindings: HttpBindings;
  Variables: {
    account: Account;
    world: World;
    /** What was sent: an object, or nothing. */
    body: any;
  };
};
export type Ctx = Context<Env>;
export type Api = Hono<Env>;

/** A record of one workshop. `taller` says whose it is and never leaves the server. */
export type Own<Row> = Row & { taller: number; created_at?: string };
