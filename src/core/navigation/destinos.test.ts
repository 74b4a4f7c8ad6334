import {
  destinoDepoisDoLogin,
  destinoDepoisDoPapel,
  destinoSeguro,
  escolherPapelCom,
  loginCom,
} from './destinos';

test.each([
  ['/comunidade?aba=dicas#topo', '/comunidade?aba=dicas#topo'],
  ['/cliente/marcar/../mais', '/cliente/mais'],
  ['/m/inês sá', '/m/in%C3%AAs%20s%C3%A1'],
])('%s stays in the app as %s', (path, seguro) => {
  expect(destinoSeguro(path)).toBe(seguro);
});

test.each([
  undefined,
  '',
  'cliente',
  'https://other.host',
  '//other.host',
  '/\\other.host',
  '/\t/other.host',
  '/a\u007f',
  '/.//other.host',
  '/a/..//other.host',
  '/%2e/\\other.host',
  `/${'a'.repeat(512)}`,
])('%j is refused', (path) => {
  expect(destinoSeguro(path)).toBeNull();
});

test('a safe next wins after sign-in, but a new therapist starts in their own area', () => {
  expect(destinoDepoisDoLogin('/falar', 'massagista')).toBe('/falar');
  expect(destinoDepoisDoLogin('//other.host', 'massagista')).toBe('/massagista');
  expect(destinoDepoisDoPapel('/falar', 'cliente')).toBe('/falar');
  expect(destinoDepoisDoPapel('/falar', 'massagista')).toBe('/massagista');
});

test('the role choice carries next along only when it is safe', () => {
  expect(destinoDepoisDoLogin('/falar?sala=pt', null)).toBe('/escolher-papel?next=%2Ffalar%3Fsala%3Dpt');
  expect(escolherPapelCom('/falar', 'pre=cliente')).toBe('/escolher-papel?pre=cliente&next=%2Ffalar');
  expect(escolherPapelCom('//other.host')).toBe('/escolher-papel');
});

test.each([
  ['/massagista/mais', '/login'],
  ['/cliente/marcacoes', '/login'],
  ['/conta', '/login'],
  ['/cliente/procurar?servico=shiatsu', '/login?next=%2Fcliente%2Fprocurar%3Fservico%3Dshiatsu'],
])('after a sign-out, %s leads to %s', (path, login) => {
  expect(loginCom(path, true)).toBe(login);
});
