import { globSync } from 'node:fs';
import { dirname } from 'node:path';
import { backFallback } from './backFallback';

const homes = globSync('*/index.tsx', { cwd: 'src/routes' }).map((file) => `/${dirname(file)}`);

test.each([
  ...homes.map((home) => [`${home}/pagina/42`, home]),
  ['/admin', '/'],
  ['/mensagens/42', '/'],
  ['/clientela/x', '/'],
])('without history, back from %s leads to %s', (pathname, expected) => {
  expect(backFallback(pathname)).toBe(expected);
});
