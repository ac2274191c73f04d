import { spawn, type ChildProcess } from 'node:child_process';

/**
 * Environment variables for builds: no network access, no telemetry and no questions to the user.
 */
export const BUILD = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' };

type Options = { env?: Record<string, string>; cwd?: string; show?: boolean };
export type Outcome = { ok: boolean; output: string };

/** Starts a command that keeps running, with its output in this terminal. */
export function start(command: string, env: Record<string, string>): ChildProcess {
  const [program, ...words] = command.split(' ');
  return spawn(program!, words, { stdio: 'inherit', env: { ...process.env, ...env } });
}

/** Runs a command and waits until it ends. Returns the output, or prints it if `show` is set. */
export function run(command: string, { env, cwd, show }: Options = {}): Promise<Outcome> {
  return new Promise((resolve) => {
    const child = spawn(command, {
      shell: true,
      cwd,
      stdio: ['ignore', show ? 'inherit' : 'pipe', show ? 'inherit' : 'pipe'],
      env: { ...process.env, ...env },
    });
    let output = '';
    child.stdout?.on('data', (text) => (output += text));
    child.stderr?.on('data', (text) => (output += text));
    child.on('close', (code) => resolve({ ok: code === 0, output }));
  });
}
