import { demoMarcacoesCliente, demoMarcar } from './marcacoes';
import { INES, TIAGO } from './massagistas';
import { demoPerfil, demoServicos } from './perfil';

afterEach(() => jest.useRealTimers());

test('a therapist is found by id or by slug, and a stranger gets an empty profile', () => {
  expect(demoPerfil('ines-carvalho-demo')).toMatchObject({ m: { id: INES.id }, totalFeitas: 108 });
  expect(demoPerfil('ines')).toMatchObject({
    m: null,
    services: [],
    gallery: [],
    reviews: [],
    totalFeitas: 0,
  });
});

test('the menu spans the price range over the services there are', () => {
  const menu = (id: string) =>
    demoServicos(id).map((opcao) => `${opcao.service} ${opcao.duration_min} ${opcao.price_eur}`);
  expect(menu(INES.id)).toEqual([
    'terapeutica 60 55',
    'terapeutica 90 73',
    'tecidos-profundos 60 73',
    'relaxamento 90 90',
  ]);
  expect(menu(TIAGO.id)).toHaveLength(3);
});

test('every booking is from the menu of its therapist', () => {
  for (const { massagista_id, service, duration_min, price_eur } of demoMarcacoesCliente()) {
    expect(demoServicos(massagista_id)).toContainEqual({ service, duration_min, price_eur });
  }
});

test('times follow the moment of the call', () => {
  jest.useFakeTimers({ now: new Date('2031-12-30T12:00:00Z') });
  expect(demoMarcacoesCliente().map((row) => row.starts_at.slice(0, 16))).toEqual([
    '2032-01-02T10:00',
    '2032-01-04T15:30',
    '2032-01-01T15:00',
    '2031-12-22T17:00',
    '2031-12-10T09:30',
  ]);
  expect(demoMarcar(INES.id).busyList[0]?.starts_at).toBe('2031-12-31T10:00:00.000Z');
  expect(demoPerfil(INES.id).reviews.map((review) => review.created_at.slice(0, 10))).toEqual([
    '2031-12-21',
    '2031-12-12',
    '2031-12-03',
  ]);
});
