import { Stack, useNavigationContainerRef, useSegments } from 'expo-router';
import { useEffect } from 'react';
import { ActivityIndicator, View } from 'react-native';

import { useAuth } from '@/core/session/auth-provider';
import { useAppTheme } from '@/core/theme/theme-provider';

/** Screens that need no session, by the first segment of their route. */
const PUBLIC = ['login', 'forgot-password'];

/** All routes, and the guard that sends people without a session to the sign-in screen. */
export function RootNavigator() {
  const C = useAppTheme();
  const { token, isLoading } = useAuth();
  const container = useNavigationContainerRef();
  const first = useSegments()[0] as string | undefined;

  useEffect(() => {
    // Between two addresses the router has no route for a moment.
    if (isLoading || !first) return;
    // Leaves one screen only: nothing of a session may lie under the screens of the next.
    const startOverOn = (name: string) => {
      const stack = container.getRootState().routes[0]?.state;
      container.dispatch({
        type: 'RESET',
        target: stack?.key,
        payload: { ...stack, index: 0, routes: [{ name }] },
      });
    };
    if (!token && !PUBLIC.includes(first)) startOverOn('login');
    else if (token && first === 'login') startOverOn('(tabs)');
  }, [token, isLoading, first, container]);

  if (isLoading) {
    return (
      <View style={{ flex: 1, justifyContent: 'center', backgroundColor: C.bg }}>
        <ActivityIndicator size="large" color={C.accent} />
      </View>
    );
  }
  return (
    <Stack
      screenOptions={{ headerShown: false }}
      // Until the guard has moved on, a screen that needs a session stays empty and asks nothing.
      screenLayout={({ route, children }) =>
        token || PUBLIC.includes(route.name) ? children : <View />
      }
    />
  );
}
