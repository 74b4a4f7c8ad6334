/*
 * Turns the counts reply into what the dashboard shows: queue rows with a total, labels, sentences
 * and the bookings alarm. The functions hold no state, and the current time comes in as an
 * argument, so the same input gives the same text. The components draw the results and leave these
 * decisions here.
 */
import { DAY_MS } from '@/rules/time/units';
import { diaBarraMes } from '../kit/datas';
import { agrupado, contar, juntar, plural } from '../kit/texto';
import { DIAS_DAS_CHEGADAS } from '../visits/replies';
import type { AdminCountsReply, Operacao } from './replies';

const DIAS_ATE_AO_ALARME = 30;

/**
 * The order here is the order on screen. fila is the key into operacao and also the last part of
 * the page's path; antigo names the older top-level count, null for feedback, which has none.
 */
const FILAS = [
  {
    fila: 'denuncias',
    rotulo: 'Denúncias em aberto',
    quem: 'a mais antiga',
    tom: 'danger',
    antigo: 'openReports',
  },
  {
    fila: 'certificados',
    rotulo: 'Certificados por rever',
    quem: 'o mais antigo',
    tom: 'gold',
    antigo: 'pendingCerts',
  },
  {
    fila: 'penalizacoes',
    rotulo: 'Penalizações contestadas',
    quem: 'a mais antiga',
    tom: 'gold',
    antigo: 'contestedPenalties',
  },
  { fila: 'feedback', rotulo: 'Feedback por resolver', quem: 'o mais antigo', tom: 'gold', antigo: null },
] as const;

/**
 * Zero or less reads as today, so a negative age never reaches the screen.
 */
export const idade = (dias: number) => (dias <= 0 ? 'é de hoje' : `há ${contar(dias, 'dia')}`);

/** A count that is not known is undefined, never 0. */
export function filasDe(reply: AdminCountsReply | null) {
  const operacao = reply?.operacao;
  const filas = FILAS.map(({ fila, rotulo, quem, tom, antigo }) => {
    const contagemAntiga = antigo ? reply?.[antigo] : undefined;
    // operacao wins whenever it is present; the older field is used only without it.
    const contagem = operacao ? operacao.pendentes[fila] : contagemAntiga;
    const dias = operacao?.pendentesDesde[fila];
    // An age needs both a queue that isn't empty and a known number of days. The typeof test lets
    // 0 days through, which a truthiness test would drop.
    const espera = contagem && typeof dias === 'number' ? `${quem} ${idade(dias)}` : null;
    return { fila, rotulo, tom, contagem, espera };
  });
  // Without a reply the total is null, not 0. With one, unknown counts add nothing, so the total
  // covers only the queues that are known.
  return { filas, total: reply ? filas.reduce((soma, { contagem }) => soma + (contagem ?? 0), 0) : null };
}

/** Says since when, while the counting is younger than its window. The site counts by UTC days. */
export function rotuloDasChegadas(chegadasDesde: string | null | undefined, agora: number) {
  // Today is part of the window, hence the minus one: 14 days ending on 15 March start on 2 March.
  const primeiroDia = new Date(agora - (DIAS_DAS_CHEGADAS - 1) * DAY_MS).toISOString().slice(0, 10);
  // Both sides are year-month-day strings, so comparing them as text compares the dates. A start
  // on the first day itself already fills the window and gets the plain label.
  return chegadasDesde && chegadasDesde > primeiroDia
    ? `Chegadas · desde ${diaBarraMes(chegadasDesde)}`
    : `Chegadas · ${DIAS_DAS_CHEGADAS} dias`;
}

export function linhaDosProntos({ massagistas, prontos, aAparecer }: Operacao['numeros']) {
  const presos = massagistas - prontos;
  // The second part appears only when the number showing up differs from the number ready; if they
  // match it would say nothing new.
  return juntar([
    `${agrupado(presos)} ${plural(presos, 'preso')} no registo`,
    aAparecer !== prontos && `${aAparecer} a aparecer`,
  ]);
}

export function linhaDasMarcacoes(
  numeros: Pick<Operacao['numeros'], 'marcacoes' | 'diasDesdeUltimaMarcacao'>,
) {
  // Having no bookings at all is its own case and raises no alarm.
  if (numeros.marcacoes === 0) return { linha: 'ainda nenhuma', alarme: false };
  // An unknown age counts as 0 and so reads 'foi hoje'.
  const dias = numeros.diasDesdeUltimaMarcacao ?? 0;
  return { linha: `a última ${dias <= 0 ? 'foi hoje' : idade(dias)}`, alarme: dias > DIAS_ATE_AO_ALARME };
}

export function fraseDasPaginas({ visiveis, magros, minimoPalavras }: Operacao['paginas']) {
  if (visiveis === 0) return 'Ainda não há páginas públicas.';
  const paginas = `${agrupado(visiveis)} ${plural(visiveis, 'página pública tem', 'páginas públicas têm')}`;
  // For example, 2 thin pages out of 8 with a minimum of 60 give a sentence opening with '2 de 8',
  // and the 60 as the limit.
  if (magros.length > 0) {
    return `${magros.length} de ${paginas} menos de ${minimoPalavras} palavras. Uma página fina não convence quem a lê, e a Google não a indexa.`;
  }
  const sujeito = visiveis === 1 ? 'A única página pública tem' : `As ${paginas}`;
  return `${sujeito} texto que chega (${minimoPalavras}+ palavras).`;
}
