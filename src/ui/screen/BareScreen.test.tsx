import { renderWithProviders } from '@test/renderWithProviders';
import { act, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Platform } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { BareScreen } from './BareScreen';
import { Screen } from './Screen';

const INSETS = { top: 24, bottom: 48, left: 0, right: 0 };
const room = () => screen.queryByTestId('keyboard-room')?.props.style.height;

test.each([
  ['a list that runs under the system bar', () => <BareScreen>{null}</BareScreen>, 348],
  ['a scrolling screen', () => <Screen />, 300],
  ['a screen with its own composer', () => <Screen scroll={false} />, undefined],
])('the room for Android’s keyboard under %s', async (_, Frame, height) => {
  await renderWithProviders(
    <SafeAreaInsetsContext value={INSETS}>
      <Frame />
    </SafeAreaInsetsContext>,
  );
  await act(() => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { height: 300 } }));
  expect(room()).toBe(Platform.OS === 'android' ? height : undefined);
  await act(() => DeviceEventEmitter.emit('keyboardDidHide', {}));
  expect(room()).toBeUndefined();
});
