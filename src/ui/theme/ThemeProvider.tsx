import { createContext, type ReactNode, use, useEffect, useState } from 'react';
import { ScopedTheme, Uniwind, useUniwind } from 'uniwind';
import { storage } from '@/platform/storage';
import { type ThemeName, type ThemeTokens, TOKENS } from './tokens';

const STORAGE_KEY = 'quorela.theme';
const PREFERENCES = ['light', 'dark', 'system'] as const;

type ThemePreference = (typeof PREFERENCES)[number];

interface Theme {
  /** The palette in force. */
  name: ThemeName;
  tokens: ThemeTokens;
  pref: ThemePreference;
  setPref: (pref: ThemePreference) => void;
  toggle: () => void;
}

const ThemeContext = createContext<Theme | null>(null);

export function ThemeProvider({ children }: { children: ReactNode }) {
  const name: ThemeName = useUniwind().theme === 'dark' ? 'dark' : 'light';
  const [pref, rememberPref] = useState<ThemePreference>('system');

  useEffect(() => {
    void storage.getItem(STORAGE_KEY).then((stored) => {
      const known = PREFERENCES.find((candidate) => candidate === stored);
      if (!known) return;
      rememberPref(known);
      Uniwind.setTheme(known);
    });
  }, []);

  function setPref(next: ThemePreference) {
    rememberPref(next);
    Uniwind.setTheme(next);
    void storage.setItem(STORAGE_KEY, next);
  }

  const toggle = () => setPref(name === 'dark' ? 'light' : 'dark');

  return (
    <ThemeContext value={{ name, tokens: TOKENS[name], pref, setPref, toggle }}>{children}</ThemeContext>
  );
}

export function useThemeOpcional(): Theme | null {
  return use(ThemeContext);
}

export function useTheme(): Theme {
  const theme = use(ThemeContext);
  if (!theme) throw new Error('useTheme fora do ThemeProvider');
  return theme;
}

/** Holds a subtree to one palette, classes and tokens alike: for content on a background that never changes. */
export function FixedTheme({ name, children }: { name: ThemeName; children: ReactNode }) {
  return (
    <ThemeContext value={{ ...useTheme(), name, tokens: TOKENS[name] }}>
      <ScopedTheme theme={name}>{children}</ScopedTheme>
    </ThemeContext>
  );
}
