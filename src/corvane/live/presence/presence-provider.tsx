/*
 * Holds the presence of all people in one state and hands it out through a context, from which
 * `usePresence` picks one person. Socket events and snapshots both go through `withLists` or
 * `withUpdate`, which return the same object when nothing changed, so React has nothing to redraw.
 * Both effects need a signed-in person; only the snapshots also need the app in the foreground.
 */
import { createContext, use, useEffect, useState, type PropsWithChildren } from 'react';

import { dataOf } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { useForeground } from '@/core/device/foreground';
import { personIdOf } from '@/core/session/person';
import { useAuth } from '@/corvane/kit/session/use-auth';
import { getChatSocket, onChatEvent } from '@/corvane/live/chat-socket/chat-socket';

import type { PersonPresence } from './person-presence';
import { NOBODY, presenceOf, readIds, readTimes, withLists, withUpdate } from './presence';

const SNAPSHOT_INTERVAL = 75_000;

const PresenceContext = createContext(NOBODY);

export function usePresence(personId: number | string | null | undefined): PersonPresence {
  return presenceOf(use(PresenceContext), personId);
}

export async function fetchPresence() {
  const { online, last_seen, last_active } = dataOf<Record<string, unknown>>(
    (await api.get('/admin/chat/presence')).data,
  );
  return {
    online: readIds(online),
    lastSeen: readTimes(last_seen),
    lastActive: readTimes(last_active),
  };
}

/**
 * Provides presence to all business screens: live from the chat server, and from a periodic
 * snapshot, the only source of the last-active times.
 */
export function PresenceProvider({ children }: PropsWithChildren) {
  const { token, user } = useAuth();
  const personId = personIdOf(user);
  const inForeground = useForeground();
  const [presence, setPresence] = useState(NOBODY);

  useEffect(() => {
    if (!token || personId === null) return;
    const stopHearing = [
      onChatEvent('presence_state', (state) => {
        // Leaves out `lastActive`, so `withLists` keeps the times from the last snapshot.
        const lists = { online: readIds(state.online), lastSeen: readTimes(state.last_seen) };
        setPresence((known) => withLists(known, lists));
      }),
      onChatEvent('presence_update', (update) => setPresence((known) => withUpdate(known, update))),
    ];
    return () => {
      stopHearing.forEach((stop) => stop());
      // Clears the state when the session ends or changes, so the next person doesn't start with
      // old presence. Going to the background doesn't clear it.
      setPresence(NOBODY);
    };
  }, [token, personId]);

  useEffect(() => {
    if (!token || personId === null || !inForeground) return;
    // Clearing the timer doesn't stop a request under way. Without this flag, its late answer
    // could refill the state after a sign-out.
    let stopped = false;
    const takeSnapshot = () =>
      fetchPresence()
        .then((lists) => {
          if (!stopped) setPresence((known) => withLists(known, lists));
        })
        // On failure keep the known presence: the next snapshot follows soon.
        .catch(() => undefined);
    getChatSocket()?.emit('get_presence');
    void takeSnapshot();
    const timer = setInterval(takeSnapshot, SNAPSHOT_INTERVAL);
    return () => {
      stopped = true;
      clearInterval(timer);
    };
  }, [token, personId, inForeground]);

  return <PresenceContext value={presence}>{children}</PresenceContext>;
}
