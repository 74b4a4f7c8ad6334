import { backFallback } from './backFallback';

test.each([
  ['/cliente/marcacoes/42', '/cliente'],
  ['/massagista/perfil', '/massagista'],
  ['/admin/beta', '/admin'],
  ['/admin', '/'],
  ['/comunidade/topico', '/'],
  ['/clientela/x', '/'],
])('without history, back from %s leads to %s', (pathname, expected) => {
  expect(backFallback(pathname)).toBe(expected);
});
