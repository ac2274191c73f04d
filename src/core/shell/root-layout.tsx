import { QueryClientProvider } from '@tanstack/react-query';
import { useEffect, useState, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { isFreshStart } from '@/core/device/fresh-start';
import { KeyboardProvider } from '@/core/device/keyboard';
import { endSignInPage } from '@/core/device/sign-in-page';
import { forgetLateStepsBack } from '@/core/device/steps-back';
import { useTextFonts } from '@/core/device/text-fonts';
import { startQueryFocusTracking } from '@/core/query/focus-tracking';
import { queryClient } from '@/core/query/query-client';
import { AuthProvider } from '@/core/session/auth-provider';
import { AppThemeProvider } from '@/core/theme/theme-provider';
import { Dispensable, ErrorBoundary } from '@/core/ui/error-boundary';
import { RetryText } from '@/core/ui/retry-text';

import { ThemedNavigator } from './themed-navigator';

// In a browser, the sign-in page of another site opens in a popup. This call closes the popup once
// it has returned to the app.
endSignInPage();
forgetLateStepsBack();

/**
 * Whether the splash animation was shown. Kept outside the component, because a browser may remount
 * the layout when the user goes back past a reload.
 */
let splashShown = isFreshStart;

/**
 * The app's root, with all its providers. `children` are components that render nothing, such as
 * observers.
 */
export function RootLayout({ children }: PropsWithChildren) {
  useEffect(startQueryFocusTracking, []);
  const canWrite = useTextFonts();
  const [splashDone, setSplashDone] = useState(splashShown);

  const endSplash = () => {
    splashShown = true;
    setSplashDone(true);
  };

  if (!canWrite) return <View style={st.waiting} />;

  return (
    <GestureHandlerRootView style={st.root}>
      <KeyboardProvider>
        <ErrorBoundary instead={(retry) => <Broken onRetry={retry} />}>
          <QueryClientProvider client={queryClient}>
            <AuthProvider>
              <Dispensable provider={AppThemeProvider}>
                <ThemedNavigator splashDone={splashDone} onSplashDone={endSplash}>
                  {children}
                </ThemedNavigator>
              </Dispensable>
            </AuthProvider>
          </QueryClientProvider>
        </ErrorBoundary>
      </KeyboardProvider>
    </GestureHandlerRootView>
  );
}

/** The fallback if the whole app crashes. The user's language and theme are unknown here. */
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
