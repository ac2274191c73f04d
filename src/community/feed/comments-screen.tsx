/*
 * Shows a post's stored comments with the ones still being sent above them, over a field for
 * writing another. `commentLines` gives `useWriting` the way to send a comment and to recognise it
 * in the loaded list. What `useWriting` reports as under way is turned into nearly the same shape
 * as stored comments, so that `Comment` can draw both.
 */
import { FlatList, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { memberName } from '@/community/account/member-name';
import { ownProfileQuery } from '@/community/account/queries';
import { Composer } from '@/community/composer';
import { useGoBack } from '@/community/use-go-back';
import { useWriting } from '@/community/use-writing';
import { KeyboardAvoidingView } from '@/core/device/keyboard';
import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { ScreenBar } from '@/core/ui/screen-bar';
import { Cargando, RetryMessage, Vacio } from '@/core/ui/states';
import { UserAvatar } from '@/core/ui/user-avatar';

import type { Comentario } from './api';
import { commentLines } from './comment-lines';
import { commentsQuery } from './queries';
import { TimeAgo } from './time-ago';

/** The comments on one post, and the field to add one. */
export function Comentarios({ id }: { id: number }) {
  const { st } = useThemeStyles(styles);
  const { top } = useSafeAreaInsets();
  const goBack = useGoBack();
  const { user } = useAuth();
  const own = useQuery(ownProfileQuery(user));
  // The author shown on unsent comments. The name is also what `commentLines` compares with a
  // stored comment's author, so it must match the one the server gives. The picture is undefined
  // until the profile has loaded.
  const me = { name: memberName(user), avatar_url: own.data?.avatar };
  const comments = useQuery(commentsQuery(id));
  const listed = comments.data?.items;
  // `listed` is undefined until comments have loaded, unlike the empty list of a post without any.
  const writing = useWriting(commentLines(id, me.name), listed);
  // The job's id becomes the list key, and the text is trimmed just as `send` trims it. Any status
  // other than 'failed' reads as being sent.
  const underWay = writing.underWay.map((job) => ({
    id: job.id,
    author: me,
    body: job.content.text.trim(),
    state: job.status === 'failed' ? 'no se pudo enviar' : 'enviando…',
  }));

  // Jobs A and B over a stored C are listed as B, A, C; `toReversed` copies, so the hook's array
  // keeps its order. After a failed load the retry message heads whatever comments are held, and
  // the invitation to comment first is withheld, since the post may well have some.
  return (
    <KeyboardAvoidingView behavior="padding" style={[st.screen, { paddingTop: top }]}>
      <ScreenBar ruled title="Comentarios" onBack={goBack} />
      <View style={st.body}>
        {comments.isLoading ? (
          <Cargando />
        ) : (
          <FlatList
            data={[...underWay.toReversed(), ...(listed ?? [])]}
            keyExtractor={(comment) => String(comment.id)}
            renderItem={({ item }) => <Comment comment={item} />}
            contentContainerStyle={st.list}
            keyboardShouldPersistTaps="handled"
            ListHeaderComponent={
              comments.isError ? (
                <RetryMessage
                  texto="No se pudieron cargar los comentarios."
                  onRetry={comments.refetch}
                />
              ) : undefined
            }
            ListEmptyComponent={
              comments.isError ? undefined : <Vacio texto="Sé el primero en comentar." />
            }
          />
        )}
      </View>
      <Composer
        writing={writing}
        field={{ 'aria-label': 'Comentario', placeholder: 'Escribe un comentario…' }}
        button={{ 'aria-label': 'Enviar comentario', icon: 'arrow-up' }}
        failed="No se pudo enviar tu comentario. Intenta de nuevo."
      />
    </KeyboardAvoidingView>
  );
}

/**
 * A stored comment has a date and an unsent one a `state`; the presence of `state` alone decides
 * which is drawn.
 */
type Shown = Pick<Comentario, 'author' | 'body'> &
  (
    | Pick<Comentario, 'created_at'>
    | { /** The status of a comment that isn't stored yet. */ state: string }
  );

function Comment({ comment }: { comment: Shown }) {
  const { st } = useThemeStyles(styles);
  const { author, body } = comment;
  return (
    <View style={st.comment}>
      <UserAvatar size={34} uri={author.avatar_url} name={author.name} />
      <View style={st.words}>
        <View style={st.heading}>
          <Text style={st.name} numberOfLines={1}>
            {author.name?.trim() || 'Tapicero'}
          </Text>
          <Text style={st.detail}>
            {' · '}
            {'state' in comment ? comment.state : <TimeAgo date={comment.created_at} />}
          </Text>
        </View>
        <Text style={st.text}>{body}</Text>
      </View>
    </View>
  );
}

/**
 * `as const` keeps values such as 'row' literal, as the style types require.
 */
const styles = (C: Tema) =>
  ({
    screen: { flex: 1, backgroundColor: C.bg },
    body: { flex: 1 },
    list: { paddingVertical: 8 },
    comment: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingVertical: 10 },
    words: { flex: 1, gap: 2 },
    heading: { flexDirection: 'row', alignItems: 'center' },
    name: { flexShrink: 1, fontSize: 14, lineHeight: 20, fontWeight: '600', color: C.text },
    // The comment's time keeps its width, so that only a long author's name is shortened.
    detail: { flexShrink: 0, fontSize: 12, color: C.muted },
    text: { fontSize: 15, lineHeight: 21, color: C.text },
  }) as const;
