/*
 * Lists the units from `unitsFor` as a menu, with the current one first and highlighted. It keeps
 * no state: a press hands the unit to `onChoose`, and the parent stores it and removes the list.
 */
import { Pressable, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';

import { unitsFor } from './material-form';

type Props = { current: string; onChoose: (unit: string) => void };

/** A list of units for the quantity of a material. */
export function UnitList({ current, onChoose }: Props) {
  // `unitsFor` removes duplicates and empty texts, so each unit can serve as its own key. With an
  // empty `current`, just the usual units appear and none is marked.
  const { st } = useThemeStyles(styles);
  return (
    <View style={st.list} role="menu" aria-label="Unidad">
      {unitsFor(current).map((unit) => (
        <Pressable
          key={unit}
          role="menuitem"
          aria-selected={unit === current}
          style={({ pressed }) => [st.option, (unit === current || pressed) && st.chosen]}
          onPress={() => onChoose(unit)}
        >
          <AppText kind={unit === current ? 'strong' : 'body'}>{unit}</AppText>
        </Pressable>
      ))}
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    list: {
      overflow: 'hidden',
      borderRadius: 12,
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.bg,
    },
    option: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 14 },
    chosen: { backgroundColor: C.accentSoft },
  }) as const;
