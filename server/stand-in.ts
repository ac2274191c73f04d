import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono, type Context, type MiddlewareHandler } from 'hono';
import { cors } from 'hono/cors';
import { readFileSync } from 'node:fs';
import type { Server as HttpServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';

import { startChatSocket, type ChatPeople } from './chat-socket';
import * as modules from './modules';
import type { Account } from './modules/accounts';
import { chatTokenPath } from './modules/chat';
import { inOwnSpace, signedIn } from './modules/sessions';
import { createWorld, type World } from './world';

export type Env = {
  Variables: {
    account: Account;
    world: World;
    /** What was sent: an object, or nothing. */
    body: any;
  };
};
export type Ctx = Context<Env>;

/** What the server saw of one request, for tests that ask what the app really sent. */
export type SeenRequest = {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  body: unknown;
};

type Trouble = {
  method: string;
  path: string | RegExp;
  status: number;
  body?: object;
  left: number;
};
type Hold = { path: string | RegExp; released: Promise<void>; release: () => void };

export type StandIn = {
  url: string;
  world: World;
  requests: SeenRequest[];
  /** Paths the app asked for that no module knows. */
  unknown: string[];
  /** What other people do in the chat, as it happens. */
  chat: ChatPeople;
  /** Makes the next requests to a path fail: as often as told, once by default. */
  fail: (
    method: string,
    path: string | RegExp,
    status: number,
    more?: { body?: object; times?: number },
  ) => void;
  /** Keeps the next request to a path waiting until the returned function is called. */
  hold: (path: string | RegExp) => () => void;
  /** Makes everything as it was at the start, on the same address. */
  renew: () => void;
  close: () => Promise<void>;
};

const API = '/api/v1';
const matches = (rule: string | RegExp, path: string) =>
  typeof rule === 'string' ? rule === path : rule.test(path);

/** Starts a server with data of its own. Port 0 takes any free one. */
export async function startStandIn({ port = 0, webRoot = 'dist/web' } = {}): Promise<StandIn> {
  const world = createWorld();
  const requests: SeenRequest[] = [];
  const unknown: string[] = [];
  const troubles: Trouble[] = [];
  const holds: Hold[] = [];

  const watch: MiddlewareHandler<Env> = async (c, next) => {
    const path = c.req.path.replace(API, '');
    const body = await readBody(c);
    requests.push({
      method: c.req.method,
      path,
      query: c.req.query(),
      headers: c.req.header(),
      body,
    });
    const held = holds.findIndex((hold) => matches(hold.path, path));
    if (held >= 0) await holds.splice(held, 1)[0]!.released;
    const trouble = troubles.find(
      (t) => t.left > 0 && t.method === c.req.method && matches(t.path, path),
    );
    if (trouble) {
      trouble.left -= 1;
      return c.json(trouble.body ?? {}, trouble.status as 500);
    }
    c.set('world', world);
    c.set('body', body);
    await next();
  };

  const api = new Hono<Env>();
  api.use(cors(), watch);
  for (const module of Object.values(modules)) if ('openPaths' in module) module.openPaths(api);
  api.use(signedIn, inOwnSpace);
  for (const { paths } of Object.values(modules)) paths(api);
  api.notFound((c) => {
    unknown.push(`${c.req.method} ${c.req.path}`);
    return c.json({ message: `Unknown path ${c.req.path}` }, 404);
  });

  const unversioned = new Hono<Env>();
  unversioned.use(cors(), watch, signedIn);
  chatTokenPath(unversioned);

  const app = new Hono<Env>();
  app.route(API, api);
  app.route('/api/auth', unversioned);
  app.use(serveStatic({ root: webRoot }));
  app.get('*', (c) => {
    // The app's own routes all start from the same page; a missing file is just missing.
    if (/\.\w+$/.test(c.req.path)) return c.notFound();
    return c.html(readFileSync(join(webRoot, 'index.html'), 'utf8'));
  });

  const server = await new Promise<ReturnType<typeof serve>>((resolve, reject) => {
    const started = serve({ fetch: app.fetch, port, hostname: '0.0.0.0' }, () => resolve(started));
    started.on('error', reject);
  });

  const chatSocket = startChatSocket(server as HttpServer, world);

  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    world,
    requests,
    unknown,
    chat: chatSocket.people,
    fail: (method, path, status, { body, times = 1 } = {}) =>
      void troubles.push({ method, path, status, body, left: times }),
    hold: (path) => {
      let release = () => {};
      const released = new Promise<void>((resolve) => (release = resolve));
      holds.push({ path, released, release });
      return release;
    },
    renew: () => {
      for (const { release } of holds) release();
      for (const list of [requests, unknown, troubles, holds]) list.length = 0;
      chatSocket.close();
      Object.assign(world, createWorld());
      chatSocket.start();
    },
    close: () =>
      new Promise((resolve) => {
        chatSocket.close();
        server.close(() => resolve());
        if ('closeAllConnections' in server) server.closeAllConnections();
      }),
  };
}

async function readBody(c: Context): Promise<unknown> {
  const type = c.req.header('content-type') ?? '';
  if (type.includes('json')) return c.req.json().catch(() => undefined);
  if (type.includes('form-data')) return c.req.parseBody({ all: true }).catch(() => undefined);
  return undefined;
}
