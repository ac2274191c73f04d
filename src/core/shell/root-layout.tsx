import { Montserrat_400Regular } from '@expo-google-fonts/montserrat/400Regular';
import { Montserrat_600SemiBold } from '@expo-google-fonts/montserrat/600SemiBold';
import { Montserrat_700Bold } from '@expo-google-fonts/montserrat/700Bold';
import { Montserrat_800ExtraBold } from '@expo-google-fonts/montserrat/800ExtraBold';
import { Poppins_400Regular } from '@expo-google-fonts/poppins/400Regular';
import { Poppins_500Medium } from '@expo-google-fonts/poppins/500Medium';
import { Poppins_600SemiBold } from '@expo-google-fonts/poppins/600SemiBold';
import { QueryClientProvider } from '@tanstack/react-query';
import { useFonts } from 'expo-font';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { KeyboardProvider } from 'react-native-keyboard-controller';

import { startQueryFocusTracking } from '@/core/query/focus-tracking';
import { queryClient } from '@/core/query/query-client';
import { AuthProvider } from '@/core/session/auth-provider';
import { AppThemeProvider } from '@/core/theme/theme-provider';
import { Dispensable, ErrorBoundary } from '@/core/ui/error-boundary';
import { RetryText } from '@/core/ui/retry-text';

import { ThemedNavigator } from './themed-navigator';

const FONTS = {
  Montserrat_400Regular,
  Montserrat_600SemiBold,
  Montserrat_700Bold,
  Montserrat_800ExtraBold,
  Poppins_400Regular,
  Poppins_500Medium,
  Poppins_600SemiBold,
};

/** For the whole run: a browser may build the layout anew when it goes back past a reload. */
let splashShown = false;

export function RootLayout() {
  useEffect(startQueryFocusTracking, []);
  const [loaded, failure] = useFonts(FONTS);
  const [splashDone, setSplashDone] = useState(splashShown);

  const endSplash = () => {
    splashShown = true;
    setSplashDone(true);
  };

  // A font that can't be had is no reason to keep the app shut: the system's font stands in.
  if (!loaded && !failure) return <View style={st.waiting} />;

  return (
    <GestureHandlerRootView style={st.root}>
      <KeyboardProvider>
        <ErrorBoundary instead={(retry) => <Broken onRetry={retry} />}>
          <QueryClientProvider client={queryClient}>
            <AuthProvider>
              <Dispensable provider={AppThemeProvider}>
                <ThemedNavigator splashDone={splashDone} onSplashDone={endSplash} />
              </Dispensable>
            </AuthProvider>
          </QueryClientProvider>
        </ErrorBoundary>
      </KeyboardProvider>
    </GestureHandlerRootView>
  );
}

/** Nobody's language or theme is known here. */
function Broken({ onRetry }: { onRetry: () => Promise<unknown> }) {
  return (
    <View style={st.broken}>
      <RetryText
        text={'Algo salió mal. Toca para reintentar.\nSomething went wrong. Tap to try again.'}
        onRetry={onRetry}
      />
    </View>
  );
}

const st = StyleSheet.create({
  root: { flex: 1 },
  broken: { flex: 1, justifyContent: 'center', backgroundColor: '#17191B' },
  waiting: { flex: 1, backgroundColor: '#000' },
});
