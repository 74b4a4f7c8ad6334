import type { Translator } from '@/core/i18n/translator';
import { estadoDoMarco } from '@/rules/pass/estrada';
import { PATAMARES, patamar } from '@/rules/pass/patamares';
import { PR_POR_NIVEL } from '@/rules/pass/pontos';
import type { EstadoDoMarco, MarcoDaEstrada, Resgatados } from '@/rules/pass/premios';
import { type Metal, metalDoPatamar } from '../appearance/metais';

/** What gives a road's stops their state and looks. */
export type ConfigDaEstrada = {
  estadoDe(nivel: number): EstadoDoMarco;
  rotulo(marco: MarcoDaEstrada): string;
  /** What is still missing, shown while the stop is locked. */
  falta(marco: MarcoDaEstrada): string;
  fita(marco: MarcoDaEstrada): { nome: string; metal: Metal } | null;
  metal(marco: MarcoDaEstrada): Metal;
};

type Posicao = { nivel: number; total: number; resgatados: Resgatados };

export function configDoMassagista(t: Translator<'passe'>, atual: Posicao): ConfigDaEstrada {
  return {
    estadoDe: (nivel) => estadoDoMarco(nivel, atual.nivel, atual.resgatados),
    rotulo: ({ nivel }) => t('nivelCurto', { n: nivel }),
    falta: ({ nivel }) => t('estrada.faltam', { pr: Math.max(0, nivel * PR_POR_NIVEL - atual.total) }),
    fita({ nivel }) {
      const novo = PATAMARES.find(({ desde }) => desde === nivel);
      return novo ? { nome: t(`patamar.${novo.id}`), metal: metalDoPatamar(novo.id) } : null;
    },
    metal: ({ nivel }) => metalDoPatamar(patamar(nivel)),
  };
}
