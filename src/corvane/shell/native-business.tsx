/*
 * Prepares the shared state of the area before any business screen mounts. One effect empties the
 * query cache and connects the chat socket, and its cleanup disconnects the socket and empties the
 * cache again. Until the first clearing is done, only the waiting view shows.
 */
import { useEffect, useState } from 'react';

import { personIdOf } from '@/core/session/person';
import { queryClient } from '@/corvane/kit/data/query-client';
import { useAuth } from '@/corvane/kit/session/use-auth';
import { connectChatSocket, disconnectChatSocket } from '@/corvane/live/chat-socket/chat-socket';
import { showBusinessNotifications } from '@/corvane/live/push/business-push';

import { BusinessNavigator } from './business-navigator';
import { BusinessProviders } from './business-providers';
import { Waiting } from './waiting';

/**
 * The business area of one user in one workstation. It opens once the previous area's cache is
 * cleared.
 */
export function NativeBusiness() {
  const { user } = useAuth();
  const [ready, setReady] = useState(false);

  useEffect(showBusinessNotifications, []);

  useEffect(() => {
    // Cancelling is asynchronous, so the area may be gone when it finishes; `live` then prevents a
    // state change.
    let live = true;
    void queryClient.cancelQueries().then(() => {
      queryClient.clear();
      if (live) setReady(true);
    });
    // Without a person id the area still opens, but without chat.
    const person = personIdOf(user);
    if (person !== null) connectChatSocket(person);
    return () => {
      live = false;
      disconnectChatSocket();
      void queryClient.cancelQueries();
      queryClient.clear();
    };
  }, [user]);

  if (!ready) return <Waiting />;
  return (
    <BusinessProviders>
      <BusinessNavigator />
    </BusinessProviders>
  );
}
