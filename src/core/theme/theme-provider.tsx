import { createContext, use, type PropsWithChildren } from 'react';

import { LanguageContext } from '@/core/preferences/texts';
import { usePreferencias } from '@/core/preferences/use-preferences';

import { stylesOf, type NamedStyles } from './themed-styles';
import { TEMAS, temaValido, type Tema } from './themes';

const ThemeContext = createContext<Tema>(TEMAS.industrial);

/** Makes the member's theme and language current. */
export function AppThemeProvider({ children }: PropsWithChildren) {
  const { preferencias } = usePreferencias();
  return (
    <LanguageContext value={preferencias.idioma}>
      <ThemeContext value={TEMAS[temaValido(preferencias.tema)]}>{children}</ThemeContext>
    </LanguageContext>
  );
}

/** Holds a part of the app to one theme, for as long as one is given, whatever the member has chosen. */
export function FixedTheme({ tema, children }: PropsWithChildren<{ tema?: Tema }>) {
  const chosen = useAppTheme();
  return <ThemeContext value={tema ?? chosen}>{children}</ThemeContext>;
}

export const useAppTheme = (): Tema => use(ThemeContext);

/**
 * The current theme as `C` and a screen's styles as `st`. Define the factory once, outside the
 * screen, and name its styles by what they are: the names decide corners and fonts.
 */
export function useThemeStyles<T extends NamedStyles<T>>(
  factory: (C: Tema) => T,
): { C: Tema; st: T } {
  return stylesOf(factory, useAppTheme());
}
