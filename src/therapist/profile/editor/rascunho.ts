import { numero } from '@/rules/money/numero';
import { deslocacaoPermitida, type OpcoesDoMenu, optsDe, servicosDe } from '@/rules/services/menu';
import { mesmoNomeSemAcentos } from '@/rules/text/nomes';
import type { Lugar } from '../places/lugar';
import type { SecaoDaMontra } from '../rotas';
import type { CamposDaMontra, MontraEmEdicao, ProfileSaveReply, ProfileSaveRequest } from './montra';

/** The sections with a save button. Each button sends all three. */
export type SeccaoEditavel = Exclude<SecaoDaMontra, 'galeria'>;

export type Campos = CamposDaMontra & { opts: OpcoesDoMenu };

/** The state of the profile editor. */
export type Rascunho = {
  campos: Campos;
  /** The fields as last saved. */
  guardados: Campos;
  nomeGuardado: string;
  /** The places picked so far, by `nomeNorm`. */
  lugares: ReadonlyMap<string, Lugar>;
  aGuardar: SeccaoEditavel | null;
  /** The section that shows the saved mark. */
  guardada: SeccaoEditavel | null;
  erro: { seccao: SeccaoEditavel; motivo: 'morada' | 'save' } | null;
  /** The section under which the therapist is told that the name stayed as it was. */
  avisoDoNome: SeccaoEditavel | null;
};

/** Equal for two states of the fields exactly when the section has nothing to save between them. */
const IMPRESSOES: Record<SeccaoEditavel, (campos: Campos) => unknown> = {
  sobre: (c) => [c.name, c.headline, c.bio, c.experience],
  servicos: (c) => servicosDe(c.opts),
  zona: (c) => [c.zone, c.space_address, c.travel_fee_eur, c.service_mode, c.calendar_theme],
};
const SECCOES = Object.keys(IMPRESSOES) as SeccaoEditavel[];

export function rascunhoDe(montra: MontraEmEdicao): Rascunho {
  const campos: Campos = { ...montra, opts: optsDe(montra.services) };
  return {
    campos,
    guardados: campos,
    nomeGuardado: montra.name,
    lugares: new Map(),
    aGuardar: null,
    guardada: null,
    erro: null,
    avisoDoNome: null,
  };
}

export function porGuardar({ campos, guardados }: Rascunho, seccao: SeccaoEditavel): boolean {
  const impressao = IMPRESSOES[seccao];
  return JSON.stringify(impressao(campos)) !== JSON.stringify(impressao(guardados));
}

/** The name comes from the identity check: only its accents and case are the therapist's to correct. */
export function mudancaDeNomeRecusada({ campos, nomeGuardado }: Rascunho): boolean {
  return !mesmoNomeSemAcentos(campos.name, nomeGuardado);
}

export function comCampos(rascunho: Rascunho, mudanca: Partial<Campos>): Rascunho {
  const avisoDoNome = 'name' in mudanca ? null : rascunho.avisoDoNome;
  return { ...rascunho, campos: { ...rascunho.campos, ...mudanca }, avisoDoNome };
}

export function contarPalavras({ bio, experience }: Campos): number {
  return `${bio} ${experience}`.split(/\s+/).filter(Boolean).length;
}

/** The state after a section's button is pressed. `aGuardar` stays null when there is nothing to send. */
export function comecarEnvio(rascunho: Rascunho, seccao: SeccaoEditavel): Rascunho {
  const aEnviar = { aGuardar: seccao, erro: null };
  if (!mudancaDeNomeRecusada(rascunho)) return { ...rascunho, ...aEnviar, avisoDoNome: null };

  const reposto = { ...comCampos(rascunho, { name: rascunho.nomeGuardado }), avisoDoNome: seccao };
  return SECCOES.some((outra) => porGuardar(reposto, outra)) ? { ...reposto, ...aEnviar } : reposto;
}

export function pedidoDe({ campos, lugares }: Rascunho): ProfileSaveRequest {
  return {
    full_name: campos.name,
    headline: campos.headline,
    bio: campos.bio,
    experience: campos.experience,
    zone: campos.zone,
    lugares: [...lugares.values()],
    space_address: campos.space_address,
    travel_fee_eur: numero(campos.travel_fee_eur),
    service_mode: campos.service_mode,
    calendar_theme: campos.calendar_theme,
    services: servicosDe(campos.opts),
  };
}

/** Takes in the reply. What was edited since `enviados` left is neither overwritten nor counted as saved. */
export function concluirEnvio(
  rascunho: Rascunho,
  seccao: SeccaoEditavel,
  enviados: Campos,
  reply: ProfileSaveReply,
): Rascunho {
  if (!reply.ok) {
    return {
      ...rascunho,
      aGuardar: null,
      erro: { seccao, motivo: reply.error === 'morada' ? 'morada' : 'save' },
    };
  }

  const { campos } = rascunho;
  const nomeGuardado = reply.nomeRecusado
    ? (reply.nomeGuardado ?? rascunho.nomeGuardado)
    : enviados.name.trim() || rascunho.nomeGuardado;
  const guardados: Campos = {
    ...enviados,
    name: reply.nomeRecusado ? nomeGuardado : enviados.name,
    travel_fee_eur: String(deslocacaoPermitida(numero(enviados.travel_fee_eur), servicosDe(enviados.opts))),
  };
  const seIntacto = (campo: 'name' | 'travel_fee_eur') =>
    (campos[campo] === enviados[campo] ? guardados : campos)[campo];

  return {
    ...rascunho,
    campos: { ...campos, name: seIntacto('name'), travel_fee_eur: seIntacto('travel_fee_eur') },
    guardados,
    nomeGuardado,
    aGuardar: null,
    guardada: seccao,
    avisoDoNome: reply.nomeRecusado ? seccao : rascunho.avisoDoNome,
  };
}
