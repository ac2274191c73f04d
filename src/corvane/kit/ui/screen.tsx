import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { colors } from '@/corvane/kit/theme/tokens';

/**
 * The dark background of a screen, whose content starts below the status bar. Screens with a
 * `GlassTopBar` don't use it, since their content scrolls beneath the status bar.
 */
export function Screen({ children }: PropsWithChildren) {
  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      {children}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.bg } });
