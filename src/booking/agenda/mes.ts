import { weekdayUTC, ymdLocal } from '@/rules/time/calendario';

/** A count per day (YYYY-MM-DD). What is counted is the caller's business; a missing day is 0. */
export type Contagens = Readonly<Record<string, number>>;

/** A blank cell has `ymd` "" and `dia` 0. */
export type CelulaDoMes = {
  ymd: string;
  dia: number;
  horas: number;
  livre: boolean;
  hoje: boolean;
  passado: boolean;
};

/** January is 0. Always six weeks of cells, Monday first. */
export type MesDoCalendario = { ano: number; mes: number; celulas: CelulaDoMes[] };

const SEMANA = 7;
const CELULAS = 6 * SEMANA;
const EM_BRANCO: CelulaDoMes = { ymd: '', dia: 0, horas: 0, livre: false, hoje: false, passado: false };

export function montarMes(
  ano: number,
  mes: number,
  contagens: Contagens,
  hoje = ymdLocal(new Date()),
): MesDoCalendario {
  const antesDoDiaUm = weekdayUTC(new Date(Date.UTC(ano, mes, 1)));
  const dias = new Date(Date.UTC(ano, mes + 1, 0)).getUTCDate();

  const celulas = Array.from({ length: CELULAS }, (_, posicao) => {
    const dia = posicao - antesDoDiaUm + 1;
    if (dia < 1 || dia > dias) return EM_BRANCO;
    const ymd = new Date(Date.UTC(ano, mes, dia)).toISOString().slice(0, 10);
    const horas = contagens[ymd] ?? 0;
    return { ymd, dia, horas, livre: horas > 0, hoje: ymd === hoje, passado: ymd < hoje };
  });
  return { ano, mes, celulas };
}

/** The visible cells in rows of seven. */
export function semanasDoMes({ celulas }: MesDoCalendario): CelulaDoMes[][] {
  return Array.from({ length: CELULAS / SEMANA }, (_, semana) =>
    celulas.slice(semana * SEMANA, (semana + 1) * SEMANA),
  ).filter((semana) => semana.some((celula) => celula.dia > 0));
}

/** The cells up to the last week that holds a day. */
export function celulasVisiveis(mes: MesDoCalendario): CelulaDoMes[] {
  return semanasDoMes(mes).flat();
}

/** Months counted from year 0, so that the next month is always one more. */
export function indiceDoMes(ymd: string): number {
  const [ano, mes] = ymd.split('-');
  return Number(ano) * 12 + Number(mes) - 1;
}

export function mesDoIndice(indice: number): { ano: number; mes: number } {
  return { ano: Math.floor(indice / 12), mes: indice % 12 };
}

/** @public The current month, and those of the next few that have a counted day. */
export function mesesComVagas(contagens: Contagens, quantos = 3) {
  const atual = indiceDoMes(new Date().toISOString());
  const comVagas = new Set(Object.keys(contagens).map(indiceDoMes));
  return Array.from({ length: quantos }, (_, k) => atual + k)
    .filter((indice) => indice === atual || comVagas.has(indice))
    .map(mesDoIndice);
}

/** @public */
export function quaseCheio(vagas: number): boolean {
  return vagas > 0 && vagas <= 2;
}
