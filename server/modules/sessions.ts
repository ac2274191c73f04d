/*
 * Signs users in and out and guards the routes that need a session. A session is a random token
 * mapped to an account id in the world; openSession adds it, signedIn resolves it on each request,
 * and logout deletes it. Facebook sign-in takes a nonce first, then either opens a session for a
 * linked account or hands out a ticket, which the user redeems with a password to make the link.
 * inOwnSpace reads the account, so it has to run after signedIn.
 */
import type { MiddlewareHandler } from 'hono';
import { randomUUID } from 'node:crypto';

import { refuse } from '../answers';
import { spaceOf } from '../firm-records';
import type { Account, Api, Ctx, Env, World } from '../types';
import { userRecord } from './accounts';

/**
 * The sixth request for the same address is the first one refused.
 */
const MOST_RESETS = 5;

export function seed() {
  return {
    /** The id of the account that each valid token belongs to. */
    tokens: new Map<string, number>(),
    facebook: {
      nonces: new Set<string>(),
      /** Linked Facebook accounts: Facebook token to account id. */
      linked: new Map([['facebook-of-tomas', 12]]),
      /** Facebook sign-ins without an account yet: ticket to Facebook token. */
      tickets: new Map<string, string>(),
    },
    /** Number of requested password resets, keyed by email address. */
    resets: new Map<string, number>(),
  };
}

/**
 * Turns 'Bearer abc' into 'abc'. A missing header gives an empty string.
 */
const bearer = (c: Ctx) => c.req.header('authorization')?.replace(/^Bearer /, '') ?? '';

/**
 * Middleware that rejects requests without a valid session, and sets `account` for later handlers.
 */
export const signedIn: MiddlewareHandler<Env> = async (c, next) => {
  const world = c.get('world');
  // An unknown token gives undefined, which equals no account id, so the request ends with a 401.
  const account = world.accounts.find(({ id }) => id === world.sessions.tokens.get(bearer(c)));
  if (!account) return c.json({ message: 'Unauthenticated.' }, 401);
  c.set('account', account);
  await next();
};

/**
 * Middleware that rejects requests for a space (workstation) that the account doesn't belong to.
 */
export const inOwnSpace: MiddlewareHandler<Env> = async (c, next) => {
  // A request that names no space passes.
  const space = spaceOf(c);
  if (space && !c.get('account').spaces.includes(space)) {
    return c.json({ message: 'No tienes acceso a este espacio.' }, 403);
  }
  await next();
};

export function openPaths(api: Api) {
  api.post('/login', (c) => {
    const account = accountOf(c);
    return c.json({
      access_token: openSession(c.get('world'), account),
      userData: userRecord(account, c.get('world')),
    });
  });

  api.post('/forgot-password', (c) => {
    const { resets } = c.get('world').sessions;
    const { email } = c.get('body');
    // The count is stored before the check, so refused requests add to it too.
    const times = (resets.get(email) ?? 0) + 1;
    resets.set(email, times);
    if (times > MOST_RESETS) refuse(429, 'Too Many Attempts.');
    return c.json({ success: true });
  });

  api.post('/auth/velmora/facebook/challenge', (c) => {
    // Remembered until a login uses it up.
    const nonce = randomUUID();
    c.get('world').sessions.facebook.nonces.add(nonce);
    return c.json({ nonce });
  });
  api.post('/auth/velmora/facebook/login', (c) => {
    const { accounts, sessions } = c.get('world');
    const { facebook } = sessions;
    const { token, nonce } = c.get('body');
    // Set.delete returns false for a value that isn't there, so one call both checks the nonce and
    // uses it up. A second login with the same nonce is refused.
    if (!facebook.nonces.delete(nonce)) refuse(422, 'This sign-in is out of date. Try again.');
    const account = accounts.find(({ id }) => id === facebook.linked.get(token));
    if (account) return c.json({ access_token: openSession(c.get('world'), account) });
    // The token is kept on the server and the app gets a ticket for it, so the link step doesn't
    // have to send the token again.
    const link_ticket = randomUUID();
    facebook.tickets.set(link_ticket, token);
    return c.json({ link_required: true, link_ticket });
  });
  api.post('/auth/velmora/facebook/link', (c) => {
    const { facebook } = c.get('world').sessions;
    const { link_ticket } = c.get('body');
    // Because refuse never returns, token is a string from here on.
    const token = facebook.tickets.get(link_ticket) ?? refuse(422, 'This link is out of date.');
    // The password is checked before the ticket is deleted, so a mistyped one leaves the ticket
    // valid for another try. Once linked, the same token signs in directly.
    const account = accountOf(c);
    facebook.tickets.delete(link_ticket);
    facebook.linked.set(token, account.id);
    return c.json({ access_token: openSession(c.get('world'), account) });
  });
}

export function paths(api: Api) {
  api.post('/logout', (c) => {
    // Ends this session only; other tokens of the same account keep working.
    c.get('world').sessions.tokens.delete(bearer(c));
    return c.json({ success: true });
  });
}

function accountOf(c: Ctx): Account {
  const { email, password } = c.get('body');
  // The typed email is lowercased and the stored one isn't, so accounts must be stored with
  // lowercase addresses to be found.
  const account = c
    .get('world')
    .accounts.find((one) => one.email === email?.toLowerCase() && one.password === password);
  // A wrong email and a wrong password get the same answer, which doesn't reveal whether an
  // account exists.
  return account ?? refuse(401, 'These credentials do not match our records.');
}

/**
 * Adds a token without touching earlier ones, so an account can be signed in on several devices.
 * Callers must have established who the user is.
 */
export function openSession({ sessions }: World, { id }: Account): string {
  const token = randomUUID();
  sessions.tokens.set(token, id);
  return token;
}
