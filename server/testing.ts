import axios, { type AxiosInstance } from 'axios';

import { openSession } from './modules/sessions';
import type { StandIn } from './stand-in';

/**
 * An HTTP client that is signed in as one of the sample users, or not at all. Error responses don't
 * throw.
 */
export function visitor({ url, world }: StandIn, name?: string): AxiosInstance {
  const account = world.accounts.find(({ email }) => email === `${name}@example.com`);
  return axios.create({
    baseURL: `${url}/api/v1`,
    headers: account && { authorization: `Bearer ${openSession(world, account)}` },
    validateStatus: () => true,
  });
}
