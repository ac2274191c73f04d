/*
 * Takes its colours and heading size from the theme and its top space from the device's safe area.
 */
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

/** A titled, empty screen. */
export function PlainScreen({ title }: { title: string }) {
  const { st } = useThemeStyles(styles);
  // The inset is known only at render, so it is added outside `styles`: an inset of 47 gives a top
  // padding of 67.
  const { top } = useSafeAreaInsets();
  return (
    <View style={[st.screen, { paddingTop: top + 20 }]}>
      <Text style={st.title} role="heading">
        {title}
      </Text>
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    screen: { flex: 1, paddingHorizontal: 20, backgroundColor: C.bg },
    title: { fontSize: C.titleSize, color: C.text },
  }) as const;
