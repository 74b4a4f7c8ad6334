import { FARO, MADRID, PORTO, terrasDe } from '../testing/lugares';
import { indiceDeProcura, procurarNoIndice } from './indiceDeProcura';

const normalizar = (texto: string) => texto.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase().trim();
const indice = indiceDeProcura(
  terrasDe(
    { ...PORTO, nome: 'Porto', gente: 2 },
    { ...FARO, nome: 'Porto', gente: 1 },
    { ...MADRID, nome: 'Madrid', gente: 1 },
  ),
  normalizar,
  { ES: 'Spain', HR: 'Croatia' },
);
const procurar = (texto: string, max?: number) => procurarNoIndice(indice, texto, normalizar, max);

test.each([
  [
    'PORTO',
    [
      'terra Porto',
      'concelho Porto',
      'distrito Porto',
      'concelho Porto Moniz',
      'concelho Porto Santo',
      'concelho Porto de Mós',
    ],
  ],
  ['evora', ['concelho Évora', 'distrito Évora']],
  ['distrito de evo', ['distrito Distrito de Évora']],
  ['acores', ['regiao Açores']],
  ['distrito de madeira', []],
  ['usa', []],
  ['póvoa', ['concelho Póvoa de Varzim', 'concelho Póvoa de Lanhoso', 'concelho Povoação']],
  ['spain', ['pais Spain']],
  ['croa', ['pais Croatia']],
  ['croácia', ['pais Croatia']],
  ['Madrid, Espanha', ['terra Madrid']],
  ['madrid, spain', ['terra Madrid']],
  ['Madrid, França', []],
  [' p ', []],
])('searching %j', (texto, esperadas) => {
  expect(procurar(texto).map(({ tipo, nome }) => `${tipo} ${nome}`)).toEqual(esperadas);
});

test('municipalities of one name stay apart, and an entry opens its zone with the places in it', () => {
  expect(procurar('lagoa', 2).map(({ pai }) => pai)).toEqual(['Faro', 'Açores']);
  expect(procurar('distrito de faro', 1)[0]?.abrir()).toMatchObject({ chave: 'distrito:08', terras: [1] });
});
