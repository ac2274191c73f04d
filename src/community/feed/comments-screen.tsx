import { FlatList, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useGoBack } from '@/community/use-go-back';
import { KeyboardAvoidingView } from '@/core/device/keyboard';
import { useQuery } from '@/core/query/use-query';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { ScreenBar } from '@/core/ui/screen-bar';
import { Cargando, RetryMessage, Vacio } from '@/core/ui/states';
import { UserAvatar } from '@/core/ui/user-avatar';

import type { Comentario } from './api';
import { CommentComposer } from './comment-composer';
import { commentsQuery } from './queries';
import { TimeAgo } from './time-ago';

/** What members say about one post. */
export function Comentarios({ id }: { id: number }) {
  const { st } = useThemeStyles(styles);
  const { top } = useSafeAreaInsets();
  const goBack = useGoBack();
  const comments = useQuery(commentsQuery(id));

  return (
    <KeyboardAvoidingView behavior="padding" style={[st.screen, { paddingTop: top }]}>
      <ScreenBar ruled title="Comentarios" onBack={goBack} />
      <View style={st.body}>
        {comments.isLoading ? (
          <Cargando />
        ) : (
          <FlatList
            data={comments.data?.items}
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
      <CommentComposer postId={id} />
    </KeyboardAvoidingView>
  );
}

function Comment({ comment }: { comment: Comentario }) {
  const { st } = useThemeStyles(styles);
  const { author, body, created_at } = comment;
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
            <TimeAgo date={created_at} />
          </Text>
        </View>
        <Text style={st.text}>{body}</Text>
      </View>
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    screen: { flex: 1, backgroundColor: C.bg },
    body: { flex: 1 },
    list: { paddingVertical: 8 },
    comment: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingVertical: 10 },
    words: { flex: 1, gap: 2 },
    heading: { flexDirection: 'row', alignItems: 'center' },
    name: { flexShrink: 1, fontSize: 14, lineHeight: 20, fontWeight: '600', color: C.text },
    detail: { fontSize: 12, color: C.muted },
    text: { fontSize: 15, lineHeight: 21, color: C.text },
  }) as const;
