/*
 * Shows a full-screen list from which the user picks one row, narrowed down by a search field. The
 * caller prepares the rows together with the text to search in; typing changes the search, and
 * each render filters the rows anew. A tap hands the row's `key` to `onChoose` and does nothing
 * else, so the caller has to stop rendering the layer itself, as the country and region fields do.
 */
import { Pressable, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { KeyboardAvoidingView } from '@/core/device/keyboard';
import { SlideUp } from '@/core/device/slide-up';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { IconButton } from '@/core/ui/icon-button';
import { Layer } from '@/core/ui/layer';
import { RecycledList } from '@/core/ui/recycled-list';
import { SearchField } from '@/core/ui/search-field';
import { Vacio } from '@/core/ui/states';
import { useListSearch } from '@/core/ui/use-list-search';

import { fold } from './fold';

type Choice = {
  /**
   * Has to be unique within the list, since it identifies the row both to the list and to
   * `onChoose`.
   */
  key: string;
  text: string;
  /** A text at the end of the row, such as a calling code. */
  detail?: string;
  /** The text that the search looks through, in lower case and without accents. */
  words: string;
};

type Props = {
  title: string;
  closeLabel?: string;
  searchLabel: string;
  placeholder?: string;
  /**
   * Shown in the given order, which the search keeps.
   */
  choices: readonly Choice[];
  /** What the list says when a search finds nothing. */
  empty: string;
  onChoose: (key: string) => void;
  onClose: () => void;
};

/** A full-screen picker for a long list, with a search field. */
export function ChoiceLayer(props: Props) {
  const { title, closeLabel = 'Cerrar', searchLabel, placeholder, empty, choices } = props;
  const { onChoose, onClose } = props;
  const { st } = useThemeStyles(styles);
  const { top, bottom } = useSafeAreaInsets();
  const { search, find, atTop } = useListSearch<Choice>();
  // The search has to be folded like `words`, or accents and capitals would prevent a match: "Méx"
  // becomes "mex" and finds "mexico mx +52". An empty search stays empty, and every text includes
  // the empty one, so the whole list appears.
  const wanted = fold(search);

  // The bottom inset pads the list's content instead of the layer, so rows use the full height
  // while the last one can still scroll clear of the screen's edge. With
  // `keyboardShouldPersistTaps`, a tap chooses a row even while the keyboard is open, instead of
  // just closing it.
  return (
    <Layer onClose={onClose}>
      <SlideUp style={[st.ground, { paddingTop: top }]}>
        <KeyboardAvoidingView behavior="padding" style={st.column}>
          <View style={st.bar}>
            <AppText kind="title" style={st.name}>
              {title}
            </AppText>
            <IconButton icon="close" label={closeLabel} onPress={onClose} />
          </View>
          <SearchField
            value={search}
            onChange={find}
            label={searchLabel}
            placeholder={placeholder}
            autoFocus
            style={st.search}
          />
          <View style={st.column}>
            <RecycledList
              {...atTop}
              data={choices.filter(({ words }) => words.includes(wanted))}
              keyExtractor={({ key }) => key}
              keyboardShouldPersistTaps="handled"
              keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
              contentContainerStyle={{ paddingBottom: bottom + 16 }}
              ListEmptyComponent={<Vacio texto={empty} />}
              renderItem={({ item }) => <ChoiceRow choice={item} onChoose={onChoose} />}
            />
          </View>
        </KeyboardAvoidingView>
      </SlideUp>
    </Layer>
  );
}

type RowProps = { choice: Choice; onChoose: (key: string) => void };

function ChoiceRow({ choice, onChoose }: RowProps) {
  const { st } = useThemeStyles(styles);
  // `!!` turns an empty `detail` into `false`, because React Native doesn't accept a bare string
  // outside a `Text`.
  return (
    <Pressable
      role="button"
      style={({ pressed }) => [st.row, pressed && st.pressed]}
      onPress={() => onChoose(choice.key)}
    >
      <Text style={st.text}>{choice.text}</Text>
      {!!choice.detail && <Text style={st.detail}>{choice.detail}</Text>}
    </Pressable>
  );
}

const styles = (C: Tema) =>
  ({
    ground: { flex: 1, backgroundColor: C.bg },
    column: { flex: 1 },
    bar: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 56, paddingLeft: 16 },
    name: { flex: 1 },
    search: { marginHorizontal: 16, marginBottom: 8 },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 52,
      paddingHorizontal: 16,
      paddingVertical: 8,
    },
    pressed: { backgroundColor: C.accentSoft },
    text: { flex: 1, fontSize: 16, lineHeight: 22, color: C.text },
    detail: { fontSize: 15, lineHeight: 21, color: C.muted },
  }) as const;
