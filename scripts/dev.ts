import { start } from './tools';

const API = 'http://localhost:4600';

/** The app with reload on change, beside a stand-in server that restarts on change. */
const programs = [
  start('npx tsx watch --clear-screen=false server/main.ts', { PORT: '4600' }),
  // CI would turn the watching off.
  start('npx expo start --web --port 8081', {
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
    VELMORA_API_ROOT: API,
    CI: '',
  }),
];

for (const program of programs) {
  program.on('exit', () => programs.forEach((other) => other.kill()));
}
