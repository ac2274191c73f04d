import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import Animated, { SlideInDown } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { Layer } from '@/core/ui/layer';

import type { PaginaRanking } from './api';
import { countryFlag } from './places';

type Props = {
  countries: PaginaRanking['meta']['countries'];
  chosen: string | null;
  myCountry?: string | null;
  onChoose: (code: string) => void;
  onClose: () => void;
};

/** The sheet with the countries that have a ranking of their own. */
export function CountryPicker({ countries, chosen, myCountry, onChoose, onClose }: Props) {
  const { C, st } = useThemeStyles(styles);
  const { bottom } = useSafeAreaInsets();
  return (
    <Layer onClose={onClose}>
      <View style={st.backdrop}>
        <Pressable
          style={StyleSheet.absoluteFill}
          role="button"
          aria-label="Cerrar países"
          onPress={onClose}
        />
        <Animated.View entering={SlideInDown.duration(250)} style={st.sheet}>
          <View style={st.bar}>
            <Text style={st.title} role="heading">
              Elige un país
            </Text>
            <Pressable
              role="button"
              aria-label="Cerrar países"
              onPress={onClose}
              style={({ pressed }) => [st.close, pressed && st.pressed]}
            >
              <Ionicons name="close" size={24} color={C.text} />
            </Pressable>
          </View>
          <ScrollView contentContainerStyle={{ paddingBottom: bottom + 16 }}>
            {countries.map(({ code, name }) => (
              <Pressable
                key={code}
                role="radio"
                aria-checked={code === chosen}
                onPress={() => onChoose(code)}
                style={({ pressed }) => [st.row, pressed && st.pressedRow]}
              >
                <Text style={st.name}>
                  {`${countryFlag(code)}  ${name}${code === myCountry ? ' · Tu país' : ''}`}
                </Text>
                {code === chosen && <Ionicons name="checkmark" size={22} color={C.accent} />}
              </Pressable>
            ))}
            {!countries.length && (
              <Text style={st.none}>Los países aparecerán cuando cargue el ranking.</Text>
            )}
          </ScrollView>
        </Animated.View>
      </View>
    </Layer>
  );
}

const styles = (C: Tema) =>
  ({
    backdrop: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(0, 0, 0, 0.6)' },
    sheet: {
      maxHeight: '70%',
      overflow: 'hidden',
      borderTopLeftRadius: 20,
      borderTopRightRadius: 20,
      backgroundColor: C.bg,
    },
    bar: { flexDirection: 'row', alignItems: 'center', minHeight: 60, paddingLeft: 20 },
    title: { flex: 1, fontSize: 18, color: C.text },
    close: { width: 56, height: 56, alignItems: 'center', justifyContent: 'center' },
    pressed: { opacity: 0.5 },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 52,
      paddingHorizontal: 20,
    },
    pressedRow: { backgroundColor: C.accentSoft },
    name: { flex: 1, fontSize: 16, color: C.text },
    none: { paddingHorizontal: 20, paddingVertical: 24, fontSize: 15, color: C.muted },
  }) as const;
