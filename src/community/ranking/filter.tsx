import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import type { PaginaRanking } from './api';
import { SelectorPais } from './country-picker';
import { countryFlag } from './places';

type Props = {
  pais: string | null;
  meta: PaginaRanking['meta'] | undefined;
  onElegir: (pais: string | null) => void;
};

/** The ranking of the whole world, or of one country. */
export function Filtro({ pais, meta, onElegir }: Props) {
  const { C, st } = useThemeStyles(styles);
  const [abierto, setAbierto] = useState(false);
  const paises = meta?.countries ?? [];
  const nombre = paises.find(({ code }) => code === pais)?.name ?? pais;
  const colorDe = (elegido: boolean) => (elegido ? C.onAccent : C.text);

  return (
    <View style={st.filter}>
      <Pressable
        role="button"
        aria-selected={!pais}
        onPress={() => onElegir(null)}
        style={({ pressed }) => [st.button, !pais && st.chosen, pressed && st.pressed]}
      >
        <Ionicons name="globe-outline" size={18} color={colorDe(!pais)} aria-hidden />
        <Text style={[st.buttonText, { color: colorDe(!pais) }]}>Mundial</Text>
      </Pressable>
      <Pressable
        role="button"
        aria-label="Elegir país del ranking"
        aria-selected={!!pais}
        onPress={() => setAbierto(true)}
        style={({ pressed }) => [st.button, !!pais && st.chosen, pressed && st.pressed]}
      >
        <Text style={[st.buttonText, { color: colorDe(!!pais) }]} numberOfLines={1}>
          {pais ? `${countryFlag(pais)} ${nombre}` : 'Por país'}
        </Text>
        <Ionicons name="chevron-down" size={16} color={colorDe(!!pais)} />
      </Pressable>
      {abierto && (
        <SelectorPais
          paises={paises}
          elegido={pais}
          miPais={meta?.my_country}
          onCerrar={() => setAbierto(false)}
          onElegir={(code) => {
            onElegir(code);
            setAbierto(false);
          }}
        />
      )}
    </View>
  );
}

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
