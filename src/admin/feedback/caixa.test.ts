import { caixaDeFeedback, comEstado, linhaDosTotais } from './caixa';
import { MOCK_FEEDBACK as items } from './samples';

const totais = { porResolver: 80, resolvidos: 1, arquivados: 0 };

test.each([
  [totais, 'relato-1', 'visto', '79 por resolver · 1 resolvido · 1 arquivado'],
  [totais, 'relato-3', 'resolvido', '80 por resolver · 1 resolvido'],
  [undefined, 'relato-3', 'novo', '3 por resolver · 0 resolvidos'],
] as const)('totals %j, and then %s is %s', (totais, id, status, linha) => {
  expect(linhaDosTotais(caixaDeFeedback(comEstado({ items, totais }, id, status)).totais)).toBe(linha);
});
