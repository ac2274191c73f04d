import { startSmallTalk } from './modules/chat/reactions';
import { startStandIn } from './stand-in';

const PORT = Number(process.env.PORT ?? 4600);

/** Serves the built web app and the stand-in server on one address. */
async function main() {
  const server = await startStandIn({ port: PORT, host: process.env.HOST, live: true });
  void startSmallTalk(server.world);
  const people = server.world.accounts.map(({ email, about }) => `  ${email.padEnd(20)} ${about}`);
  // In development, another server serves the app, at `APP_ADDRESS`.
  console.log(`
Velmora is at ${process.env.APP_ADDRESS ?? server.url}

Sign in with the password "${server.world.accounts[0]!.password}" as
${people.join('\n')}
`);
}

main().catch((error) => {
  console.error(
    error.code === 'EADDRINUSE'
      ? `Port ${PORT} is in use. Name another one: PORT=4700 npm start`
      : error,
  );
  process.exit(1);
});
