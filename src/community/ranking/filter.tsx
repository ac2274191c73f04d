/*
 * Shows which ranking is chosen and lets the user change it. The parent holds the choice, where
 * null is the whole world and a code is one country. Only the open state of the country sheet is
 * kept here. The countries on offer come from `meta`, so until that is there the sheet has none to
 * list.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import type { PaginaRanking } from './api';
import { CountryPicker } from './country-picker';
import { countryFlag } from './places';

type Props = {
  country: string | null;
  meta: PaginaRanking['meta'] | undefined;
  onChoose: (country: string | null) => void;
};

/** The buttons that switch between the ranking of the whole world and that of one country. */
export function RankingFilter({ country, meta, onChoose }: Props) {
  const { C, st } = useThemeStyles(styles);
  const [open, setOpen] = useState(false);
  const countries = meta?.countries ?? [];
  // If the list lacks the chosen country, or isn't there yet, its code is shown as the name: 'MX'
  // instead of 'México'.
  const name = countries.find(({ code }) => code === country)?.name ?? country;
  // Chosen buttons are filled with the accent colour, so their text and icons need the colour made
  // for that background.
  const colorOf = (chosen: boolean) => (chosen ? C.onAccent : C.text);

  // The second button opens the sheet even when a country is chosen, so the user can go from one
  // country straight to another. Only the first button leads back to the world, by reporting null.
  return (
    <View style={st.filter}>
      <Pressable
        role="button"
        aria-selected={!country}
        onPress={() => onChoose(null)}
        style={({ pressed }) => [st.button, !country && st.chosen, pressed && st.pressed]}
      >
        <Ionicons name="globe-outline" size={18} color={colorOf(!country)} aria-hidden />
        <Text style={[st.buttonText, { color: colorOf(!country) }]}>Mundial</Text>
      </Pressable>
      <Pressable
        role="button"
        aria-label="Elegir país del ranking"
        aria-selected={!!country}
        onPress={() => setOpen(true)}
        style={({ pressed }) => [st.button, !!country && st.chosen, pressed && st.pressed]}
      >
        <Text style={[st.buttonText, { color: colorOf(!!country) }]} numberOfLines={1}>
          {country ? `${countryFlag(country)} ${name}` : 'Por país'}
        </Text>
        <Ionicons name="chevron-down" size={16} color={colorOf(!!country)} />
      </Pressable>
      {open && (
        <CountryPicker
          countries={countries}
          chosen={country}
          myCountry={meta?.my_country}
          onClose={() => setOpen(false)}
          onChoose={(code) => {
            // The sheet doesn't close itself, so a choice has to be passed on and the sheet closed
            // here.
            onChoose(code);
            setOpen(false);
          }}
        />
      )}
    </View>
  );
}

/**
 * `chosen` replaces the border and background of `button`, so it must come after it in the style
 * arrays.
 */
const styles = (C: Tema) =>
  ({
    filter: { flexDirection: 'row', gap: 8, paddingHorizontal: 16, paddingVertical: 16 },
    button: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 6,
      minHeight: 44,
      paddingHorizontal: 12,
      borderRadius: 12,
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.card,
    },
    chosen: { borderColor: C.accent, backgroundColor: C.accent },
    pressed: { opacity: 0.7 },
    buttonText: { flexShrink: 1, fontSize: 15, fontWeight: '600' },
  }) as const;
