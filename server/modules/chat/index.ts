import { randomUUID } from 'node:crypto';
import { EventEmitter } from 'node:events';

import { archivePaths, type Archive } from './archive';
import type { ChatFiles } from './files';
import { groupPaths } from './groups';
import { makeGroups, makeHistory } from './history';
import { messagePaths } from './messages';
import { makePeople, peoplePaths } from './people';
import type { Message, News } from './rooms';
import type { Books } from '../../books';
import { ago, HOUR } from '../../clock';
import type { Api } from '../../types';

export { openPaths } from './files';

export function seed(books: Books) {
  const people = makePeople(books);
  const groups = makeGroups();
  const files: ChatFiles = new Map();
  let messages: Message[] | undefined;
  return {
    people,
    groups,
    files,
    /** All chat messages. They are generated on first access, because there are thousands. */
    get messages() {
      return (messages ??= makeHistory(books.firm, people, groups, files));
    },
    archive: new Map() as Archive,
    online: new Set([107, 108, 113, 201, 203, 205]),
    lastSeen: new Map([
      [102, ago(3 * HOUR)],
      [202, ago(HOUR / 3)],
      [204, ago(5 * HOUR)],
    ]),
    lastActive: new Map<number, string>(),
    /** Tokens for signing in to the chat socket: token to person id. */
    tokens: new Map<string, number>(),
    /**
     * Ids of the people who are connected with an app of their own. Their replies aren't simulated.
     */
    present: new Set<number>(),
    news: new EventEmitter<News>(),
  };
}

export function paths(api: Api) {
  api.get('/admin/chat/presence', (c) => {
    const { online, lastSeen, lastActive } = c.get('world').chat;
    return c.json({
      data: {
        online: [...online],
        last_seen: Object.fromEntries(lastSeen),
        last_active: Object.fromEntries(lastActive),
      },
    });
  });
  messagePaths(api);
  groupPaths(api);
  peoplePaths(api);
  archivePaths(api);
}

/** Registers the path that issues tokens for the chat socket. Its URL has no API version. */
export function chatTokenPath(api: Api) {
  api.get('/microservice-token', (c) => {
    const token = randomUUID();
    c.get('world').chat.tokens.set(token, c.get('account').personId);
    return c.json({ token });
  });
}
