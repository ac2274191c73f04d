/*
 * Lets the user pick a currency from a row of chips or type its code. Both ways end in the same
 * `onChange`, and both show the same `value`, which the parent holds; the field keeps no state of
 * its own.
 */
import { use } from 'react';
import { Pressable, Text, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { Input } from '@/core/ui/input';
import { SavingContext } from '@/core/ui/saving-context';

const CURRENCIES = ['USD', 'MXN', 'EUR', 'COP', 'ARS', 'CLP', 'PEN', 'BRL'];

/**
 * While the user types, `onChange` also gets unfinished codes such as "US", and an empty text when
 * the field is cleared. The length is capped at 3, but the code isn't checked against a list.
 */
type Props = { value: string; onChange: (code: string) => void };

/** The currency of the business: one of the usual ones, or any other by its code. */
export function CurrencyField({ value, onChange }: Props) {
  const { st } = useThemeStyles(styles);
  const saving = use(SavingContext);
  return (
    <>
      <View style={st.chips} role="radiogroup" aria-label="Moneda">
        {CURRENCIES.map((code) => {
          // A typed code lights up its chip as well: "mxn" arrives as "MXN" and matches. With
          // "GBP" no chip is chosen.
          const chosen = code === value;
          return (
            <Pressable
              key={code}
              role="radio"
              aria-checked={chosen}
              disabled={saving}
              style={({ pressed }) => [
                st.chipButton,
                chosen && st.chosen,
                (pressed || saving) && st.dimmed,
              ]}
              onPress={() => onChange(code)}
            >
              <Text style={[st.code, chosen && st.chosenCode]}>{code}</Text>
            </Pressable>
          );
        })}
      </View>
      <Input
        value={value}
        onChangeText={(text) => onChange(text.toUpperCase())}
        aria-label="Código de moneda"
        placeholder="Otra moneda · código de 3 letras"
        maxLength={3}
        autoCapitalize="characters"
        autoCorrect={false}
      />
    </>
  );
}

/**
 * Four chips of 22% take 88% of the row and leave 12% for the three gaps of 10, which is enough
 * from a width of 250. A fifth would need 110%, so it wraps, and `flexGrow` fills the rest.
 */
const styles = (C: Tema) =>
  ({
    chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
    chipButton: {
      // Four buttons per row.
      flexBasis: '22%',
      flexGrow: 1,
      minHeight: 48,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 12,
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.card,
    },
    chosen: { borderColor: C.accent, backgroundColor: C.accent },
    dimmed: { opacity: 0.6 },
    code: { fontSize: 15, fontWeight: '600', color: C.text },
    chosenCode: { color: C.onAccent },
  }) as const;
