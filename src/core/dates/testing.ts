import { runInThisContext } from 'node:vm';

/** Runs the tests of the surrounding `describe` block in the given time zone. */
export function onDeviceIn(zone: string): void {
  // Jest gives tests a copy of the environment, but `Date` follows the real one.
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
