/*
 * Lists the countries as radio buttons and reports the code of the one tapped. It keeps no state:
 * the parent holds the choice and decides when the sheet is there. A tap on a country doesn't
 * close the sheet by itself, so the parent must do that in `onChoose`.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, Text, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { Sheet } from '@/core/ui/sheet';

import type { PaginaRanking } from './api';
import { countryFlag } from './places';

type Props = {
  countries: PaginaRanking['meta']['countries'];
  chosen: string | null;
  /**
   * The row with this code is marked 'Tu país'. If it is null or undefined, no row is marked.
   */
  myCountry?: string | null;
  /**
   * Tapping the country that is already chosen calls this again with the same code.
   */
  onChoose: (code: string) => void;
  onClose: () => void;
};

/** The sheet with the countries that have a ranking of their own. */
export function CountryPicker(props: Props) {
  const { countries, chosen, myCountry, onChoose, onClose } = props;
  const { C, st } = useThemeStyles(styles);
  // `visible` is constant because the sheet is open for as long as it is mounted. The codes are
  // the keys, so each country may be listed only once. An empty list shows a hint instead of a
  // blank sheet.
  return (
    <Sheet
      visible
      title="Elige un país"
      closeLabel="Cerrar países"
      maxHeight="70%"
      onClose={onClose}
    >
      <View>
        {countries.map(({ code, name }) => (
          <Pressable
            key={code}
            role="radio"
            aria-checked={code === chosen}
            onPress={() => onChoose(code)}
            style={({ pressed }) => [st.row, pressed && st.pressed]}
          >
            <Text style={st.name}>
              {`${countryFlag(code)}  ${name}${code === myCountry ? ' · Tu país' : ''}`}
            </Text>
            {code === chosen && <Ionicons name="checkmark" size={22} color={C.accent} />}
          </Pressable>
        ))}
        {!countries.length && (
          <AppText kind="muted">Los países aparecerán cuando cargue el ranking.</AppText>
        )}
      </View>
    </Sheet>
  );
}

const styles = (C: Tema) =>
  ({
    // The negative margin offsets the sheet's padding, so that the whole width can be tapped.
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 52,
      marginHorizontal: -16,
      paddingHorizontal: 16,
    },
    pressed: { backgroundColor: C.accentSoft },
    name: { flex: 1, fontSize: 16, color: C.text },
  }) as const;
