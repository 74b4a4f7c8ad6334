import { act, screen } from '@testing-library/react-native';
import { router, Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { Text } from 'react-native';
import { useFocused } from './useEcraAtivo';

function Probe({ name }: { name: string }) {
  return <Text>{useFocused() ? `${name} has focus` : ''}</Text>;
}

const withFocus = () =>
  screen.getAllByText(/has focus/, { includeHiddenElements: true }).map(({ props }) => props.children);

test('focus follows the real router, which has nothing to warn about', async () => {
  const warn = jest.spyOn(console, 'warn');
  await renderRouter({
    _layout: () => (
      <>
        <Stack />
        <Probe name="overlay" />
      </>
    ),
    index: () => <Probe name="first" />,
    conta: () => <Probe name="second" />,
  });

  await act(() => router.push('/conta'));
  expect(withFocus()).toEqual(['second has focus', 'overlay has focus']);

  await act(() => router.back());
  expect(withFocus()).toEqual(['first has focus', 'overlay has focus']);
  expect(warn).not.toHaveBeenCalled();
});
