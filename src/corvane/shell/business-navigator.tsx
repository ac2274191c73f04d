/*
 * Builds the stack of business screens and decides what surrounds it. `layout` wraps the stack as
 * a whole, so there is one `PushNotifications` for all screens, and it gets the route names that
 * this stack knows. `screenLayout` wraps each screen separately, so each has its own in-front
 * state, cover and error boundary. The theme and the background lie outside both and hold for
 * everything in the stack.
 */
import { StatusBar } from 'expo-status-bar';
import { View } from 'react-native';

import { CoverableScreen, coveredScreens } from '@/core/device/covered-screen';
import { FreshScreen } from '@/core/device/fresh-screen';
import { InFrontProvider } from '@/core/navigation/use-in-front';
import { FixedTheme } from '@/core/theme/theme-provider';
import { FIRM_THEME } from '@/core/theme/themes';
import { Guarded } from '@/core/ui/error-boundary';
import { PushNotifications } from '@/corvane/home/notifications/push-notifications';
import { Stack } from '@/corvane/kit/navigation/router';
import { colors } from '@/corvane/kit/theme/tokens';

/**
 * The stack of business screens. They always have the firm's dark theme, even the screens that the
 * community and the workshop also use.
 */
export function BusinessNavigator() {
  // `coveredScreens` is spread last, so an option it sets wins over the two before it.
  return (
    <FixedTheme tema={FIRM_THEME}>
      <View style={{ flex: 1, backgroundColor: colors.bg }}>
        <StatusBar style="light" />
        <Stack
          screenOptions={{
            headerShown: false,
            contentStyle: { backgroundColor: colors.bg },
            ...coveredScreens,
          }}
          layout={({ state, children }) => (
            <>
              <PushNotifications screens={state.routeNames} />
              {children}
            </>
          )}
          screenLayout={({ children }) => (
            <InFrontProvider>
              <CoverableScreen>
                <FreshScreen>
                  <Guarded>{children}</Guarded>
                </FreshScreen>
              </CoverableScreen>
            </InFrontProvider>
          )}
        />
      </View>
    </FixedTheme>
  );
}
