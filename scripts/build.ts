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
/**
 * The maximum size of the phone's bundle, in bytes. A larger one usually contains a whole library
 * of which the app needs only a part.
 */
const LARGEST_BUNDLE = 8.5 * MB;

/**
 * Generates the types of all routes, for `router.push` and the like, from the files in src/app.
 * While `npm run dev` is running, it keeps them up to date.
 */
export const writeRouteTypes = (): Promise<Outcome> =>
  run('expo customize tsconfig.json', { env: BUILD });

/**
 * Builds the web app into dist/web. With two workers, the build needs half the memory and takes
 * little longer.
 */
export const buildWeb = (): Promise<Outcome> =>
  run('expo export --platform web --output-dir dist/web --max-workers 2', { env: BUILD });

/**
 * Builds the bytecode that the phone runs, and fails if it is too large. With `--source-maps`, as
 * in a release, the bytecode contains no debug data.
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

/**
 * Generates the Android project as a build for phones does. Works in a temporary copy of this
 * folder.
 */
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
