import {
  certPorVer,
  escolherCert,
  escolherServico,
  escolherZona,
  esquecerEscolhas,
  servicoPorVer,
  zonaPorVer,
} from './escolhas';

test('the last zone reaches each other surface once, and never its own', () => {
  escolherZona('Faro', 'inicio');
  escolherZona(' Braga ', 'inicio');
  escolherZona('   ', 'inicio');

  expect(zonaPorVer('inicio')).toBeNull();
  expect(zonaPorVer('globo')).toMatchObject({ nome: 'Braga', origem: 'inicio' });
  expect(zonaPorVer('globo')).toBeNull();
  expect(zonaPorVer('lista')?.nome).toBe('Braga');
});

test('a cleared filter travels, and reading one kind leaves the others pending', () => {
  escolherCert(null, 'globo');
  escolherServico('shiatsu', 'globo');

  expect(servicoPorVer('lista')?.servico).toBe('shiatsu');
  expect(certPorVer('lista')).toMatchObject({ cert: null });
});

test('what one person looked for does not reach the next', () => {
  escolherZona('Faro', 'inicio');
  escolherCert('dgert', 'globo');
  esquecerEscolhas();
  expect([zonaPorVer('lista'), certPorVer('lista')]).toEqual([null, null]);
});
