import { createContext, type ReactNode, use } from "react";
import { type ColorScheme, resolveColorScheme } from "./color-schemes";
import type { Appearance } from "./screen-look";

export interface DsTheme {
  appearance: Appearance;
  scheme: ColorScheme;
}

// One record per appearance, so that a redraw of the root leaves everything below alone.
const themes: Record<Appearance, DsTheme> = {
  light: { appearance: "light", scheme: resolveColorScheme("light") },
  dark: { appearance: "dark", scheme: resolveColorScheme("dark") },
};

const ThemeContext = createContext(themes.light);

interface DsThemeProviderProps {
  appearance?: Appearance;
  children: ReactNode;
}

export function DsThemeProvider({ appearance = "light", children }: DsThemeProviderProps) {
  return <ThemeContext value={themes[appearance]}>{children}</ThemeContext>;
}

export function useDsTheme(): DsTheme {
  return use(ThemeContext);
}
