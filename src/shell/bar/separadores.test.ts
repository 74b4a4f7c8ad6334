import { centroDoSeparador, geometriaDaBarra, larguraDoRotulo } from './geometria';
import { caminhoTemBarra, separadorActivo } from './separadores';

const ANTERIOR = 3;

test.each([
  ['cliente', '/cliente', 0],
  ['cliente', '/cliente/procurar-mapa', 1],
  ['cliente', '/comunidade/perguntas/7', 4],
  ['cliente', '/cliente/massagista/7', ANTERIOR],
  ['cliente', '/massagista/gestao', ANTERIOR],
  ['cliente', '/contactos', ANTERIOR],
  ['massagista', '/massagista/fiscalidade/recibo', 4],
  ['massagista', '/massagista/marcos', 2],
  ['massagista', '/cliente/lista', ANTERIOR],
] as const)('a %s on %s has tab %i lit', (papel, path, indice) => {
  expect(separadorActivo(papel, path, ANTERIOR)).toBe(indice);
});

test('the bar hides on whole path segments only', () => {
  expect(['/falar', '/mensagens/7', '/cliente/marcar/7'].filter(caminhoTemBarra)).toEqual([]);
  expect(['/', '/cliente/marcacoes', '/cliente/mensagens', '/falares'].every(caminhoTemBarra)).toBe(true);
});

test('the drop rests under the middle of each tab, on both sides of the talk button', () => {
  const geom = geometriaDaBarra(400, 5);
  expect([0, 1, 2, 3, 4].map((indice) => Math.round(centroDoSeparador(geom, indice)))).toEqual([
    27, 80, 133, 280, 360,
  ]);
});

test.each([
  [390, ['Página', 'Agenda', 'Reputação', 'Marcações', 'Mais'], 56],
  [360, ['Startseite', 'Suchen', 'Reputation', 'Buchungen', 'Mehr'], 52],
  [360, ['Principal', 'Pesquisar', 'Reputação', 'Marcações', 'Mais'], 44],
])('at %i a label takes the room its neighbours leave, and touches none', (width, rotulos, terceiro) => {
  const geom = geometriaDaBarra(width, rotulos.length);
  const margens = rotulos.flatMap((_, indice) =>
    [-0.5, 0.5].map(
      (lado) => centroDoSeparador(geom, indice) + lado * larguraDoRotulo(geom, rotulos, indice),
    ),
  );

  expect(larguraDoRotulo(geom, rotulos, 2)).toBeCloseTo(terceiro);
  for (const [i, x] of [...margens, width].entries()) expect(x).toBeGreaterThan((margens[i - 1] ?? 0) + 1);
});
