import { DarkTheme, DefaultTheme, LocaleProvider, Stack, ThemeProvider } from 'expo-router';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { PILHA } from '@/core/navigation/transicoes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { areaBoundary, screenBoundary } from '../crash/screenBoundary';
import { EcraDaConta } from './EcraDaConta';
import { umaDeCada } from './umaDeCada';

const AREAS = ['cliente', 'massagista'];

export function RootStack() {
  const { name, tokens } = useTheme();
  const { isRtl } = useLocaleControl();

  // Navigators paint their own background, which shows while one screen fades into the next.
  const base = name === 'dark' ? DarkTheme : DefaultTheme;
  const theme = { ...base, colors: { ...base.colors, background: tokens.canvas, primary: tokens.primary } };

  return (
    <ThemeProvider value={theme}>
      <LocaleProvider direction={isRtl ? 'rtl' : 'ltr'}>
        <Stack
          UNSTABLE_router={umaDeCada}
          // An iPhone gives the swipe that an area's own screens cannot use to this stack, which would leave the area.
          screenOptions={({ route }) => ({ ...PILHA, gestureEnabled: !AREAS.includes(route.name) })}
          screenLayout={({ route, children }) => (
            <EcraDaConta nome={route.name}>
              {AREAS.includes(route.name) ? areaBoundary({ children }) : screenBoundary({ children })}
            </EcraDaConta>
          )}
        />
      </LocaleProvider>
    </ThemeProvider>
  );
}
