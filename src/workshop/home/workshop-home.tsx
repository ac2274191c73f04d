import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { SelectorWorkstation } from '@/core/spaces/space-switcher';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

/** The start page of the own workshop. */
export function InicioNegocio({ workstationId }: { workstationId: number }) {
  const { st } = useThemeStyles(styles);
  const { top } = useSafeAreaInsets();
  return (
    <View style={[st.screen, { paddingTop: top }]}>
      <View style={st.bar}>
        <SelectorWorkstation negocioId={workstationId} compacto />
      </View>
      <Text style={st.title} role="heading">
        Negocio
      </Text>
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    screen: { flex: 1, paddingHorizontal: 16, backgroundColor: C.bg },
    bar: { flexDirection: 'row', alignItems: 'center', minHeight: 56 },
    title: { marginTop: 16, fontSize: C.titleSize, color: C.text },
  }) as const;
