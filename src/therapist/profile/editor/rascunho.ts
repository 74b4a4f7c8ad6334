import { numero } from '@/rules/money/numero';
import type { MassagistaService } from '@/rules/records/massagista';
import {
  clampPrice,
  deslocacaoPermitida,
  type OpcaoDoMenu,
  type OpcoesDoMenu,
  opcoesAlheias,
  optsDe,
  servicosDe,
} from '@/rules/services/menu';
import { arrumarTexto } from '@/rules/text/arrumarTexto';
import { arrumarNome, mesmoNomeSemAcentos } from '@/rules/text/nomes';
import { rebase } from '@/ui/form/rebase';
import type { Lugar } from '../places/lugar';
import type { SecaoDaMontra } from '../rotas';
import type {
  CamposDaMontra,
  MontraEmEdicao,
  ProfileSaved,
  ProfileSaveRequest,
  TextosDoPerfil,
} from './montra';

/** The sections with a save button. Each button sends all three. */
export type SeccaoEditavel = Exclude<SecaoDaMontra, 'galeria'>;

export type Campos = CamposDaMontra & {
  opts: OpcoesDoMenu;
  /** What the editor cannot show of the menu: every save replaces all of it. */
  alheias: MassagistaService[];
};

/** The state of the profile editor. */
export type Rascunho = {
  campos: Campos;
  /** The fields as last saved. */
  guardados: Campos;
  /** The places picked since the last save, by `nomeNorm`. */
  lugares: ReadonlyMap<string, Lugar>;
  aGuardar: SeccaoEditavel | null;
  /** The section that shows the saved mark. */
  guardada: SeccaoEditavel | null;
  erro: { seccao: SeccaoEditavel; motivo: 'morada' | 'save' | 'semResposta' } | null;
  /** The section under which the therapist is told that the name stayed as it was. */
  avisoDoNome: SeccaoEditavel | null;
};

/** Equal for two states of the fields exactly when the section has nothing to save between them. */
const IMPRESSOES: Record<SeccaoEditavel, (campos: Campos) => unknown> = {
  sobre: (c) => [c.name, c.headline, c.bio, c.experience],
  servicos: menuDe,
  zona: (c) => [c.zone, c.space_address, c.travel_fee_eur, c.service_mode, c.calendar_theme],
};
const SECCOES = Object.keys(IMPRESSOES) as SeccaoEditavel[];

/** The whole menu, as it is saved. */
export function menuDe({ opts, alheias }: Campos): MassagistaService[] {
  return [...servicosDe(opts), ...alheias];
}

function camposDe(montra: MontraEmEdicao): Campos {
  const { avatar, foraDaProcura, slug, services, photos, maxFotos, ...campos } = montra;
  return { ...campos, opts: optsDe(services), alheias: opcoesAlheias(services) };
}

export function rascunhoDe(montra: MontraEmEdicao): Rascunho {
  const campos = camposDe(montra);
  return {
    campos,
    guardados: campos,
    lugares: new Map(),
    aGuardar: null,
    guardada: null,
    erro: null,
    avisoDoNome: null,
  };
}

/** What an option adds to the saved menu. */
const naEmenta = ({ enabled, price }: OpcaoDoMenu) => enabled && clampPrice(price);

/** The fields over newly stored ones: only those, and the options, that were edited since `antes` stay. */
function camposSobre(campos: Campos, antes: Campos, guardados: Campos): Campos {
  return {
    ...rebase(antes, campos, guardados),
    opts: rebase(antes.opts, campos.opts, guardados.opts, naEmenta),
  };
}

/** Takes in the profile as it was read again. */
export function comLeitura(rascunho: Rascunho, montra: MontraEmEdicao): Rascunho {
  const guardados = camposDe(montra);
  const campos = camposSobre(rascunho.campos, rascunho.guardados, guardados);
  return { ...rascunho, campos, guardados };
}

export function porGuardar({ campos, guardados, lugares }: Rascunho, seccao: SeccaoEditavel): boolean {
  // Another town of the same name leaves the zone's text as it was.
  if (seccao === 'zona' && lugares.size > 0) return true;
  const impressao = IMPRESSOES[seccao];
  return JSON.stringify(impressao(campos)) !== JSON.stringify(impressao(guardados));
}

/** The name comes from the identity check: only its accents and case are the therapist's to correct. */
export function mudancaDeNomeRecusada({ campos, guardados }: Rascunho): boolean {
  return !mesmoNomeSemAcentos(campos.name, guardados.name);
}

export function comCampos(rascunho: Rascunho, mudanca: Partial<Campos>): Rascunho {
  const avisoDoNome = 'name' in mudanca ? null : rascunho.avisoDoNome;
  return { ...rascunho, campos: { ...rascunho.campos, ...mudanca }, avisoDoNome };
}

/** The last pick of a name counts: several towns can share it. */
export function comLugar(rascunho: Rascunho, lugar: Lugar): Rascunho {
  return { ...rascunho, lugares: new Map(rascunho.lugares).set(lugar.nomeNorm, lugar) };
}

export function contarPalavras({ bio, experience }: Campos): number {
  return `${bio} ${experience}`.split(/\s+/).filter(Boolean).length;
}

/** The state after a section's button is pressed. `aGuardar` stays null when there is nothing to send. */
export function comecarEnvio(rascunho: Rascunho, seccao: SeccaoEditavel): Rascunho {
  const aEnviar = { aGuardar: seccao, erro: null };
  if (!mudancaDeNomeRecusada(rascunho)) return { ...rascunho, ...aEnviar, avisoDoNome: null };

  const reposto = { ...comCampos(rascunho, { name: rascunho.guardados.name }), avisoDoNome: seccao };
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
    services: menuDe(campos),
  };
}

/** The fields as they are stored once the server has taken `enviado`. */
export function guardadosApos({ campos, guardados }: Rascunho, reply: ProfileSaved = {}): Campos {
  const nome = reply.nomeRecusado ? reply.nomeGuardado : arrumarNome(campos.name);
  const textos: TextosDoPerfil = {
    headline: arrumarTexto(campos.headline),
    bio: arrumarTexto(campos.bio),
    experience: arrumarTexto(campos.experience),
    zone: arrumarTexto(campos.zone),
    space_address: arrumarTexto(campos.space_address),
  };
  return {
    ...campos,
    ...textos,
    name: nome || guardados.name,
    travel_fee_eur: String(deslocacaoPermitida(numero(campos.travel_fee_eur), menuDe(campos))),
  };
}

/** Whether `montra` holds all of `enviado`, whose reply was lost. */
export function ficouGuardado(enviado: Rascunho, montra: MontraEmEdicao): boolean {
  const lido = { ...rascunhoDe(montra), campos: guardadosApos(enviado) };
  return !SECCOES.some((seccao) => porGuardar(lido, seccao));
}

/** The state after a save. What was edited since `aEnviar` is neither overwritten nor counted as saved. */
export function comGuardados(
  rascunho: Rascunho,
  aEnviar: Rascunho,
  guardados: Campos,
  nomeRecusado = false,
): Rascunho {
  return {
    ...rascunho,
    campos: camposSobre(rascunho.campos, aEnviar.campos, guardados),
    guardados,
    lugares: rascunho.lugares === aEnviar.lugares ? new Map() : rascunho.lugares,
    aGuardar: null,
    guardada: aEnviar.aGuardar,
    avisoDoNome: nomeRecusado ? aEnviar.aGuardar : rascunho.avisoDoNome,
  };
}

/** The state after a save that failed, with the code of the refusal. Without one nobody knows whether it was saved. */
export function comErro(rascunho: Rascunho, seccao: SeccaoEditavel, codigo: string | undefined): Rascunho {
  const recusa = codigo === 'morada' ? codigo : 'save';
  const motivo = codigo ? recusa : 'semResposta';
  return { ...rascunho, aGuardar: null, erro: { seccao, motivo } };
}

/** `montra` with those fields stored. */
export function montraCom(montra: MontraEmEdicao, campos: Campos): MontraEmEdicao {
  const { opts, alheias, ...outros } = campos;
  return { ...montra, ...outros, services: menuDe(campos) };
}
