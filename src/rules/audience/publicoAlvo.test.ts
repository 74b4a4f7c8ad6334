import { aQuemVolta, podeMarcarCom, semColunaDaMemoria } from './publicoAlvo';

test.each([
  [null, null, 'ok'],
  ['Feminino', 'masculino', 'ok'],
  ['fechado', 'feminino', 'fechado'],
  ['feminino', '', 'genero_por_declarar'],
  ['feminino', 'nao_dizer', 'genero_incompativel'],
  ['feminino', 'masculino', 'genero_incompativel'],
  ['masculino', 'masculino', 'ok'],
])('an audience of %p answers a client declared %p with %p', (audience, declared, answer) => {
  expect(podeMarcarCom(audience, declared)).toBe(answer);
});

test('a pause never resumes into another pause', () => {
  expect(['fechado', null, 'masculino'].map(aQuemVolta)).toEqual(['todos', 'todos', 'masculino']);
});

test('a missing memory column is told from other errors', () => {
  const errors = [
    { code: 'PGRST204' },
    { message: 'no accepts_gender_before_pause' },
    { code: '42501' },
    null,
  ];
  expect(errors.map(semColunaDaMemoria)).toEqual([true, true, false, false]);
});
