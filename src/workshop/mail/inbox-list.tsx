import { useMemo, useState, type ReactElement } from 'react';
import { View, type RefreshControlProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { EmptyState } from '@/core/ui/empty-state';
import { FieldLabel } from '@/core/ui/field-label';
import { RecycledList } from '@/core/ui/recycled-list';
import { SearchField } from '@/core/ui/search-field';
import { useSteady } from '@/core/ui/use-steady';

import { InboxRow } from './inbox-row';
import type { MensajeCorreo } from './types';
import { useMailWords } from './words';

type Props = {
  messages: MensajeCorreo[];
  busy: boolean;
  /** The id of the message that is being opened or archived. */
  busyWith?: number;
  onOpen: (message: MensajeCorreo) => void;
  onArchive: (message: MensajeCorreo) => void;
  searchOpen?: boolean;
  refreshControl?: ReactElement<RefreshControlProps>;
};

/** The list of messages, with a search that only covers the loaded ones. */
export function InboxList(props: Props) {
  const { messages, busy, busyWith, searchOpen = false, refreshControl } = props;
  const { bottom } = useSafeAreaInsets();
  const { t } = useMailWords();
  const [search, setSearch] = useState('');
  const searched = searchOpen ? search.trim().toLowerCase() : '';
  // The text of each mail that the search looks through. Computed once rather than on each
  // keystroke, since mails may be long.
  const words = useMemo(() => (searchOpen ? messages.map(wordsOf) : []), [searchOpen, messages]);
  const shown = searched ? messages.filter((_, i) => words[i]?.includes(searched)) : messages;
  const open = useSteady(props.onOpen);
  const archive = useSteady(props.onArchive);

  return (
    <View style={st.screen}>
      {searchOpen && (
        <SearchField
          value={search}
          onChange={setSearch}
          label={t('Buscar en el correo')}
          clearLabel={t('Borrar búsqueda')}
          autoFocus
          style={st.search}
        />
      )}
      <RecycledList
        data={shown}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <InboxRow
            message={item}
            disabled={busy}
            busy={busy && item.id === busyWith}
            onOpen={open}
            onArchive={archive}
          />
        )}
        refreshControl={refreshControl}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
        // The list must not keep the visible rows in place when others are added above them. That
        // would hide new messages, and the first search results.
        maintainVisibleContentPosition={{ disabled: true }}
        contentContainerStyle={{ paddingBottom: bottom + 96 }}
        ListHeaderComponent={
          <View style={st.label}>
            <FieldLabel text={[t('CORREOS'), shown.length || ''].filter(Boolean).join(' · ')} />
          </View>
        }
        ListEmptyComponent={
          searched ? (
            <EmptyState
              icon="mail-outline"
              title={t('No encontramos ese correo')}
              text={t('Prueba con otro nombre o asunto.')}
            />
          ) : (
            <EmptyState
              icon="mail-outline"
              title={t('Todo al día')}
              text={t('Tus correos recibidos y enviados aparecerán aquí.')}
            />
          )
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

const st = {
  screen: { flex: 1 },
  search: { marginHorizontal: 16, marginVertical: 8 },
  label: { paddingHorizontal: 16, paddingTop: 8, paddingBottom: 10 },
} as const;
