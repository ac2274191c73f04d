import { useEffect, useRef, useState } from 'react';

import { isRecord } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';

const ARCHIVE = 'admin/chat/archived';

/**
 * The conversations that the user has put away, by the keys of their rows. A change shows at once,
 * and is taken back when the server refuses it.
 */
export function useArchivedChats() {
  const workstation = useActiveWorkstation();
  const [keys, setKeys] = useState<ReadonlySet<string>>(new Set());
  /** What was changed since the keys were asked for: the answer doesn't know of it yet. */
  const changes = useRef(new Map<string, boolean>());

  useEffect(() => {
    let superseded = false;
    changes.current = new Map();
    api
      .get(ARCHIVE)
      .then(({ data }) => {
        if (!superseded) setKeys(withChanges(readKeys(data), changes.current));
      })
      // What is known stays.
      .catch(() => undefined);
    return () => {
      superseded = true;
    };
  }, [workstation]);

  const change = (key: string, archived: boolean) => {
    changes.current.set(key, archived);
    setKeys((now) => withChanges(now, [[key, archived]]));
  };
  const send = (route: string, key: string, archived: boolean) => {
    change(key, archived);
    api.post(route, { conversation_key: key }).catch(() => change(key, !archived));
  };

  return {
    count: keys.size,
    isArchived: (key: string) => keys.has(key),
    archive: (key: string) => send(ARCHIVE, key, true),
    unarchive: (key: string) => send(`${ARCHIVE}/unarchive`, key, false),
  };
}

function readKeys(body: unknown): string[] {
  const holder = isRecord(body) ? (body.data ?? body) : null;
  const keys = isRecord(holder) ? holder.keys : null;
  return Array.isArray(keys) ? keys.map(String) : [];
}

function withChanges(
  keys: Iterable<string>,
  changes: Iterable<[key: string, archived: boolean]>,
): ReadonlySet<string> {
  const next = new Set(keys);
  for (const [key, archived] of changes) {
    if (archived) next.add(key);
    else next.delete(key);
  }
  return next;
}
