import '@test/fakeBackend';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderRouter } from 'expo-router/testing-library';
import { Share } from 'react-native';
import { share } from '@/platform/share';

// The router's test kit swaps Reanimated for a stub without shared values, which the bar and the splash need.
jest.mock('react-native-reanimated/mock', () => jest.requireActual('react-native-reanimated'));

const splash = () => screen.queryByTestId('splash', { includeHiddenElements: true });

test('a first start on a guarded link plays the splash, welcomes the visitor and asks them to sign in', async () => {
  const app = await renderRouter('./src/routes', { initialUrl: '/massagista/mais' });
  await fireEvent.press(await screen.findByRole('button', { name: 'Agora não' }));

  expect(await screen.findByRole('heading', { name: 'Entrar na Quorela' })).toBeOnTheScreen();
  expect(app.getSearchParams()).toEqual({ next: '/massagista/mais' });
  expect(splash()).not.toBeNull();

  await act(() => jest.advanceTimersByTimeAsync(3500));
  expect(splash()).toBeNull();

  // Its answer never comes, but the next touch tells that it has gone.
  const sheet = jest.spyOn(Share, 'share').mockReturnValue(new Promise(() => {}));
  void share({ message: 'first' });
  await act(() => jest.advanceTimersByTimeAsync(3000));
  await fireEvent(screen.getByRole('heading', { name: 'Entrar na Quorela' }), 'touchStart');
  void share({ message: 'second' });
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(sheet).toHaveBeenCalledTimes(2);
});
