/*
 * Runs each case through both the look and the spoken label of a door, with the default Portuguese
 * catalogue. The look is matched only on the fields a case names, the label in full.
 */
import { DEFAULT_CATALOGUE } from '@/core/i18n/catalogues';
import { createTranslators } from '@/core/i18n/translator';
import { aspetoDaPorta, falaDaPorta } from './porta';

const t = createTranslators('pt', DEFAULT_CATALOGUE)('agenda');

/**
 * `livre` follows from `horas`, so a case cannot contradict itself.
 */
const dia = ({ horas = 0, hoje = false, passado = false, fechado = false, precisa = 0 }) => ({
  celula: { ymd: '2026-03-09', dia: 9, horas, livre: horas > 0, hoje, passado },
  fechado,
  precisa,
});

// The cases also fix what wins: today's frame over the closed one, and past over closed, which
// then goes unspoken. Five items give only three dots.
it.each([
  [{ horas: 5, precisa: 2 }, { moldura: 'contada', pontos: 3, bronze: 2 }, '5 marcações, 2 precisam de ti'],
  [{ fechado: true }, { moldura: 'fechada' }, 'sem marcações, sem atendimento'],
  [{ fechado: true, hoje: true }, { moldura: 'hoje' }, 'sem marcações, sem atendimento'],
  [{ fechado: true, passado: true }, { moldura: 'nenhuma', esbatida: true }, 'sem marcações, passado'],
  [{ horas: 1, passado: true }, { moldura: 'contadaEsbatida' }, '1 marcação, passado'],
  [{ horas: 1, passado: true, precisa: 1 }, { esbatida: false }, '1 marcação, 1 precisa de ti, passado'],
])('the door of %j', (caso, aspeto, fala) => {
  expect(aspetoDaPorta(dia(caso))).toMatchObject(aspeto);
  expect(falaDaPorta(dia(caso), t)).toBe(`Dia 9, ${fala}`);
});
