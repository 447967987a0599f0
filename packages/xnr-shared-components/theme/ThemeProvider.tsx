/*
 * Carries the theme in force down the React tree. A provider nests its own theme in the enclosing
 * one, and the hook looks up a path in the result, with the kit's theme as the last resort.
 */
import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { getThemeFrom, nestTheme, type Theme } from './lookup';

export const ThemeContext = createContext<Theme | undefined>(undefined);

export interface ThemeProviderProps {
  /** Keep it in a constant: parts are looked up once for each theme object. */
  readonly theme?: Theme;
  readonly children?: ReactNode;
}

export function ThemeProvider({ theme, children }: ThemeProviderProps) {
  const enclosing = useContext(ThemeContext);
  // `nestTheme` makes a new object and lookups are cached by theme object, so without the memo
  // each render would start an empty cache and update every consumer.
  const inForce = useMemo(
    () => (theme && enclosing ? nestTheme(theme, enclosing) : (theme ?? enclosing)),
    [theme, enclosing],
  );
  return <ThemeContext value={inForce}>{children}</ThemeContext>;
}

export const useTheme = (kit: Theme, ...path: string[]) =>
  getThemeFrom(useContext(ThemeContext), kit, ...path);
