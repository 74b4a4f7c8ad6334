import { Providers } from '@test/renderWithProviders';
import { act } from '@testing-library/react-native';
import { type Href, router, Slot } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { View } from 'react-native';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { AreaComSessao } from './AreaComSessao';

jest.mock('react-native-reanimated/mock', () => jest.requireActual('react-native-reanimated'));

test('a change of theme reaches a hidden screen only when it shows again', async () => {
  const seen: string[] = [];
  let toggle = () => {};
  const screenOf = (name: string) => () => {
    const theme = useTheme();
    toggle = theme.toggle;
    seen.push(`${name} ${theme.name}`);
    return <View className="bg-canvas" />;
  };
  await renderRouter(
    {
      _layout: () => (
        <Providers>
          <Slot />
        </Providers>
      ),
      'cliente/_layout': () => <AreaComSessao area="cliente" ecras={['lista', 'mais']} />,
      'cliente/lista': screenOf('lista'),
      'cliente/mais': screenOf('mais'),
    },
    { initialUrl: '/cliente/lista' },
  );
  const go = (path: string) => act(() => router.push(path as Href));
  const since = () => [...new Set(seen.splice(0))];

  await go('/cliente/mais');
  since();
  await act(() => toggle());
  expect(since()).not.toContain('lista dark');
  await go('/cliente/lista');
  expect(since()).toContain('lista dark');
});
