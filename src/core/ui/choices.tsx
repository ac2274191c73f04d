/*
 * Renders a labelled radio group whose options are chips. It keeps no selection of its own: a tap
 * only reports the option's value, and the marked chip changes once the parent passes a new
 * `valor`. While the surrounding form is being saved, the whole group is dimmed and its chips
 * ignore taps.
 */
import { use } from 'react';
import { Pressable, Text, View } from 'react-native';

import { useTextos } from '@/core/preferences/texts';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import { FieldLabel } from './field-label';
import { SavingContext } from './saving-context';

type Props<Value> = {
  etiqueta: string;
  valor: Value;
  /**
   * The values must be distinct. Two equal ones would both be marked as chosen and would share a
   * React key.
   */
  opciones: readonly { valor: Value; texto: string }[];
  onChange: (valor: Value) => void;
};

/** Chips for choosing one of several options. A tap on the chosen chip calls `onChange`, too. */
export function Opciones<Value extends string | number | null>(props: Props<Value>) {
  const { etiqueta, valor, opciones, onChange } = props;
  const { st } = useThemeStyles(styles);
  const textos = useTextos();
  const saving = use(SavingContext);

  return (
    <View style={st.group}>
      <FieldLabel text={etiqueta} />
      <View style={[st.chips, saving && st.saving]} role="radiogroup" aria-label={textos(etiqueta)}>
        {opciones.map((option) => {
          // The comparison is strict, so 1 doesn't match '1', and null can be an option like the
          // others. The key includes the type for the same reason: these two give "number 1" and
          // "string 1".
          const chosen = option.valor === valor;
          return (
            <Pressable
              key={`${typeof option.valor} ${option.valor}`}
              role="radio"
              aria-checked={chosen}
              disabled={saving}
              style={({ pressed }) => [st.chipButton, chosen && st.chosen, pressed && st.pressed]}
              onPress={() => onChange(option.valor)}
            >
              <Text style={[st.chipText, chosen && st.chosenText]}>{textos(option.texto)}</Text>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    group: { gap: 8 },
    chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
    chipButton: {
      minHeight: 44,
      justifyContent: 'center',
      paddingHorizontal: 16,
      paddingVertical: 8,
      borderRadius: 12,
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.card,
    },
    chosen: { borderColor: C.accent, backgroundColor: C.accentSoft },
    pressed: { opacity: 0.7 },
    saving: { opacity: 0.6 },
    chipText: { fontSize: 15, color: C.text },
    chosenText: { fontWeight: '600', color: C.accent },
  }) as const;
