import { READY_LOCALES } from '@/rules/locales';
import {
  comZonaSubmetida,
  filtrosIniciais,
  filtrosNoPainel,
  lugarPedido,
  pontoDeReferencia,
} from './filtros';

const AQUI = { lat: 38.57, lng: -7.91 };
const PEDIDO = { lat: 41, lng: -8 };

test('the address gives only known services and certificates, and no empty ids', () => {
  expect(filtrosIniciais({ ids: 'a,,b', servico: 'shiatsu', cert: 'x' })).toMatchObject({
    ids: ['a', 'b'],
    servico: 'shiatsu',
    cert: null,
  });
  expect(filtrosIniciais({ ids: ',' }).ids).toBeNull();
});

test.each([
  ['', null, AQUI],
  ['evora', null, AQUI],
  ['Faro', null, null],
  ['Faro', PEDIDO, PEDIDO],
  ['Portugal', null, AQUI],
])('in Évora, zone "%s" and asked point %j measure from %j', (zona, pontoPedido, esperado) => {
  const filtros = { ...filtrosIniciais({ zona }), pontoPedido };
  expect(pontoDeReferencia(filtros, { nome: 'Évora', coord: AQUI })).toBe(esperado);
});

test.each(READY_LOCALES)(
  'all of Portugal is no place to look around, also as it is called in %s',
  (locale) => {
    expect(lugarPedido(require(`@/catalogues/${locale}.json`).paises.PT)).toBe('');
  },
);

test('another zone drops the ids of the globe, and any place drops the asked point', () => {
  const filtros = { ...filtrosIniciais({ zona: 'Évora', ids: 'a' }), pontoPedido: PEDIDO };
  expect(comZonaSubmetida(filtros, 'evora')).toMatchObject({ ids: ['a'], pontoPedido: null });
  for (const semLugar of ['', 'Portugal']) {
    expect(comZonaSubmetida(filtros, semLugar)).toMatchObject({ ids: null, pontoPedido: PEDIDO });
  }
});

test('the panel counts both prices as one filter, and not the service', () => {
  const filtros = filtrosIniciais({ servico: 'shiatsu', cert: 'dgert' });
  expect(filtrosNoPainel({ ...filtros, precoMin: '0', precoMax: '90' })).toBe(2);
});
