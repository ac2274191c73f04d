import { createContext, use, type PropsWithChildren } from 'react';

import { LanguageContext } from '@/core/preferences/texts';
import { usePreferencias } from '@/core/preferences/use-preferences';

import { stylesOf, type NamedStyles } from './themed-styles';
import { TEMAS, temaValido, type Tema } from './themes';

const ThemeContext = createContext<Tema>(TEMAS.industrial);

/** Provides the member's theme and language to the app. */
export function AppThemeProvider({ children }: PropsWithChildren) {
  const { preferencias } = usePreferencias();
  return (
    <LanguageContext value={preferencias.idioma}>
      <ThemeContext value={TEMAS[temaValido(preferencias.tema)]}>{children}</ThemeContext>
    </LanguageContext>
  );
}

/**
 * Renders `children` in the theme `tema`, regardless of the member's choice. Without `tema`,
 * changes nothing.
 */
export function FixedTheme({ tema, children }: PropsWithChildren<{ tema?: Tema }>) {
  const chosen = useAppTheme();
  return <ThemeContext value={tema ?? chosen}>{children}</ThemeContext>;
}

export const useAppTheme = (): Tema => use(ThemeContext);

/**
 * Returns the current theme as `C` and a screen's styles as `st`. Define the style factory outside
 * the component. The names of the styles matter: `themedStyles` derives corners and fonts from
 * them.
 */
export function useThemeStyles<T extends NamedStyles<T>>(
  factory: (C: Tema) => T,
): { C: Tema; st: T } {
  return stylesOf(factory, useAppTheme());
}
