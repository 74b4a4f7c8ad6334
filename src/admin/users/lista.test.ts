/*
 * Checks the grouping, filtering and summary of the accounts, and the wording of the last visit.
 * The accounts come from the sample builder, which makes a higher number an older account.
 */
import { HOUR_MS } from '@/rules/time/units';
import { linhaDaConta, vistoHa } from './conta';
import { type Filtro, linhasDosUtilizadores, resumoDasContas } from './lista';
import { contaDeExemplo, MOCK_PORTAS as portas } from './samples';

/**
 * The third account is an erased client, with no email and no visit, to exercise the paths for
 * missing values.
 */
const users = [
  contaDeExemplo(1, 'Ana Reis'),
  contaDeExemplo(2, 'Mariana Sá'),
  contaDeExemplo(3, 'Joana Luz', { role: 'cliente', conta: 'eliminada', email: null, ultimoAcesso: null }),
];

// In order: a search of spaces counts as no filter; a door and a search combine, oldest first,
// under the door's name; accents are ignored; the email is searched too; and an empty group has no
// header.
test.each<[Filtro, string[]]>([
  [
    { porta: null, procura: ' ' },
    ['Massagistas 2', 'Ana Reis', 'Mariana Sá', 'Clientes 0 (+1)', 'Joana Luz'],
  ],
  [{ porta: 'kyc', procura: 'ANA' }, ['Identidade por fazer 2', 'Mariana Sá', 'Ana Reis']],
  [{ porta: null, procura: 'sa' }, ['Resultados para «sa» 1', 'Mariana Sá']],
  [{ porta: null, procura: 'conta2@ ' }, ['Resultados para «conta2@» 1', 'Mariana Sá']],
  [{ porta: 'pronto', procura: '' }, []],
])('lists %j', (filtro, esperado) => {
  const linhas = linhasDosUtilizadores({ users, portas }, filtro);
  expect(
    linhas.map((linha) => ('titulo' in linha ? `${linha.titulo} ${linha.contagem}` : linha.fullName)),
  ).toEqual(esperado);
});

test('deleted accounts are counted apart, and not said never to have signed in', () => {
  expect(resumoDasContas(users, { porta: null, procura: '' })).toBe(
    '2 contas (+1 eliminada) · mais recentes primeiro.',
  );
  // With visit, email and zone all left out, the date of joining must come first.
  expect(users.map((user) => linhaDaConta(user, 0)).at(-1)).toMatch(/^entrou /);
});

// The visit is placed at time zero, so the hours given are exactly the time elapsed.
test.each([
  [47, 'visto ontem'],
  [29 * 24, 'visto há 29 d'],
  [30 * 24, 'visto há 1 mês'],
])('last seen %d hours ago', (horas, texto) =>
  expect(vistoHa(new Date(0).toISOString(), horas * HOUR_MS)).toBe(texto),
);
