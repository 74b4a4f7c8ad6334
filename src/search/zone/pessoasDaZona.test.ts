import type { MassagistaNoGlobo } from '@/globe/zones/massagistaNoGlobo';
import { abreviar } from '@/rules/text/nomes';
import { pessoasDaZona } from './pessoasDaZona';

const TEXTOS = {
  agora: 'Agora',
  hoje: 'Hoje',
  amanha: 'Amanhã',
  semNome: 'Massagista',
  diasLongos: ['segunda', 'terça', 'quarta', 'quinta', 'sexta', 'sábado', 'domingo'],
};
const DOMINGO_A_NOITE = new Date(2034, 11, 31, 23, 30);

function pessoas(gente: Record<string, Partial<MassagistaNoGlobo> | null>, servico: string | null = null) {
  const base = { servicos: [], dias: 0, reviews: 1, rating: null, preco: null };
  const dados = new Map(
    Object.entries(gente).flatMap(([id, m]) =>
      m ? [[id, { ...base, ...m } as MassagistaNoGlobo] as const] : [],
    ),
  );
  return pessoasDaZona({ ids: Object.keys(gente) }, dados, servico, TEXTOS, String, DOMINGO_A_NOITE);
}

test('the soonest come first, then the best rated, then the cheapest', () => {
  const ordenadas = pessoas({
    desconhecida: null,
    soDomingos: { dias: 0b1000000 },
    quartas: { dias: 0b0000100 },
    segundas: { dias: 0b0000001 },
    semAvaliacoes: { hoje: true, rating: 5, reviews: 0 },
    semPreco: { hoje: true, rating: 4 },
    barata: { hoje: true, rating: 4, preco: 40 },
    melhor: { hoje: true, rating: 5, preco: 90 },
    livre: { livre: true, rating: 3 },
  });
  expect(ordenadas.map(({ id, disp }) => [id, disp?.texto])).toEqual([
    ['livre', 'Agora'],
    ['melhor', 'Hoje'],
    ['barata', 'Hoje'],
    ['semPreco', 'Hoje'],
    ['semAvaliacoes', 'Hoje'],
    ['segundas', 'Amanhã'],
    ['quartas', 'Quarta'],
    ['soDomingos', 'Domingo'],
    ['desconhecida', undefined],
  ]);
  expect(ordenadas.at(-1)?.nome).toBe('Massagista');
});

test('a row shows the filtered service when the person offers it', () => {
  const gente = { a: { servicos: ['relaxamento', 'shiatsu'] }, b: { servicos: ['drenagem'] } };
  expect(pessoas(gente, 'shiatsu').map(({ servico }) => servico)).toEqual(['shiatsu', 'drenagem']);
});

test.each([
  [' Ana  Maria éden ', 'Ana É.'],
  ['Ana', 'Ana'],
  ['Dra. Rita Luz', 'Dra. Rita L.'],
])('"%s" is shown as "%s"', (nome, curto) => {
  expect(abreviar(nome)).toBe(curto);
});
