import { createContext, type ReactNode, use, useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { ScopedTheme, Uniwind, useUniwind } from 'uniwind';
import { storage } from '@/platform/storage';
import { FontScale } from './textScale';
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

const AppTheme = createContext<Theme | null>(null);
/** A context of its own: React wakes every reader of one that changes, though a nearer provider kept its value. */
const SubtreeTheme = createContext<Theme | null>(null);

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
    <FontScale value={useWindowDimensions().fontScale}>
      <AppTheme value={{ name, tokens: TOKENS[name], pref, setPref, toggle }}>{children}</AppTheme>
    </FontScale>
  );
}

export function useThemeOpcional(): Theme | null {
  return use(SubtreeTheme) ?? use(AppTheme);
}

export function useTheme(): Theme {
  const theme = useThemeOpcional();
  if (!theme) throw new Error('useTheme fora do ThemeProvider');
  return theme;
}

/** Holds a subtree to one palette: for content on a background that never changes. */
export function FixedTheme({ name, children }: { name: ThemeName; children: ReactNode }) {
  return <ThemeOf theme={{ ...useTheme(), name, tokens: TOKENS[name] }}>{children}</ThemeOf>;
}

export const useAppTheme = () => use(AppTheme) as Theme;

/** Gives a subtree a theme of its own, to class names and tokens alike. */
export function ThemeOf({ theme, children }: { theme: Theme; children: ReactNode }) {
  return (
    <SubtreeTheme value={theme}>
      <ScopedTheme theme={theme.name}>{children}</ScopedTheme>
    </SubtreeTheme>
  );
}
