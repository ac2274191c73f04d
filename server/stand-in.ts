import { serve, type HttpBindings } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono, type Context, type MiddlewareHandler } from 'hono';
import { cors } from 'hono/cors';
import { existsSync, readFileSync } from 'node:fs';
import type { Server as HttpServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';

import { startChatSocket, type ChatPeople } from './chat-socket';
import { designToolPage } from './design-tool/page';
import { chatTokenPath } from './modules/chat';
import { storedFiles } from './modules/files';
import { inOwnSpace, signedIn } from './modules/sessions';
import { mount } from './mount';
import type { Env, World } from './types';
import { createWorld, MODULES, type WorldOptions } from './world';

/** What the server saw of one request, for tests that ask what the app really sent. */
type SeenRequest = {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  body: unknown;
};

type Trouble = {
  /** Any method, where none is named. */
  method?: string;
  path: string | RegExp;
  status: number;
  body?: unknown;
  left: number;
};
type Hold = {
  path: string | RegExp;
  released: Promise<void>;
  /** The one it keeps waiting, as soon as that has come. */
  request?: HttpBindings['incoming'];
};

export type StandIn = {
  url: string;
  /** What the server knows. Another one after each reset. */
  readonly world: World;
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
  /**
   * Answers all that is asked of a path with the same, until the returned function is called.
   * A text goes out as a web page, such as a hotel's network shows to guests.
   */
  answer: (path: string | RegExp, body: unknown, status?: number) => () => void;
  /** Keeps the next request to a path waiting until the returned function is called. */
  hold: (path: string | RegExp) => () => void;
  /** Starts over on the same address: new data, no faults, nobody connected. */
  reset: (options?: WorldOptions) => void;
  close: () => Promise<void>;
};

const API = '/api/v1';
const fits = (rule: string | RegExp, path: string) =>
  typeof rule === 'string' ? rule === path : rule.test(path);

/** Starts a server with data of its own. Port 0 takes any free one. */
export async function startStandIn({
  port = 0,
  webRoot = 'dist/web',
  ...options
}: { port?: number; webRoot?: string } & WorldOptions = {}): Promise<StandIn> {
  let world = createWorld(options);
  const requests: SeenRequest[] = [];
  const unknown: string[] = [];
  const troubles: Trouble[] = [];
  const holds: Hold[] = [];

  const watch: MiddlewareHandler<Env> = async (c, next) => {
    // A request that outlasts a reset leaves the new world alone.
    c.set('world', world);
    const path = c.req.path.replace(API, '');
    const body = await readBody(c);
    requests.push({
      method: c.req.method,
      path,
      query: c.req.query(),
      headers: c.req.header(),
      body,
    });
    const hold = holds.find((one) => !one.request && fits(one.path, path));
    if (hold) {
      hold.request = c.env.incoming;
      await hold.released;
    }
    const trouble = troubles.find(
      ({ left, method, path: asked }) =>
        left > 0 && (!method || method === c.req.method) && fits(asked, path),
    );
    if (trouble) {
      trouble.left -= 1;
      const { body: answer = {}, status } = trouble;
      return typeof answer === 'string'
        ? c.html(answer, status as 500)
        : c.json(answer as object, status as 500);
    }
    c.set('body', body);
    await next();
  };

  const api = new Hono<Env>();
  api.use(cors(), watch);
  mount(api, MODULES, [signedIn, inOwnSpace]);
  api.notFound((c) => {
    unknown.push(`${c.req.method} ${c.req.path}`);
    return c.json({ message: `Unknown path ${c.req.path}` }, 404);
  });

  const unversioned = new Hono<Env>();
  unversioned.use(cors(), watch, signedIn);
  chatTokenPath(unversioned);

  const storage = new Hono<Env>();
  storage.use(cors(), watch);
  storedFiles(storage);

  const app = new Hono<Env>();
  app.route(API, api);
  app.route('/api/auth', unversioned);
  app.route('/storage', storage);
  designToolPage(app);
  // In development there may be no built app: it comes from a server of its own.
  if (existsSync(webRoot)) {
    app.use(serveStatic({ root: webRoot }));
    app.get('*', (c) => {
      // The app's own routes all start from the same page; a missing file is just missing.
      if (/\.\w+$/.test(c.req.path)) return c.notFound();
      return c.html(readFileSync(join(webRoot, 'index.html'), 'utf8'));
    });
  }

  const server = await new Promise<ReturnType<typeof serve>>((resolve, reject) => {
    const started = serve({ fetch: app.fetch, port, hostname: '0.0.0.0' }, () => resolve(started));
    started.on('error', reject);
  });

  const chatSocket = startChatSocket(server as HttpServer, world);

  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    get world() {
      return world;
    },
    requests,
    unknown,
    chat: chatSocket.people,
    fail: (method, path, status, { body, times = 1 } = {}) =>
      void troubles.push({ method, path, status, body, left: times }),
    answer: (path, body, status = 200) => {
      const trouble: Trouble = { path, status, body, left: Infinity };
      troubles.push(trouble);
      return () => void (trouble.left = 0);
    },
    hold: (path) => {
      let release = () => {};
      const released = new Promise<void>((resolve) => (release = resolve));
      holds.push({ path, released });
      return release;
    },
    reset: (options) => {
      for (const { request } of holds) request?.socket.destroy();
      world = createWorld(options);
      chatSocket.enter(world);
      for (const list of [requests, unknown, troubles, holds]) list.length = 0;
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
