/*
 * A controlled search field with the side and bottom spacing of a list screen; the owner holds the
 * text and decides when a change becomes a search.
 */
import { View } from 'react-native';

import { SearchField } from '@/core/ui/search-field';

type Props = {
  text: string;
  onChange: (text: string) => void;
};

/** The search of a workshop list. */
export function SearchBox({ text, onChange }: Props) {
  return (
    <View style={st.box}>
      <SearchField
        label="Buscar registros"
        placeholder="Buscar…"
        maxLength={160}
        value={text}
        onChange={onChange}
      />
    </View>
  );
}

const st = { box: { paddingHorizontal: 16, paddingBottom: 8 } } as const;
