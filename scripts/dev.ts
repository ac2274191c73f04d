import { start } from './tools';

const SERVER_PORT = '4600';
const APP_PORT = '8081';

/** The app and the stand-in server. Each restarts when its files change. */
const programs = [
  start('tsx watch --clear-screen=false server/main.ts', {
    PORT: SERVER_PORT,
    APP_ADDRESS: `http://localhost:${APP_PORT}`,
  }),
  start(`expo start --web --port ${APP_PORT}`, {
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
    VELMORA_API_ROOT: `http://localhost:${SERVER_PORT}`,
    VELMORA_CHECKOUT_TRIAL_ORIGIN: `http://localhost:${SERVER_PORT}`,
    // If `CI` is set, Expo doesn't watch the files for changes.
    CI: '',
  }),
];

for (const program of programs) {
  program.on('exit', () => programs.forEach((other) => other.kill()));
}
