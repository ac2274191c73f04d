/*
 * Lets each person list, add and remove the keys of their own archived conversations, which are
 * kept in the world's memory.
 */
import type { Api, Ctx } from '../../types';

/** Each user's archived conversations: person id to conversation keys. */
export type Archive = Map<number, Set<string>>;

function ownArchive(c: Ctx): Set<string> {
  const { archive } = c.get('world').chat;
  const me = c.get('account').personId;
  const own = archive.get(me) ?? new Set();
  // Stores a newly made set, so that what the callers add to it is kept.
  archive.set(me, own);
  return own;
}

export function archivePaths(api: Api) {
  api.get('/admin/chat/archived', (c) => c.json({ data: { keys: [...ownArchive(c)] } }));
  api.post('/admin/chat/archived', (c) => {
    // As strings, 7 and '7' are one entry, and archiving twice changes nothing.
    ownArchive(c).add(String(c.get('body').conversation_key));
    return c.json({ success: true });
  });
  api.post('/admin/chat/archived/unarchive', (c) => {
    ownArchive(c).delete(String(c.get('body').conversation_key));
    return c.json({ success: true });
  });
}
