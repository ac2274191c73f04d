import { runInThisContext } from 'node:vm';

/** Runs the tests of the block it is called in as on a device of that time zone. */
export function onDeviceIn(zone: string): void {
  // Jest hands tests a copy of the environment; the clock follows the real one.
  const { env } = runInThisContext('process') as NodeJS.Process;
  const before = env.TZ;
  beforeAll(() => {
    env.TZ = zone;
  });
  afterAll(() => {
    if (before === undefined) delete env.TZ;
    else env.TZ = before;
  });
}
