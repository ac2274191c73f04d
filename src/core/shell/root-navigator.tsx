import { Stack, useNavigationContainerRef, useSegments } from 'expo-router';
import { useEffect } from 'react';
import { ActivityIndicator, View } from 'react-native';

import { CoverableScreen, coveredScreens } from '@/core/device/covered-screen';
import { FreshScreen } from '@/core/device/fresh-screen';
import { InFrontProvider } from '@/core/navigation/use-in-front';
import { useAuth } from '@/core/session/auth-provider';
import { useAppTheme } from '@/core/theme/theme-provider';
import { Guarded } from '@/core/ui/error-boundary';

/** Screens that need no session, by the first segment of their route. */
const PUBLIC = ['login', 'forgot-password'];

/** The app's stack of screens. Redirects users without a session to the sign-in screen. */
export function RootNavigator() {
  const C = useAppTheme();
  const { token, isLoading } = useAuth();
  const navigation = useNavigationContainerRef();
  const first = useSegments()[0] as string | undefined;

  useEffect(() => {
    // There is no current route for a moment while the URL changes.
    if (isLoading || !first) return;
    const openAlone = (name: string) =>
      navigation.dispatch({
        type: 'RESET',
        // The app's stack is nested in the only route of Expo Router's own stack.
        target: navigation.getRootState().routes[0]?.state?.key,
        payload: { index: 0, routes: [{ name }] },
      });
    // Reset the stack, so that Back can't return to a screen of the previous session.
    if (!token && !PUBLIC.includes(first)) openAlone('login');
    else if (token && first === 'login') openAlone('(tabs)');
  }, [token, isLoading, first, navigation]);

  if (isLoading) {
    return (
      <View style={{ flex: 1, justifyContent: 'center', backgroundColor: C.bg }}>
        <ActivityIndicator size="large" color={C.accent} />
      </View>
    );
  }
  return (
    <Stack
      screenOptions={{
        headerShown: false,
        contentStyle: { backgroundColor: C.bg },
        ...coveredScreens,
      }}
      // Until the guard has redirected, a screen that needs a session stays empty and sends no
      // requests.
      screenLayout={({ route, children }) => (
        <InFrontProvider>
          <CoverableScreen>
            <FreshScreen>
              {token || PUBLIC.includes(route.name) ? <Guarded>{children}</Guarded> : <View />}
            </FreshScreen>
          </CoverableScreen>
        </InFrontProvider>
      )}
    />
  );
}
