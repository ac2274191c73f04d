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

/** A request that the server received, so that tests can check what the app sent. */
type SeenRequest = {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  body: unknown;
};

/**
 * Selects requests by path and, if given, method. `left` is the number of requests still to match.
 */
type Rule = { method?: string; path: string | RegExp; left: number };
type Trouble = Rule & { status: number; body?: unknown; stored?: boolean };
type Hold = Rule & {
  released: Promise<void>;
  stored?: boolean;
  /** The request that this rule holds. Not set until it has arrived. */
  request?: HttpBindings['incoming'];
};

export type StandIn = {
  url: string;
  /** The server's data. Each reset replaces it. */
  readonly world: World;
  requests: SeenRequest[];
  /** Requested paths that no module answers. Browser tests fail if there are any. */
  unknown: string[];
  /** Simulates other people in the chat. */
  chat: ChatPeople;
  /**
   * Makes the next requests to a path fail, once by default. With a status of 0 the connection
   * breaks. With `stored`, the request is carried out, and only its response is lost.
   */
  fail: (
    method: string,
    path: string | RegExp,
    status: number,
    more?: { body?: object; times?: number; stored?: boolean },
  ) => void;
  /**
   * Answers all requests to a path with the same body, until the returned function is called. A
   * string is sent as a web page, like the sign-in page of a hotel's Wi-Fi.
   */
  answer: (path: string | RegExp, body: unknown, status?: number) => () => void;
  /**
   * Holds the next request to a path until the returned function is called. With `stored`, the
   * request is carried out at once, and only its response is held, with the data of that time.
   */
  hold: (path: string | RegExp, which?: { method?: string; stored?: boolean }) => () => void;
  /** Restarts with new data on the same address, without faults or connected users. */
  reset: (options?: WorldOptions) => void;
  close: () => Promise<void>;
};

const API = '/api/v1';

/** Finds the first rule that applies to a request, and reduces its `left` by one. */
function ruleFor<One extends Rule>(rules: One[], method: string, asked: string): One | undefined {
  const rule = rules.find(
    (one) =>
      one.left > 0 &&
      (!one.method || one.method === method) &&
      (typeof one.path === 'string' ? one.path === asked : one.path.test(asked)),
  );
  if (rule) rule.left -= 1;
  return rule;
}

type Options = WorldOptions & {
  /** The port to listen on. 0 picks a free one. */
  port?: number;
  /** The network address to listen on. By default only this computer can connect. */
  host?: string;
  webRoot?: string;
  /**
   * For people instead of tests: simulated users react by themselves, and requests aren't recorded.
   */
  live?: boolean;
};

/** Starts a server with data of its own. */
export async function startStandIn({
  port = 0,
  host = '127.0.0.1',
  webRoot = 'dist/web',
  live = false,
  ...options
}: Options = {}): Promise<StandIn> {
  let world = createWorld(options);
  world.peopleReact = live;
  const requests: SeenRequest[] = [];
  const unknown: string[] = [];
  const troubles: Trouble[] = [];
  const holds: Hold[] = [];

  const watch: MiddlewareHandler<Env> = async (c, next) => {
    // A request that is still running after a reset keeps the old data, and doesn't change the new.
    c.set('world', world);
    const path = c.req.path.replace(API, '');
    const body = await readBody(c);
    const { method } = c.req;
    if (!live) requests.push({ method, path, query: c.req.query(), headers: c.req.header(), body });
    c.set('body', body);
    const hold = ruleFor(holds, method, path);
    if (hold) hold.request = c.env.incoming;
    if (!hold?.stored) await hold?.released;
    const trouble = ruleFor(troubles, method, path);
    if (!trouble || trouble.stored) await next();
    if (hold?.stored) await hold.released;
    if (trouble?.status === 0) await breakLine(c);
    else if (trouble) c.res = answerOf(c, trouble);
  };

  const api = new Hono<Env>();
  api.use(cors(), watch);
  mount(api, MODULES, [signedIn, inOwnSpace]);
  api.notFound((c) => {
    if (!live) unknown.push(`${c.req.method} ${c.req.path}`);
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
  // In development there may be no built web app, because another server serves it.
  if (existsSync(webRoot)) {
    app.use(serveStatic({ root: webRoot }));
    app.get('*', (c) => {
      // All routes of the app are served by the same page. A missing file gets a 404.
      if (/\.\w+$/.test(c.req.path)) return c.notFound();
      return c.html(readFileSync(join(webRoot, 'index.html'), 'utf8'));
    });
  }

  const server = await new Promise<ReturnType<typeof serve>>((resolve, reject) => {
    const started = serve({ fetch: app.fetch, port, hostname: host }, () => resolve(started));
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
    fail: (method, path, status, { times = 1, ...more } = {}) =>
      void troubles.push({ method, path, status, left: times, ...more }),
    answer: (path, body, status = 200) => {
      const trouble: Trouble = { path, status, body, left: Infinity };
      troubles.push(trouble);
      return () => void (trouble.left = 0);
    },
    hold: (path, which) => {
      let release = () => {};
      const released = new Promise<void>((resolve) => (release = resolve));
      holds.push({ path, released, left: 1, ...which });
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

const answerOf = (c: Context, { status, body = {} }: Trouble): Response =>
  typeof body === 'string' ? c.html(body, status as 500) : c.json(body as object, status as 500);

/**
 * Breaks the connection after the response's headers. Without these, browsers resend the request.
 */
function breakLine({ env: { outgoing } }: Context<Env>): Promise<never> {
  outgoing.writeHead(200, { 'content-length': 1 }).flushHeaders();
  outgoing.destroy();
  return new Promise(() => {});
}

async function readBody(c: Context): Promise<unknown> {
  const type = c.req.header('content-type') ?? '';
  if (type.includes('json')) return c.req.json().catch(() => undefined);
  if (type.includes('form-data')) return c.req.parseBody({ all: true }).catch(() => undefined);
  return undefined;
}
