import { act, screen } from '@testing-library/react-native';
import { router, Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { useSeguir } from '../activity/useSeguir';
import { useGoBack } from './useGoBack';

const conta = {} as { goBack: () => void; seguir: ReturnType<typeof useSeguir> };

function Conta() {
  Object.assign(conta, { goBack: useGoBack(), seguir: useSeguir() });
  return null;
}

beforeEach(async () => {
  const other = () => null;
  await renderRouter({
    _layout: () => <Stack />,
    index: other,
    novidades: other,
    conta: Conta,
    falar: other,
  });
  await act(() => router.push('/novidades'));
  await act(() => router.push('/conta'));
});

test('a second press on "back" leaves no other screen', async () => {
  await act(() => conta.goBack());
  await act(() => conta.goBack());
  expect(screen).toHavePathname('/novidades');
});

test('a late reply leads on from its own screen alone, once that is in front again', async () => {
  await act(() => router.push('/falar'));
  await act(() => {
    conta.seguir(() => router.replace('/novidades'));
    conta.seguir(() => router.replace('/'));
    conta.goBack();
  });
  expect(screen).toHavePathname('/falar');
  await act(() => router.back());
  expect(screen).toHavePathname('/');
});
