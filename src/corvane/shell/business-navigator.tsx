import { StatusBar } from 'expo-status-bar';
import { View } from 'react-native';

import { Stack } from '@/corvane/navigation/router';
import { colors } from '@/corvane/theme/tokens';

export function BusinessNavigator() {
  return (
    <View style={{ flex: 1, backgroundColor: colors.bg }}>
      <StatusBar style="light" />
      <Stack screenOptions={{ headerShown: false, contentStyle: { backgroundColor: colors.bg } }} />
    </View>
  );
}
