import { renderWithProviders } from '@test/renderWithProviders';
import { act, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { DeviceEventEmitter, Platform, StyleSheet } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import type { TestInstance } from 'test-renderer';
import { BareScreen } from './BareScreen';
import { Screen } from './Screen';
import { TopBar } from './TopBar';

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

test.each([0, 24])(
  'a header stands as high when it scrolls, under a status bar of %i points',
  async (top) => {
    const header = <TopBar title="Mais" />;
    const roomAbove = async (framed: ReactElement) => {
      await renderWithProviders(
        <SafeAreaInsetsContext value={{ ...INSETS, top }}>{framed}</SafeAreaInsetsContext>,
      );
      let room = 0;
      for (let view: TestInstance | null = screen.getByRole('heading'); view; view = view.parent)
        for (const style of [view.props.style, view.props.contentContainerStyle])
          room += StyleSheet.flatten(style)?.paddingTop ?? 0;
      await screen.unmount();
      return room;
    };
    expect(await roomAbove(<Screen>{header}</Screen>)).toBe(await roomAbove(<Screen cabecalho={header} />));
  },
);
