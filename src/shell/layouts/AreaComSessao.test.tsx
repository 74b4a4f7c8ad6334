import { Providers } from '@test/renderWithProviders';
import { act } from '@testing-library/react-native';
import { type Href, router, Slot } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { AreaComSessao } from './AreaComSessao';
import { Pilha } from './Pilha';

jest.mock('react-native-reanimated/mock', () => jest.requireActual('react-native-reanimated'));

const Ecra = () => null;

const ROTAS = {
  _layout: () => (
    <Providers>
      <Slot />
    </Providers>
  ),
  'cliente/_layout': () => <AreaComSessao area="cliente" ecras={['lista', 'massagista', 'relampago']} />,
  'cliente/lista': Ecra,
  'cliente/massagista/_layout': Pilha,
  'cliente/massagista/[id]': Ecra,
  'cliente/relampago/_layout': Pilha,
  'cliente/relampago/index': Ecra,
  'cliente/relampago/[id]': Ecra,
};

test.each([
  ['a second profile does not uncover the first', 'massagista/a < massagista/b <', 'lista'],
  ['nor does a tab left two screens deep', 'relampago relampago/1 lista relampago/2 <', 'lista'],
  ['screens opened within a tab still stack', 'relampago relampago/1 <', 'relampago'],
  ['a quick second press opens nothing more', 'massagista/a massagista/a <', 'lista'],
  ['a tab gone back to is as it was left', 'relampago relampago/1 massagista/a < <', 'relampago'],
])('going back: %s', async (_, passos, destino) => {
  const app = await renderRouter(ROTAS, { initialUrl: '/cliente/lista' });

  for (const passo of passos.split(' ')) {
    await act(() => (passo === '<' ? router.back() : router.push(`/cliente/${passo}` as Href)));
  }

  expect(app.getPathname()).toBe(`/cliente/${destino}`);
});
