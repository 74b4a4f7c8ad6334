import { arrumarRespostas } from './respostas';

const resposta = (id: string, votos_n: number | null, hora: number) => ({
  id,
  votos_n,
  created_at: `2026-09-01T0${hora}:00:00Z`,
});
const RESPOSTAS = [
  resposta('sem', null, 1),
  resposta('nova', 3, 4),
  resposta('velha', 3, 2),
  resposta('top', 5, 5),
];

test.each([
  ['sem', 'sem', ['top', 'velha', 'nova']],
  ['apagada', undefined, ['top', 'velha', 'nova', 'sem']],
])('with %s accepted', (aceiteId, aceite, outras) => {
  const arrumadas = arrumarRespostas(RESPOSTAS, aceiteId);
  expect([arrumadas.aceite?.id, arrumadas.outras.map(({ id }) => id)]).toEqual([aceite, outras]);
});
