import Ionicons from '@expo/vector-icons/Ionicons';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { ActivityIndicator, Pressable, Text, TextInput, View, type TextStyle } from 'react-native';

import type { Tema } from '@/core/theme/temas';
import { useThemeStyles } from '@/core/theme/theme-provider';
import { useOneAtATime } from '@/core/widgets/use-one-at-a-time';

import { addComment } from './api';
import { refreshPosts } from './feed-pages';

/** Writes a comment on a post. */
export function CommentComposer({ postId }: { postId: number }) {
  const { C, st } = useThemeStyles(styles);
  const cache = useQueryClient();
  const [texto, setTexto] = useState('');
  const [fallo, setFallo] = useState(false);
  const { busy: enviando, run } = useOneAtATime();
  const comentario = texto.trim();
  // An address may name no post at all.
  const puedeEnviar = !!comentario && !enviando && Number.isFinite(postId);

  const enviar = () =>
    run(async () => {
      setFallo(false);
      try {
        await addComment(postId, comentario);
      } catch {
        return setFallo(true);
      }
      setTexto('');
      void mostrar();
    });

  /** The comment itself comes first; the numbers that follow from it can wait. */
  const mostrar = async () => {
    await cache.invalidateQueries({ queryKey: ['comentarios', postId] });
    await refreshPosts(cache);
    await cache.invalidateQueries({ queryKey: ['ranking'] });
  };

  return (
    <View style={st.composer}>
      {fallo && (
        <Text style={st.failure} role="alert">
          No se pudo enviar tu comentario. Intenta de nuevo.
        </Text>
      )}
      <View style={st.row}>
        <TextInput
          style={[st.input, GROWS, enviando && st.sending]}
          value={texto}
          onChangeText={setTexto}
          placeholder="Escribe un comentario…"
          placeholderTextColor={C.muted}
          aria-label="Comentario"
          multiline
          readOnly={enviando}
        />
        <Pressable
          role="button"
          aria-label="Enviar comentario"
          aria-busy={enviando}
          disabled={!puedeEnviar}
          onPress={enviar}
          style={({ pressed }) => [st.send, (pressed || !puedeEnviar) && st.off]}
        >
          {enviando ? (
            <ActivityIndicator size="small" color={C.onAccent} />
          ) : (
            <Ionicons name="arrow-up" size={22} color={C.onAccent} />
          )}
        </Pressable>
      </View>
    </View>
  );
}

/** A field of several lines grows with its text by itself on the phone; a browser has to be told. */
const GROWS = { fieldSizing: 'content' } as TextStyle;

const styles = (C: Tema) =>
  ({
    composer: {
      gap: 8,
      paddingHorizontal: 12,
      paddingVertical: 8,
      borderTopWidth: 1,
      borderTopColor: C.border,
    },
    failure: { paddingHorizontal: 4, fontSize: 13, color: C.dark ? '#FF8A82' : '#B3261E' },
    row: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
    input: {
      flex: 1,
      minHeight: 44,
      maxHeight: 120,
      paddingHorizontal: 16,
      paddingVertical: 11,
      borderRadius: 22,
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.card,
      outlineWidth: 0,
      color: C.text,
      fontSize: 16,
      lineHeight: 21,
    },
    sending: { opacity: 0.6 },
    send: {
      width: 44,
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 22,
      backgroundColor: C.accent,
    },
    off: { opacity: 0.4 },
  }) as const;
