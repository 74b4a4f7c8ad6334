import type { ClientePasseTier, ProgressoDoCliente } from '@/rules/pass/escada';
import type { Missao } from '@/rules/pass/missoes';
import type { PasseTier } from '@/rules/pass/patamares';
import type { ContagensDoPasse, LinhaDePontos, ProgressoDoPasse } from '@/rules/pass/pontos';
import type { Ferramenta, Premio } from '@/rules/pass/premios';
import type { HoraDeRelogio } from '@/rules/time/relogio';

export type PapelDoPasse = 'massagista' | 'cliente';
export type PerfilDoPasse = { nome: string; avatar: string | null };

export type PasseAbertoReply = { aberto: boolean };

/** A paid session whose money has not left yet, on which the commission can still be waived. */
export type SessaoParaZero = {
  id: string;
  startsAt: HoraDeRelogio;
  priceEur: number;
  service: string;
  poupaCentimos: number;
};

export type PasseReply = {
  /** While the pass is closed, therapists see milestones instead. */
  aberto: boolean;
  ferramentas: Ferramenta[];
  contagens: ContagensDoPasse;
  total: number;
  nivel: number;
  patamar: PasseTier;
  progresso: ProgressoDoPasse;
  linhas: LinhaDePontos[];
  resgatados: number[];
  porAbrir: number[];
  missoes: Missao[];
  perfil: PerfilDoPasse;
  valesAtivos: boolean;
  comissaoBps: number;
  sessoesZero: { nivel: number; usada: boolean }[];
  sessoesParaZero: SessaoParaZero[];
  fotosNaGaleria: number;
};

export type PasseClienteReply = {
  aberto: boolean;
  sessoes: number;
  patamar: ClientePasseTier;
  progresso: ProgressoDoCliente;
  resgatados: number[];
  porAbrir: number[];
  confianca: { earned: boolean; count: number; pct: number | null; distinctMassagistas: number };
  perfil: PerfilDoPasse;
};

/** "semResposta" means that no readable answer came: the work may be done. */
export type Recusa = { ok: false; erro: string };

export type PassePostRequest = { nivel: number; papel?: 'cliente' };
export type PassePostReply =
  | { ok: true; nivel: number; premios: readonly Premio[]; codigoDoVale: string | null; valeAtivo: boolean }
  | Recusa;

export type PasseSessaoZeroRequest = { nivel: number; bookingId: string };
export type PasseSessaoZeroReply = { ok: true; centimos: number } | Recusa;

/** The people who reached a public profile from outside. */
export type Chegadas = {
  /** The first day counted, YYYY-MM-DD. */
  desde: string;
  /** The count covers all of the last 30 days. */
  completa: boolean;
  total: number;
  porOrigem: { origem: string; n: number }[];
};

export type PasseChegadasReply = { chegadas: Chegadas | null };
export type PasseClientesReply = Record<string, ClientePasseTier>;
export type PasseSeloReply = { nivel: number; patamar: PasseTier; ativo: boolean };
