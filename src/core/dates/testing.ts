import { runInThisContext } from 'node:vm';

/** Runs the tests of the surrounding `describe` block in the given time zone. */
export function onDeviceIn(zone: string): void {
  // Set the time zone in the real environment: `Date` ignores the copy that Jest gives to tests.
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
