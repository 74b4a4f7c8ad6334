import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { DeviceEventEmitter, Dimensions, Platform } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useEspacoDoTeclado } from './useEspacoDoTeclado';

const HOME_BAR = 34;
const COVERED = Platform.OS === 'ios' ? 300 - HOME_BAR : 300;

const wrapper = ({ children }: { children: ReactNode }) => (
  <SafeAreaInsetsContext value={{ top: 0, left: 0, right: 0, bottom: HOME_BAR }}>
    {children}
  </SafeAreaInsetsContext>
);

test.each([
  ['covers the window', false, 0, COVERED],
  ['shrinks the window', false, 300, 0],
  ['covers the window after a turn', true, 0, COVERED],
  ['shrinks the window after a turn', true, 300, 0],
])('a keyboard that %s', async (_, turned, shrink, room) => {
  const window = Dimensions.get('window');
  const { result } = await renderHook(useEspacoDoTeclado, { wrapper });

  const before = turned ? { ...window, width: window.height, height: window.width } : window;
  Dimensions.set({ window: before });
  Dimensions.set({ window: { ...before, height: before.height - shrink } });
  await act(() => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { height: 300 } }));
  expect(result.current).toBe(room);

  Dimensions.set({ window });
  await act(() => DeviceEventEmitter.emit('keyboardDidHide', {}));
  expect(result.current).toBe(0);
});
