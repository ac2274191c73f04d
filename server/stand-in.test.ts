/** @jest-environment node */
import axios from 'axios';

import { PASSWORD } from './modules/accounts';
import { startStandIn, type StandIn } from './stand-in';

let server: StandIn;
beforeAll(async () => {
  server = await startStandIn({ webRoot: '.' });
});
afterAll(() => server.close());

async function ask(method: string, path: string, body?: object, as?: string) {
  const account = server.world.accounts.find(({ email }) => email === `${as}@example.com`);
  return axios.request({
    method,
    url: `${server.url}/api/v1${path}`,
    data: body,
    headers: account && { authorization: `Bearer session-${account.id}` },
    validateStatus: () => true,
  });
}

test.each([
  ['nobody signed in', 'GET', '/taller/clientes', undefined, 401],
  ['one of her own', 'GET', '/taller/clientes/301', 'marta', 200],
  ["another workshop's", 'GET', '/taller/clientes/301', 'nuria', 404],
  ['a space of her own', 'GET', '/taller/propio?workstation_id=2', 'marta', 200],
  ["a space that isn't hers", 'GET', '/taller/propio?workstation_id=4', 'marta', 403],
  ['a member without a workshop', 'GET', '/taller/perfil', 'tomas', 404],
])('%s', async (_, method, path, as, status) => {
  const answer = await ask(method, path, undefined, as);
  expect(answer.status).toBe(status);
  // The web app in development asks from another address.
  expect(answer.headers['access-control-allow-origin']).toBe('*');
});

test('a Facebook identity is linked once and known from then on', async () => {
  const logIn = async () => {
    const { nonce } = (await ask('POST', '/auth/velmora/facebook/challenge')).data;
    return (await ask('POST', '/auth/velmora/facebook/login', { token: 'new', nonce })).data;
  };
  const { link_required, link_ticket } = await logIn();
  expect(link_required).toBe(true);
  const owner = { email: 'marta@example.com', password: PASSWORD };
  await ask('POST', '/auth/velmora/facebook/link', { link_ticket, ...owner });
  expect(await logIn()).toEqual({ access_token: 'session-11' });
});
