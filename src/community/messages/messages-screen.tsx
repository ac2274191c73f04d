/*
 * Lists the members, narrowed by a search field, and opens a conversation when a row is pressed.
 * The contacts come from `contactsQuery`, whose cache entry is shared with the conversation
 * screen: when that screen invalidates it, last lines and unread counts here are renewed as well.
 * Searching works on the contacts already loaded, and `ContactRow` draws each match.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { PageHead } from '@/core/ui/page-head';
import { Recargar } from '@/core/ui/pull-refresh';
import { RecycledList } from '@/core/ui/recycled-list';
import { RetryText } from '@/core/ui/retry-text';
import { SearchField } from '@/core/ui/search-field';
import { Cargando, Vacio } from '@/core/ui/states';
import { UserAvatar } from '@/core/ui/user-avatar';

import type { ContactoMensajes } from './api';
import { matchingContacts, lastLine } from './contacts';
import { contactsQuery } from './queries';

/** The members one can write to. */
export function Mensajes() {
  const { st } = useThemeStyles(styles);
  // This screen draws its own header, so it has to keep clear of the status bar itself.
  const { top } = useSafeAreaInsets();
  const { user } = useAuth();
  // Kept out of the query key, so typing filters the loaded contacts again on each render without
  // starting a request.
  const [search, setSearch] = useState('');
  // Only changes to the query's properties that are read here re-render the list.
  const { data, isError, refetch } = useQuery(contactsQuery(user?.id));

  // `data` is tested before `isError`, so contacts already loaded stay visible when a later
  // refetch fails. The retry text appears only if there is nothing to show, and the loading state
  // only before the first answer.
  return (
    <View style={[st.screen, { paddingTop: top }]}>
      <View style={st.header}>
        <PageHead title="Mensajes" text="Conversa con otros tapiceros." />
        <SearchField
          value={search}
          onChange={setSearch}
          placeholder="Buscar tapicero"
          label="Buscar tapicero para conversar"
        />
      </View>
      {data ? (
        <RecycledList
          data={matchingContacts(data.data, search)}
          keyExtractor={({ person_id }) => String(person_id)}
          renderItem={({ item }) => <ContactRow contact={item} />}
          refreshControl={<Recargar actualizar={() => refetch()} />}
          // The list must not keep the visible rows in place: a member who has just written moves
          // to the top, and would be out of view.
          maintainVisibleContentPosition={{ disabled: true }}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
          ListEmptyComponent={<Vacio texto="No hay tapiceros disponibles para esta búsqueda." />}
        />
      ) : isError ? (
        <RetryText text="No se pudieron cargar los mensajes. Reintentar" onRetry={refetch} />
      ) : (
        <Cargando />
      )}
    </View>
  );
}

/**
 * One member's row. `unread_count` decides three things together: the accessibility hint, the
 * stronger colour of the last line and the badge. At 0 none of them appears.
 */
function ContactRow({ contact }: { contact: ContactoMensajes }) {
  const { st } = useThemeStyles(styles);
  const router = useRouter();
  const { person_id, name, image_path, unread_count } = contact;
  // The name goes along so that the conversation can have a title before its thread has loaded. A
  // missing name becomes '', which the `||` in `Conversacion` passes over in favour of its general
  // title.
  const open = () =>
    router.push({
      pathname: '/mensajes/[id]',
      params: { id: person_id, nombre: name ?? '' },
    });

  // The badge's condition is the comparison `unread_count > 0`, not the bare number: a 0 would be
  // rendered as text outside a `Text`, which React Native rejects.
  return (
    <Pressable
      role="button"
      aria-label={`Conversar con ${name}`}
      accessibilityHint={unread_count > 0 ? `${unread_count} sin leer` : undefined}
      onPress={open}
      style={({ pressed }) => [st.contact, pressed && st.pressed]}
    >
      <UserAvatar size={46} uri={image_path} name={name} />
      <View style={st.words}>
        <Text style={st.name} numberOfLines={1}>
          {name}
        </Text>
        <Text style={[st.last, unread_count > 0 && st.unread]} numberOfLines={1}>
          {lastLine(contact)}
        </Text>
      </View>
      {unread_count > 0 && (
        <View style={st.badge}>
          <Text style={st.count} allowFontScaling={false}>
            {unread_count}
          </Text>
        </View>
      )}
    </Pressable>
  );
}

/**
 * `words` takes the remaining width, so a long name is cut to one line instead of pushing the
 * badge out. The badge is as wide as it is high for a single digit and grows into a pill for more:
 * 24 less twice 7 of padding leaves 10 for the digits. Its height is fixed, which is why the count
 * ignores the font scale.
 */
const styles = (C: Tema) =>
  ({
    screen: { flex: 1, backgroundColor: C.bg },
    header: { gap: 12, paddingHorizontal: 16, paddingBottom: 12 },
    contact: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 72,
      paddingHorizontal: 16,
      paddingVertical: 12,
    },
    pressed: { backgroundColor: C.card },
    words: { flex: 1, gap: 2 },
    name: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: C.text },
    last: { fontSize: 14, lineHeight: 20, color: C.muted },
    unread: { color: C.text },
    badge: {
      minWidth: 24,
      height: 24,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: 7,
      borderRadius: 99,
      backgroundColor: C.accent,
    },
    count: { fontSize: 13, fontWeight: '700', color: C.onAccent },
  }) as const;
