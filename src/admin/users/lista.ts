/*
 * Decides what the list of accounts shows for a given filter: the rows, the summary above them and
 * the words for an empty result. Without a filter the accounts are grouped by role in the order
 * received; with one they form a single group, oldest first. `aFiltrar` is the shared test of
 * which case applies, so the rows and the order named in the summary agree.
 */
import { semAcentos } from '@/rules/text/semAcentos';
import { type EstadoDaConta, eMassagistaVivo, estaViva } from '@/rules/therapist/porLembrar';
import type { Degrau } from '../kit/degraus';
import { contar, juntar } from '../kit/texto';
import type { AdminUtilizadoresReply, AdminUtilizadorItem } from './replies';

export type Filtro = { porta: Degrau | null; procura: string };
export type GrupoDeContas = { id: string; titulo: string; contagem: string; dica?: string };
/**
 * A header is told from an account by its `titulo`, which accounts do not have.
 */
export type LinhaDeContas = GrupoDeContas | AdminUtilizadorItem;

const PAPEIS = [
  { role: 'massagista', titulo: 'Massagistas' },
  { role: 'cliente', titulo: 'Clientes' },
  { role: null, titulo: 'Sem papel definido', dica: 'Registaram-se mas ainda não escolheram a ponta.' },
];

/**
 * Spaces alone are not a search.
 */
export const aFiltrar = ({ porta, procura }: Filtro) => !!porta || !!procura.trim();

function grupo(titulo: string, contas: AdminUtilizadorItem[], dica?: string): LinhaDeContas[] {
  // An empty group yields no row at all, so no header stands over nothing.
  if (contas.length === 0) return [];
  const vivas = contas.filter(estaViva).length;
  // Accounts that are not living stay in the list but are counted apart: two living and one erased
  // give "2 (+1)".
  const contagem = vivas < contas.length ? `${vivas} (+${contas.length - vivas})` : `${vivas}`;
  return [{ id: titulo, titulo, contagem, dica }, ...contas];
}

/** Group headers and accounts in one flat list, as a virtualised list wants them. */
export function linhasDosUtilizadores(
  { users, portas }: Pick<AdminUtilizadoresReply, 'users' | 'portas'>,
  filtro: Filtro,
): LinhaDeContas[] {
  if (!aFiltrar(filtro)) {
    return PAPEIS.flatMap(({ role, titulo, dica }) =>
      grupo(
        titulo,
        users.filter((user) => user.role === role),
        dica,
      ),
    );
  }
  const { porta } = filtro;
  const procura = filtro.procura.trim();
  // The accounts go through the same folding below, so "sa" finds "Sá". With only a door chosen
  // the term is empty, and every text contains it.
  const termo = semAcentos(procura);
  // Only living therapists can stand at a door. The dates are parsed once per account before
  // sorting, rather than at each comparison.
  const encontradas = users
    .filter((user) => !porta || (eMassagistaVivo(user) && user.degrau === porta))
    .filter(({ fullName, email }) =>
      [fullName, email ?? ''].some((texto) => semAcentos(texto).includes(termo)),
    )
    .map((user) => ({ user, entrada: Date.parse(user.createdAt) }))
    .sort((a, b) => a.entrada - b.entrada)
    .map(({ user }) => user);
  const nomeDaPorta = portas.find(({ degrau }) => degrau === porta)?.nome;
  // The door's name wins over the search as the title, even when both are set.
  return grupo(nomeDaPorta ?? (procura ? `Resultados para «${procura}»` : 'Nesta porta'), encontradas);
}

export function resumoDasContas(users: AdminUtilizadorItem[], filtro: Filtro) {
  const fora = (estado: EstadoDaConta) => {
    const n = users.filter(({ conta }) => conta === estado).length;
    // Gives false for zero, and the summary then leaves that state out.
    return n > 0 && `+${contar(n, estado)}`;
  };
  const outras = juntar([fora('eliminada'), fora('desativada')], ', ');
  const ordem = aFiltrar(filtro) ? 'há mais tempo primeiro' : 'mais recentes primeiro';
  return `${contar(users.filter(estaViva).length, 'conta')}${outras && ` (${outras})`} · ${ordem}.`;
}

export function semResultados(filtro: Filtro) {
  const { porta, procura } = filtro;
  if (!aFiltrar(filtro))
    return { title: 'Ainda sem utilizadores', body: 'Assim que alguém se registar, aparece aqui.' };
  // The search is tested before the door, so with both set the text quotes the search and adds
  // "nesta porta".
  if (procura.trim()) {
    return {
      title: 'Ninguém com esse nome',
      body: `Nenhuma conta com «${procura.trim()}» no nome ou no email${porta ? ' nesta porta' : ''}.`,
    };
  }
  return {
    title: 'Ninguém nesta porta',
    body:
      porta === 'pronto'
        ? 'Ainda ninguém tem as três portas fechadas.'
        : 'Ninguém está parado aqui — e isso é bom.',
  };
}
