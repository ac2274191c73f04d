import { use } from 'react';
import { Pressable, Text, View } from 'react-native';

import { useTextos } from '@/core/preferences/texts';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';


import { Etiqueta } from './field-label';
import { GuardandoContext } from './saving-context';

type Props<Valor> = {
  etiqueta: string;
  valor: Valor;
  opciones: readonly { valor: Valor; texto: string }[];
  onChange: (valor: Valor) => void;
};

/** A choice of one, as chips. It calls `onChange` for the chosen chip too. */
export function Opciones<Valor extends string | number | null>(props: Props<Valor>) {
  const { etiqueta, valor, opciones, onChange } = props;
  const { st } = useThemeStyles(styles);
  const textos = useTextos();
  const guardando = use(GuardandoContext);

  return (
    <View style={st.group}>
      <Etiqueta texto={etiqueta} />
      <View
        style={[st.chips, guardando && st.saving]}
        role="radiogroup"
        aria-label={textos(etiqueta)}
      >
        {opciones.map((opcion) => {
          const elegida = opcion.valor === valor;
          return (
            <Pressable
              key={`${typeof opcion.valor} ${opcion.valor}`}
              role="radio"
              aria-checked={elegida}
              disabled={guardando}
              style={({ pressed }) => [st.chipButton, elegida && st.chosen, pressed && st.pressed]}
              onPress={() => onChange(opcion.valor)}
            >
              <Text style={[st.chipText, elegida && st.chosenText]}>{textos(opcion.texto)}</Text>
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
