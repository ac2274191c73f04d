import {
  cpSync,
  existsSync,
  mkdtempSync,
  readdirSync,
  rmSync,
  statSync,
  symlinkSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

import { BUILD, run, type Outcome } from './tools';

const MB = 1024 * 1024;
/** A larger bundle mostly means that a whole library came in for one of its parts. */
const LARGEST_BUNDLE = 8.5 * MB;

/** What `router.push` and its like take, from the files under src/app. `npm run dev` keeps it so. */
export const writeRouteTypes = (): Promise<Outcome> =>
  run('expo customize tsconfig.json', { env: BUILD });

/** The web app, into dist/web. Two workers need half the memory of all and little more time. */
export const buildWeb = (): Promise<Outcome> =>
  run('expo export --platform web --output-dir dist/web --max-workers 2', { env: BUILD });

/**
 * What the phone runs: the app as bytecode. Fails when it has grown too large. With source maps, as in
 * a release, the bytecode carries no data for debugging.
 */
export async function buildPhoneBundle(): Promise<Outcome> {
  const folder = 'dist/android';
  const built = await run(
    `expo export --platform android --source-maps --output-dir ${folder} --max-workers 2`,
    { env: BUILD },
  );
  if (!built.ok) return built;
  const size = (readdirSync(folder, { recursive: true }) as string[])
    .filter((file) => file.endsWith('.hbc'))
    .reduce((sum, file) => sum + statSync(join(folder, file)).size, 0);
  const told = `${(size / MB).toFixed(1)} MB of bytecode`;
  return size > 0 && size <= LARGEST_BUNDLE
    ? { ok: true, output: told }
    : { ok: false, output: `${told}; at most ${LARGEST_BUNDLE / MB} MB are allowed` };
}

/** Writes the Android project as a phone build would, in a copy, to leave this folder as it is. */
export async function tryAndroidProject(): Promise<Outcome> {
  const copy = mkdtempSync(join(tmpdir(), 'velmora-android-'));
  const leftOut = ['node_modules', 'dist', 'android', '.git', '.expo', 'test-results'];
  try {
    for (const name of readdirSync('.').filter((name) => !leftOut.includes(name))) {
      cpSync(name, join(copy, name), { recursive: true });
    }
    symlinkSync(resolve('node_modules'), join(copy, 'node_modules'));
    const made = await run('expo prebuild --platform android --no-install', {
      env: BUILD,
      cwd: copy,
    });
    const manifest = join(copy, 'android/app/src/main/AndroidManifest.xml');
    return { ok: made.ok && existsSync(manifest), output: made.ok ? '' : made.output };
  } finally {
    rmSync(copy, { recursive: true, force: true });
  }
}
