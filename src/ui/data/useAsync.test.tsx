import { device } from '@test/device';
import { act } from '@testing-library/react-native';
import { router, Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { reabrirEcra } from '@/core/navigation/reabertura';
import { useAsync } from './useAsync';

const read = jest.fn(async (_screen: string) => null);

function Reader({ screen }: { screen: string }) {
  useAsync(() => read(screen));
  return null;
}

test('each new look at a screen reads it again, and no other', async () => {
  await renderRouter({
    _layout: () => <Stack />,
    index: () => <Reader screen="first" />,
    conta: () => <Reader screen="second" />,
  });

  let now = Date.now();
  jest.spyOn(Date, 'now').mockImplementation(() => now);
  async function later(look: () => unknown) {
    read.mockClear();
    now += 60_000;
    await act(async () => look());
    return read.mock.calls.flat();
  }
  const switchApps = () => {
    device.setAppState('background');
    device.setAppState('active');
  };

  expect(await later(switchApps)).toEqual(['first']);
  expect(await later(reabrirEcra)).toEqual(['first']);
  expect(await later(() => router.push('/conta'))).toEqual(['second']);
  expect(await later(switchApps)).toEqual(['second']);
  expect(await later(() => router.back())).toEqual(['first']);
});
