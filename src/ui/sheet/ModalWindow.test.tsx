import { act, render, screen } from '@testing-library/react-native';
import { NavigationContext } from 'expo-router/react-navigation';
import type { ContextType, ReactNode } from 'react';
import { Platform, Share, View } from 'react-native';
import { noticeTouch } from '@/platform/display/windows';
import { share } from '@/platform/share';
import { Text } from '../Text';
import { ModalWindow } from './ModalWindow';

jest.useFakeTimers();

const onIphone = Platform.OS === 'ios';
const open = () => ['first', 'second'].filter((name) => screen.queryByText(name));
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const faded = () => wait(500);

function Windows({ shown }: { shown: string }) {
  return ['second', 'first'].map((name) => (
    <ModalWindow key={name} label={name} visible={shown === name} onClose={() => {}}>
      <Text>{name}</Text>
    </ModalWindow>
  ));
}

test('an iPhone takes a second window only once the first has faded in and out', async () => {
  await render(<Windows shown="first" />);
  expect(open()).toEqual(['first']);

  await screen.rerender(<Windows shown="second" />);
  expect(open()).toEqual(onIphone ? ['first'] : ['second']);
  await faded();
  expect(open()).toEqual(onIphone ? [] : ['second']);
  await faded();
  expect(open()).toEqual(['second']);
});

test('on an iPhone a window waits for the one beside it, shown or taken away, and lies on the one around it', async () => {
  const window = (name: string, children?: ReactNode, visible = true) => (
    <ModalWindow key={name} label={name} visible={visible} onClose={() => {}}>
      <Text>{name}</Text>
      {children}
    </ModalWindow>
  );
  await render(<View>{[window('first'), window('second')]}</View>);
  expect(open()).toEqual(onIphone ? ['first'] : ['first', 'second']);

  await screen.rerender(<View>{[window('second')]}</View>);
  expect(open()).toEqual(onIphone ? [] : ['second']);
  await faded();
  expect(open()).toEqual(['second']);

  await faded();
  await screen.rerender(<View>{[window('second', window('first'))]}</View>);
  expect(open()).toEqual(['first', 'second']);

  await faded();
  const closing = <View>{[window('second', window('first'), false)]}</View>;
  await screen.rerender(closing);
  expect(open()).toEqual(onIphone ? ['second'] : []);
  await screen.rerender(<View>{[window('second', window('first'))]}</View>);
  await wait(1000);
  expect(open()).toEqual(['first', 'second']);

  await screen.rerender(closing);
  await wait(1000);
  expect(open()).toEqual([]);
});

test('an iPhone shows a system sheet only once a window has faded out, and one for two presses', async () => {
  const sheet = jest.spyOn(Share, 'share').mockResolvedValue({ action: 'dismissedAction' } as never);
  await render(<Windows shown="first" />);
  await faded();
  await screen.rerender(<Windows shown="" />);
  void share({ message: 'hello' });
  if (onIphone) void share({ message: 'hello' });
  await wait(0);
  expect(sheet).toHaveBeenCalledTimes(onIphone ? 0 : 1);
  await faded();
  expect(sheet).toHaveBeenCalledTimes(1);
  await faded();

  await screen.rerender(<Windows shown="first" />);
  void share({ message: 'hello' });
  await wait(400);
  await screen.rerender(<View />);
  await wait(400);
  expect(sheet).toHaveBeenCalledTimes(onIphone ? 1 : 2);
  await faded();
  expect(sheet).toHaveBeenCalledTimes(2);
  await faded();
});

test('a touch tells that a system sheet has gone, whether or not its answer comes', async () => {
  const late = Promise.withResolvers<Awaited<ReturnType<typeof Share.share>>>();
  const sheet = jest.spyOn(Share, 'share').mockReturnValueOnce(late.promise);
  void share({ message: 'hello' });
  await render(<Windows shown="first" />);
  await faded();
  noticeTouch();
  await faded();
  // The sheet was still on its way.
  expect(open()).toEqual(onIphone ? [] : ['first']);

  await wait(3000);
  noticeTouch();
  await wait(1000);
  expect(open()).toEqual(['first']);

  sheet.mockReturnValueOnce(new Promise(() => {}));
  void share({ message: 'hello' });
  await faded();
  late.resolve({ action: 'dismissedAction', activityType: undefined });
  await screen.rerender(<Windows shown="" />);
  await wait(1000);
  expect(open()).toEqual(onIphone ? ['first'] : []);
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
  await faded();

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
  await faded();
  expect(open()).toEqual([]);
});
