import bauAberto from '@assets/rewards/bau-aberto.webp';
import bauFechado from '@assets/rewards/bau-fechado.webp';
import cadeado from '@assets/rewards/cadeado.webp';
import diamante from '@assets/rewards/diamante.webp';
import envelope from '@assets/rewards/envelope.webp';
import folha from '@assets/rewards/folha.webp';
import galeria from '@assets/rewards/galeria.webp';
import livro from '@assets/rewards/livro.webp';
import medalha from '@assets/rewards/medalha.webp';
import moeda from '@assets/rewards/moeda.webp';
import pasta from '@assets/rewards/pasta.webp';
import platina from '@assets/rewards/platina.webp';
import porta from '@assets/rewards/porta.webp';
import presente from '@assets/rewards/presente.webp';
import recibo from '@assets/rewards/recibo.webp';
import type { Premio } from '@/rules/pass/premios';

export const ARTE = {
  bauFechado,
  bauAberto,
  presente,
  pasta,
  recibo,
  folha,
  livro,
  cadeado,
  moeda,
  envelope,
  porta,
  galeria,
  medalha,
  platina,
  diamante,
};

export type Arte = (typeof ARTE)[keyof typeof ARTE];

const ARTE_DOS_PREMIOS: Record<string, Arte> = {
  'ferramenta.csv': folha,
  'ferramenta.despesas': pasta,
  'ferramenta.resumo': livro,
  'ferramenta.recibo': recibo,
  'perfil.chegadas': porta,
  'perfil.galeria': galeria,
  'perfil.lembretes': porta,
  'moldura.platina': platina,
  'moldura.diamante': diamante,
  vale: presente,
  sessaoZero: envelope,
  comissao: medalha,
};

/** Skins and most frames have no picture: they are drawn live. */
export function arteDoPremio(premio: Premio): Arte | null {
  return ARTE_DOS_PREMIOS['id' in premio ? `${premio.tipo}.${premio.id}` : premio.tipo] ?? null;
}
