import Ionicons from '@expo/vector-icons/Ionicons';
import { useState, type ReactElement } from 'react';
import { FlatList, View, type RefreshControlProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { FieldLabel } from '@/core/ui/field-label';
import { SearchField } from '@/core/ui/search-field';

import { InboxRow } from './inbox-row';
import type { MensajeCorreo } from './types';

type Props = {
  messages: MensajeCorreo[];
  busy: boolean;
  /** The id of the message that it is busy with. */
  busyWith?: number;
  onOpen: (message: MensajeCorreo) => void;
  onArchive: (message: MensajeCorreo) => void;
  searchOpen?: boolean;
  refreshControl?: ReactElement<RefreshControlProps>;
};

/** All messages, with a search among what is on the phone. */
export function InboxList(props: Props) {
  const { messages, busy, busyWith, onOpen, onArchive, searchOpen = false, refreshControl } = props;
  const { C, st } = useThemeStyles(styles);
  const { bottom } = useSafeAreaInsets();
  const [search, setSearch] = useState('');
  const searched = searchOpen ? search.trim().toLowerCase() : '';
  const shown = searched ? messages.filter((one) => wordsOf(one).includes(searched)) : messages;

  return (
    <View style={st.screen}>
      {searchOpen && (
        <SearchField
          value={search}
          onChange={setSearch}
          label="Buscar en el correo"
          clearLabel="Borrar búsqueda"
          autoFocus
          style={st.search}
        />
      )}
      <FlatList
        data={shown}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <InboxRow
            message={item}
            disabled={busy}
            busy={busy && item.id === busyWith}
            onOpen={() => onOpen(item)}
            onArchive={() => onArchive(item)}
          />
        )}
        refreshControl={refreshControl}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
        contentContainerStyle={[st.content, { paddingBottom: bottom + 96 }]}
        ListHeaderComponent={
          <View style={st.label}>
            <FieldLabel text={shown.length ? `CORREOS · ${shown.length}` : 'CORREOS'} />
          </View>
        }
        ListEmptyComponent={
          <View style={st.empty}>
            <Ionicons name="mail-outline" size={44} color={C.muted} aria-hidden />
            <AppText kind="heading">
              {searchOpen && search ? 'No encontramos ese correo' : 'Todo al día'}
            </AppText>
            <AppText kind="muted" style={st.centred}>
              {searchOpen && search
                ? 'Prueba con otro nombre o asunto.'
                : 'Tus correos recibidos y enviados aparecerán aquí.'}
            </AppText>
          </View>
        }
      />
    </View>
  );
}

const wordsOf = ({ sender, recipient, subject, body }: MensajeCorreo) =>
  [sender, recipient, subject, body]
    .map((text) => text ?? '')
    .join(' ')
    .toLowerCase();

const styles = (_: Tema) =>
  ({
    screen: { flex: 1 },
    search: { marginHorizontal: 16, marginVertical: 8 },
    content: { flexGrow: 1 },
    label: { paddingHorizontal: 16, paddingTop: 8, paddingBottom: 10 },
    empty: { alignItems: 'center', gap: 8, paddingHorizontal: 32, paddingVertical: 64 },
    centred: { textAlign: 'center' },
  }) as const;
