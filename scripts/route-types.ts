/*
 * Generates the route types and exits with 1 if that fails.
 */
import { writeRouteTypes } from './build';

void writeRouteTypes().then(({ ok, output }) => {
  if (!ok) console.error(output);
  process.exit(ok ? 0 : 1);
});
