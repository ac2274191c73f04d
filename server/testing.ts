import axios, { type AxiosInstance } from 'axios';

import { openSession } from './modules/sessions';
import type { StandIn } from './stand-in';

/** A server as one of its accounts meets it, or as nobody does. What it refuses is an answer, too. */
export function visitor({ url, world }: StandIn, name?: string): AxiosInstance {
  const account = world.accounts.find(({ email }) => email === `${name}@example.com`);
  return axios.create({
    baseURL: `${url}/api/v1`,
    headers: account && { authorization: `Bearer ${openSession(world, account)}` },
    validateStatus: () => true,
  });
}
