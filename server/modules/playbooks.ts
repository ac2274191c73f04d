/*
 * Gives a role its playbook in two steps: the app asks for the address of its own role's playbook,
 * then opens that address to get the duties as an HTML page. Both routes read the same map in the
 * world, which has numeric role ids as keys.
 */
import { html } from 'hono/html';

import { addressIn, found } from '../answers';
import { PAGE_HEADERS, webPage } from '../documents/web-page';
import type { Api } from '../types';

type Playbook = { title: string; duties: [when: string, what: string][] };

/** The duties of a role, by role id. Not every role has an entry. */
export const seed = () =>
  new Map<number, Playbook>([
    [
      21,
      {
        title: 'Administrator',
        duties: [
          ['Every morning', 'Look through the orders that begin today, and who works on them.'],
          ['Every day', 'Answer what the team has asked. Nobody waits for longer than a day.'],
          ['Every evening', 'Hand in the production report before you clock out.'],
          ['Every Friday', 'Go over the open estimates with sales.'],
          ['Every month', 'Check the hours before they are paid.'],
        ],
      },
    ],
  ]);

export function paths(api: Api) {
  api.get('/admin/playbook/me', (c) => {
    // An account without a role looks up 0, for which seed has no entry.
    const role = c.get('account').roleId ?? 0;
    // The value itself isn't needed here; the lookup is checked before an address is handed out.
    found(c.get('world').playbooks.get(role));
    return c.json({ data: { url: addressIn(c, `/playbooks/${role}`) } });
  });
}

export function openPaths(api: Api) {
  api.get('/playbooks/:role', (c) => {
    // The path parameter is text and the map's keys are numbers, so '21' would find nothing
    // without Number.
    const { title, duties } = found(c.get('world').playbooks.get(Number(c.req.param('role'))));
    const content = html`<h1>${title}</h1>
      ${duties.map(
        ([when, what]) =>
          html`<section>
            <h2>${when}</h2>
            <p>${what}</p>
          </section>`,
      )}`;
    return c.html(webPage(`Playbook: ${title}`, '#20252b', content, 'en'), 200, PAGE_HEADERS);
  });
}
