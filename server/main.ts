import { startStandIn } from './stand-in';

/** Serves the built web app and the stand-in server on one address. */
async function main() {
  const server = await startStandIn({ port: Number(process.env.PORT ?? 4600) });
  server.world.membersReact = true;
  const people = server.world.accounts.map(({ email, about }) => `  ${email.padEnd(20)} ${about}`);
  console.log(`
Velmora is at ${server.url}

Sign in with the password "${server.world.accounts[0]!.password}" as
${people.join('\n')}
`);
}

void main();
