import type { HttpBindings } from '@hono/node-server';
import type { Context, Hono } from 'hono';

import type { Preferencias } from '@/core/preferences/types';

/**
 * All data of the stand-in server: what each module's `seed` returned, under the module's name.
 * `world.ts` adds the properties, so that modules only need to import this file.
 */
export interface World {
  /**
   * Whether simulated people react by themselves. Off in tests, which trigger reactions as needed.
   */
  peopleReact: boolean;
}

/** An account for signing in. */
export type Account = {
  id: number;
  email: string;
  password: string;
  name: string;
  lastname: string;
  personId: number;
  phone?: string;
  roleId?: number;
  /** Ids of the user's spaces (workstations), in the order in which the app lists them. */
  spaces: number[];
  /** The user's own workshop, if they have one. */
  workshop?: { workstation_id: number; requiere_configuracion: boolean };
  /** For staff: the id of the firm's location whose mails they read. */
  firmPlace?: number;
  preferences: Preferencias;
  about: string;
};

export type Env = {
  Bindings: HttpBindings;
  Variables: {
    account: Account;
    world: World;
    /** The parsed request body: an object, or nothing. */
    body: any;
  };
};
export type Ctx = Context<Env>;
export type Api = Hono<Env>;

/**
 * A record that belongs to a workshop. `taller` is the workshop's id, which isn't sent to the app.
 */
export type Own<Row> = Row & { taller: number; created_at?: string };
