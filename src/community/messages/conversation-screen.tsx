import { useEffect, useRef, useState } from 'react';
import { View, type FlatList } from 'react-native';

import { useWriting } from '@/community/use-writing';
import { KeyboardAvoidingView } from '@/core/device/keyboard';
import { queryClient } from '@/core/query/query-client';
import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';
import { personIdOf } from '@/core/session/person';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { PhotoViewer } from '@/core/ui/photo-viewer';
import { RetryText } from '@/core/ui/retry-text';
import { Cargando } from '@/core/ui/states';
import { PantallaTaller } from '@/core/ui/titled-screen';

import { isLast } from './contacts';
import { linesWith } from './lines';
import { MessageComposer } from './message-composer';
import { MessageList } from './message-list';
import { contactsQuery } from './queries';
import { usePresence } from './use-presence';
import { useThread } from './use-thread';

type Props = {
  /** The other member's person id. */
  id: number;
  /** The other member's name, if the previous screen knew it. */
  nombre?: string;
};

export function Conversacion({ id: other, nombre }: Props) {
  const { st } = useThemeStyles(styles);
  const { user } = useAuth();
  const list = useRef<FlatList>(null);
  const [openPhoto, setOpenPhoto] = useState<string>();
  const presence = usePresence(other);
  const thread = useThread(other);
  const name = thread.participants?.[other]?.name || nombre;
  const writing = useWriting(linesWith(user?.id, other, name), thread.messages);
  // The contact list contains the user's own person id. That never changes, so the list is fetched
  // only if it isn't cached.
  const contacts = useQuery({
    ...contactsQuery(user?.id),
    enabled: ({ state }) => !state.data,
  });
  // If the contact list failed to load, the user's person id comes from the session.
  const me = contacts.isPending ? null : (contacts.data?.person_id ?? personIdOf(user));

  // Refetch the contact list if its unread count or last message is out of date. Fetching a
  // conversation marks its messages as read on the server.
  const row = contacts.data?.data.find(({ person_id }) => person_id === other);
  const newest = thread.messages?.[0];
  const isOld = !!row && !!newest && (row.unread_count > 0 || !isLast(row, newest));
  useEffect(() => {
    if (isOld) void queryClient.invalidateQueries(contactsQuery(user?.id));
  }, [isOld, user?.id]);

  const sent = writing.underWay.at(-1)?.id;
  useEffect(() => {
    if (sent) list.current?.scrollToOffset({ offset: 0, animated: true });
  }, [sent]);

  return (
    <KeyboardAvoidingView behavior="padding" style={st.screen}>
      <PantallaTaller titulo={name || 'Conversación'} subtitulo={presence}>
        <View style={st.body}>
          {thread.messages ? (
            <MessageList
              ref={list}
              messages={thread.messages}
              underWay={writing.underWay}
              me={Number(me)}
              hasOlder={thread.hasOlder}
              older={thread.older}
              onOlder={thread.cargarAnteriores}
              onPhoto={setOpenPhoto}
            />
          ) : thread.failed ? (
            <RetryText
              text="No se pudo cargar la conversación. Reintentar"
              onRetry={thread.retry}
            />
          ) : (
            <Cargando />
          )}
        </View>
        <MessageComposer writing={writing} available={thread.answers} />
      </PantallaTaller>
      {openPhoto && <PhotoViewer url={openPhoto} onClose={() => setOpenPhoto(undefined)} />}
    </KeyboardAvoidingView>
  );
}

const styles = (C: Tema) =>
  ({
    screen: { flex: 1, backgroundColor: C.bg },
    body: { flex: 1, borderTopWidth: 1, borderTopColor: C.border },
  }) as const;
