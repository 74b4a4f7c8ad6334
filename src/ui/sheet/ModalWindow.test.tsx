import { act, render, screen } from '@testing-library/react-native';
import { NavigationContext } from 'expo-router/react-navigation';
import type { ContextType } from 'react';
import { Platform, Share } from 'react-native';
import { share } from '@/platform/share';
import { Text } from '../Text';
import { ModalWindow } from './ModalWindow';

jest.useFakeTimers();

const onIphone = Platform.OS === 'ios';
const open = () => ['first', 'second'].filter((name) => screen.queryByText(name));
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

function Windows({ shown }: { shown: string }) {
  return ['second', 'first'].map((name) => (
    <ModalWindow key={name} label={name} visible={shown === name} onClose={() => {}}>
      <Text>{name}</Text>
    </ModalWindow>
  ));
}

test('an iPhone takes a second window only once the first has faded out', async () => {
  await render(<Windows shown="first" />);
  expect(open()).toEqual(['first']);

  await screen.rerender(<Windows shown="second" />);
  expect(open()).toEqual(onIphone ? [] : ['second']);
  await wait(500);
  expect(open()).toEqual(['second']);
});

test('a window goes with its screen, but on an iPhone never from under a system sheet', async () => {
  const leave = new Set<() => void>();
  let focused = true;
  const navigation = {
    isFocused: () => focused,
    addListener: (event: string, listener: () => void) => {
      if (event === 'blur') leave.add(listener);
      return () => leave.delete(listener);
    },
  } as unknown as ContextType<typeof NavigationContext>;
  await render(
    <NavigationContext value={navigation}>
      <Windows shown="first" />
    </NavigationContext>,
  );

  const sheet = Promise.withResolvers<Awaited<ReturnType<typeof Share.share>>>();
  jest.spyOn(Share, 'share').mockReturnValueOnce(sheet.promise);
  const shared = share({ message: 'hello' });
  await act(() => {
    focused = false;
    for (const listener of leave) listener();
  });
  expect(open()).toEqual(onIphone ? ['first'] : []);

  sheet.resolve({ action: 'dismissedAction', activityType: undefined });
  await shared;
  await wait(500);
  expect(open()).toEqual([]);
});
