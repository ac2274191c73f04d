import type { MiddlewareHandler } from 'hono';

import type { Api, Env } from './types';
import type { Module } from './world';

type Route = { module: string; method: string; path: string };

/**
 * Registers the modules' routes. `guards`, such as the session check, don't apply to public ones.
 * Throws if an earlier route already matches all requests of a later one.
 */
export function mount(api: Api, modules: [string, Module][], guards: MiddlewareHandler<Env>[]) {
  const taken: Route[] = [];
  const add = (module: string, paths: Module['paths']) => {
    const before = api.routes.length;
    paths?.(api);
    for (const { method, path } of api.routes.slice(before)) {
      const earlier = taken.find((one) => one.method === method && covers(one.path, path));
      if (earlier) {
        throw new Error(
          `${method} ${path} of the module "${module}" can't be reached: ` +
            `${earlier.path} of "${earlier.module}" answers first.`,
        );
      }
      taken.push({ module, method, path });
    }
  };
  for (const [name, { openPaths }] of modules) add(name, openPaths);
  api.use(...guards);
  for (const [name, { paths }] of modules) add(name, paths);
}

/** Whether every request path that matches `narrow` also matches `wide`. */
function covers(wide: string, narrow: string): boolean {
  const [wides, narrows] = [wide.split('/'), narrow.split('/')];
  return (
    wides.length === narrows.length &&
    wides.every((segment, i) => {
      const other = narrows[i]!;
      const [, rule] = /^:\w+(?:\{(.+)\})?$/.exec(segment) ?? [segment, null];
      if (rule === null) return segment === other;
      if (rule === undefined) return true;
      return other.startsWith(':')
        ? other.endsWith(`{${rule}}`)
        : new RegExp(`^(?:${rule})$`).test(other);
    })
  );
}
