import { device } from '@test/device';
import { Providers } from '@test/renderWithProviders';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { escolherCert, escolherZona, servicoPorVer, zonaPorVer } from '@/client/search/escolhas';
import { filtrosIniciais, type ParametrosDaLista } from './filtros';
import { useFiltrosDaLista } from './useFiltrosDaLista';

const LISBOA = { lat: 38.7223, lng: -9.1393 };

async function abrir(parametros: ParametrosDaLista = {}) {
  return (
    await renderHook(() => useFiltrosDaLista(filtrosIniciais(parametros), !!parametros.vez), {
      wrapper: Providers,
    })
  ).result;
}

test('takes up what was chosen elsewhere, but no zone in place of the ids of the globe', async () => {
  escolherZona('Faro', 'inicio');
  escolherCert('dgert', 'inicio');
  expect((await abrir()).current).toMatchObject({
    painelAberto: true,
    filtros: { zona: 'Faro', cert: 'dgert' },
  });

  escolherZona('Braga', 'inicio');
  expect((await abrir({ ids: 'a' })).current.filtros).toMatchObject({ zona: '', ids: ['a'] });
});

test('the globe hears of the zone in the address, unless it came from the globe', async () => {
  await abrir({ zona: 'Faro' });
  expect(zonaPorVer('globo')?.nome).toBe('Faro');

  escolherZona('Braga', 'globo');
  expect((await abrir({ zona: 'Portugal', vez: '1' })).current.filtros.zona).toBe('Portugal');
  expect(zonaPorVer('globo')).toBeNull();
});

test('clearing keeps the zone and tells the other surfaces', async () => {
  const lista = await abrir({ zona: 'Faro', servico: 'shiatsu' });
  await act(async () => lista.current.limparFiltros());

  expect(lista.current.filtros).toMatchObject({ zona: 'Faro', servico: null });
  expect(servicoPorVer('globo')).toMatchObject({ servico: null });
});

test('the locality fills an empty zone when location is already allowed', async () => {
  device.location.permission.status = 'granted';
  const lista = await abrir();
  await waitFor(() => expect(lista.current).toMatchObject({ textoDaZona: 'Lisboa', ponto: LISBOA }));
});

test.each([
  ['granted', undefined, LISBOA, 0],
  ['granted', 'Portugal', LISBOA, 0],
  ['denied', undefined, null, 1],
] as const)(
  'only the distance chip asks for the location: %s, in %s',
  async (answer, zona, ponto, avisos) => {
    device.location.permission.answer = answer;
    const lista = await abrir({ zona });
    expect(device.location.permission.prompts).toBe(0);

    await act(() => lista.current.escolherOrdem('distancia'));

    expect(lista.current.ponto).toEqual(ponto);
    expect(device.alerts).toHaveLength(avisos);
  },
);
