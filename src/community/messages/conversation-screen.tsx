import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { View, type FlatList } from 'react-native';

import { refreshAfterMessage, refreshUnreadMessages } from '@/community/refresh';
import type { PickedFile } from '@/core/device/files';
import { KeyboardAvoidingView } from '@/core/device/keyboard';
import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';
import { personIdOf } from '@/core/session/person';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { PhotoViewer } from '@/core/ui/photo-viewer';
import { RetryText } from '@/core/ui/retry-text';
import { Cargando } from '@/core/ui/states';
import { PantallaTaller } from '@/core/ui/titled-screen';

import { deliver } from './delivery';
import { MessageComposer } from './message-composer';
import { MessageList } from './message-list';
import { contactsQuery } from './queries';
import { useChatActivo } from './use-active-chat';
import { usePresence } from './use-presence';
import { useThread } from './use-thread';

type Props = {
  /** The other member's person id. */
  id: number;
  /** Their name, as far as the screen before this one knew it. */
  nombre?: string;
};

export function Conversacion({ id: other, nombre }: Props) {
  const { st } = useThemeStyles(styles);
  const { user } = useAuth();
  const cache = useQueryClient();
  const list = useRef<FlatList>(null);
  const [openPhoto, setOpenPhoto] = useState<string>();
  const active = useChatActivo();
  const presence = usePresence(other, active);
  const thread = useThread(other, active);
  // It tells who one is, which doesn't change: messages that arrive are no reason to read it again.
  const contacts = useQuery({
    ...contactsQuery(user?.id),
    enabled: ({ state }) => !state.data,
  });
  // The session knows it too, should the list not tell.
  const me = contacts.isPending ? null : (contacts.data?.person_id ?? personIdOf(user));

  // The server takes a message for read once it has handed it out, and the list of conversations
  // shows which ones aren't.
  const received = thread.messages?.find((m) => Number(m.outgoing_person_id) === other)?.id;
  useEffect(() => {
    if (received) void refreshUnreadMessages(cache, user?.id);
  }, [received, cache, user?.id]);

  const send = async (text: string, photo: PickedFile | null) => {
    await deliver(cache, user?.id, other, text, photo);
    void showSent();
  };
  const showSent = async () => {
    await refreshAfterMessage(cache, user?.id, other);
    list.current?.scrollToOffset({ offset: 0, animated: true });
  };

  return (
    <KeyboardAvoidingView behavior="padding" style={st.screen}>
      <PantallaTaller
        titulo={thread.participants?.[other]?.name || nombre || 'Conversación'}
        subtitulo={presence}
      >
        <View style={st.body}>
          {thread.messages ? (
            <MessageList
              ref={list}
              messages={thread.messages}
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
        <MessageComposer
          to={other}
          messages={thread.messages}
          available={thread.answers}
          send={send}
        />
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
