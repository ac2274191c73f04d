/*
 * Joins the user's unfinished sends and the loaded messages into one array, newest first, and
 * draws it as an inverted list of bubbles. A row with a `status` is a pending send, which
 * `messageOf` reshapes for `Bubble`; the others are server messages, whose side depends on the
 * sender's id. It holds no state of its own: loading older pages and opening photos go back to the
 * parent through callbacks.
 */
import type { Ref } from 'react';
import { FlatList, Pressable, Text, View } from 'react-native';

import type { Words } from '@/community/send-once';
import { HOLD_WHAT_IS_READ } from '@/core/device/newest-at-bottom';
import type { Job } from '@/core/jobs/jobs';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import type { MensajeDirecto } from './api';
import { Bubble, type Shown } from './bubble';

type Props = {
  ref: Ref<FlatList>;
  /** The loaded messages, newest first. */
  messages: MensajeDirecto[];
  /** The user's sends that aren't in `messages` yet, oldest first. */
  underWay: Job<Words>[];
  /** The user's person id: their messages are on the right. */
  me: number;
  /**
   * Without older messages there is no button for them, whatever `older` says.
   */
  hasOlder: boolean;
  /**
   * Picks the button's text. Only 'loading' disables the button, so after a failure the same press
   * tries again.
   */
  older: 'idle' | 'loading' | 'failed';
  onOlder: () => void;
  onPhoto: (url: string) => void;
};

/** A conversation as an inverted list, which starts at the newest message without any scrolling. */
export function MessageList(props: Props) {
  const { ref, messages, underWay, me, hasOlder, older, onOlder, onPhoto } = props;
  const { st } = useThemeStyles(styles);
  // With sends [a, b] and messages [9, 8] this gives [b, a, 9, 8], and the inverted list draws b
  // at the bottom. `toReversed` returns a copy; `reverse` would reorder the parent's array in
  // place.
  const shown = [...underWay.toReversed(), ...messages];

  // No list is mounted here, so `ref` stays empty until there is a first row. Callers have to
  // allow for that before scrolling.
  if (!shown.length) {
    return (
      <View style={st.empty}>
        <Text style={st.emptyText}>Escribe el primer mensaje.</Text>
      </View>
    );
  }
  // Sends and messages share one key space, so their ids must not collide. Inversion also puts the
  // footer at the top, above the oldest message, which is where the button for older ones belongs.
  return (
    <FlatList
      ref={ref}
      inverted
      data={shown}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) =>
        'status' in item ? (
          <Bubble
            isOwn
            message={messageOf(item)}
            state={item.status === 'failed' ? 'No se pudo enviar' : 'Enviando…'}
            onPhoto={onPhoto}
          />
        ) : (
          <Bubble message={item} isOwn={Number(item.outgoing_person_id) === me} onPhoto={onPhoto} />
        )
      }
      maintainVisibleContentPosition={HOLD_WHAT_IS_READ}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={st.content}
      ListFooterComponent={
        hasOlder ? (
          <Pressable
            role="button"
            disabled={older === 'loading'}
            onPress={onOlder}
            style={({ pressed }) => [st.older, pressed && st.pressed]}
          >
            <Text style={st.olderText}>{OLDER_TEXTS[older]}</Text>
          </Pressable>
        ) : undefined
      }
    />
  );
}

/** A pending send in the shape of a listed message. */
const messageOf = ({ content: { text, photo } }: Job<Words>): Shown => ({
  message: text.trim(),
  attachments: photo && [{ id: 0, file_type: 'image', path: photo.uri }],
});

/**
 * Looked up by the value of `older`, so a state added there needs a text here.
 */
const OLDER_TEXTS = {
  idle: 'Ver mensajes anteriores',
  loading: 'Cargando…',
  failed: 'Reintentar mensajes anteriores',
};

const styles = (C: Tema) =>
  ({
    empty: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
    emptyText: { fontSize: 15, textAlign: 'center', color: C.muted },
    content: { paddingHorizontal: 12, paddingVertical: 8 },
    older: { minHeight: 48, alignItems: 'center', justifyContent: 'center', padding: 12 },
    pressed: { opacity: 0.5 },
    olderText: { fontSize: 15, fontWeight: '600', color: C.accent },
  }) as const;
