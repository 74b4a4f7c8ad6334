import { act, renderHook } from '@testing-library/react-native';
import { DeviceEventEmitter, Dimensions } from 'react-native';
import { useEspacoDoTeclado } from './useEspacoDoTeclado';

test.each([
  ['covers the window', 0, 300],
  ['shrinks the window', 300, 0],
])('a keyboard that %s', async (_, shrink, room) => {
  const window = Dimensions.get('window');
  const { result } = await renderHook(useEspacoDoTeclado);

  Dimensions.set({ window: { ...window, height: window.height - shrink } });
  await act(() => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { height: 300 } }));
  expect(result.current).toBe(room);

  Dimensions.set({ window });
  await act(() => DeviceEventEmitter.emit('keyboardDidHide', {}));
  expect(result.current).toBe(0);
});
