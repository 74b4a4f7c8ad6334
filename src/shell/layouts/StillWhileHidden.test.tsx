import { Providers } from '@test/renderWithProviders';
import { act } from '@testing-library/react-native';
import { type Href, router } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { memo } from 'react';
import { View } from 'react-native';
import { useUniwind } from 'uniwind';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { AreaComSessao } from './AreaComSessao';
import { RootStack } from './RootStack';

jest.mock('react-native-reanimated/mock', () => jest.requireActual('react-native-reanimated'));

const seen: string[] = [];

const Styled = memo(({ name }: { name: string }) => {
  useUniwind();
  seen.push(`${name} class names`);
  return <View className="bg-canvas" />;
});

test('a change of theme reaches a hidden screen only when it shows again', async () => {
  let toggle = () => {};
  const screenOf = (name: string) => () => {
    const theme = useTheme();
    toggle = theme.toggle;
    seen.push(`${name} ${theme.name}`);
    return <Styled name={name} />;
  };
  await renderRouter(
    {
      falar: () => null,
      _layout: () => (
        <Providers>
          <RootStack />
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
  expect(since().filter((what) => what.startsWith('lista'))).toEqual([]);
  await go('/cliente/lista');
  expect(since()).toContain('lista dark');

  await go('/falar');
  since();
  await act(() => toggle());
  expect(since()).toEqual([]);
});
