/*
 * Builds the web app and reports a failure through the exit code.
 */
import { buildWeb } from './build';

console.log('Building the web app …');
void buildWeb().then(({ ok, output }) => {
  if (!ok) console.error(output);
  process.exitCode = ok ? 0 : 1;
});
