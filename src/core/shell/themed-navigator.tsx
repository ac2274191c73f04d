/*
 * Passes the app's theme on to the navigation library and stacks what lies over the screens. The
 * order of the siblings matters: dialogs and the leaving layer come after the navigator, and the
 * splash comes last, until the parent sets `splashDone`. Each observer has its own boundary that
 * renders nothing on a crash, so one failing observer stops neither the screens nor the other
 * observers.
 */
import { DefaultTheme, ThemeProvider, useSegments } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import type { PropsWithChildren } from 'react';

import { DialogHost } from '@/core/device/dialog-host';
import { FixedTheme, useAppTheme } from '@/core/theme/theme-provider';
import { FIRM_THEME } from '@/core/theme/themes';
import { ErrorBoundary } from '@/core/ui/error-boundary';

import { AnimatedSplash } from './animated-splash';
import { LeavingLayer } from './leaving-layer';
import { PushObserver } from './push-observer';
import { RootNavigator } from './root-navigator';
import { ConfigurarNegocioObserver } from './workshop-setup-observer';

type Props = PropsWithChildren<{ splashDone: boolean; onSplashDone: () => void }>;

export function ThemedNavigator({ splashDone, onSplashDone, children }: Props) {
  const C = useAppTheme();
  // Only the dialogs and the leaving layer depend on this: they sit beside the navigator, outside
  // any screen, and so need the theme for "business" routes set here.
  const overBusiness = useSegments()[0] === 'business';
  // Spreads the default first, so that values without a counterpart in the app's theme, such as
  // the `notification` colour, stay defined.
  const theme = {
    ...DefaultTheme,
    dark: C.dark,
    colors: {
      ...DefaultTheme.colors,
      background: C.bg,
      card: C.card,
      text: C.text,
      border: C.border,
      primary: C.accent,
    },
  };

  return (
    <ThemeProvider value={theme}>
      <StatusBar style={C.dark ? 'light' : 'dark'} />
      <RootNavigator />
      <ErrorBoundary instead={null}>
        <PushObserver />
      </ErrorBoundary>
      <ErrorBoundary instead={null}>
        <ConfigurarNegocioObserver />
      </ErrorBoundary>
      <ErrorBoundary instead={null}>{children}</ErrorBoundary>
      <FixedTheme tema={overBusiness ? FIRM_THEME : undefined}>
        <DialogHost />
        <LeavingLayer />
      </FixedTheme>
      {!splashDone && <AnimatedSplash onDone={onSplashDone} />}
    </ThemeProvider>
  );
}
