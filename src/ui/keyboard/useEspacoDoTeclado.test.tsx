import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { DeviceEventEmitter, Dimensions, Platform } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useEspacoDoTeclado } from './useEspacoDoTeclado';

const BAR = 20;
const PORTRAIT = { width: 820, height: 1180 };
const LANDSCAPE = { width: 1180, height: 820 };

const wrapper = ({ children }: { children: ReactNode }) => (
  <SafeAreaInsetsContext value={{ top: 0, left: 0, right: 0, bottom: BAR }}>{children}</SafeAreaInsetsContext>
);

const resize = (size: object) => Dimensions.set({ window: { ...Dimensions.get('window'), ...size } });

/** `top` is where the keyboard begins. Android counts its height from the system's bar up, iOS to where its frame ends. */
const show = (window: { height: number }, top: number, frameHeight = window.height - top) => {
  const height = Platform.OS === 'ios' ? frameHeight : window.height - BAR - top;
  return act(() =>
    DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { screenX: 0, screenY: top, height } }),
  );
};

test('the room follows the keyboard through a turn, a smaller window and a hardware keyboard', async () => {
  resize(PORTRAIT);
  const { result } = await renderHook(useEspacoDoTeclado, { wrapper });
  await show(PORTRAIT, 840);
  expect(result.current).toBe(320);
  await show(PORTRAIT, 790);
  expect(result.current).toBe(370);

  await act(() => resize(LANDSCAPE));
  await show(LANDSCAPE, 420);
  expect(result.current).toBe(380);

  // The app's half of a split screen keeps its width.
  const half = { ...LANDSCAPE, height: 500 };
  await act(() => resize(half));
  await show(half, 300);
  expect(result.current).toBe(180);

  // Only a bar of shortcuts shows, but its frame is a whole keyboard's.
  await show(half, 445, 398);
  expect(result.current).toBe(35);

  await act(() => DeviceEventEmitter.emit('keyboardDidHide', {}));
  expect(result.current).toBe(0);
});
