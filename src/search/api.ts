import { LINHA_REPETIDA } from '@/core/backend/codigosDeErro';
import { rpc, supabase } from '@/core/backend/supabase';
import { DEMO } from '@/core/settings';
import { avisar } from '@/globe/diagnostico';
import type { PontoNoGlobo } from '@/globe/zones/terras';
import type { Zona } from '@/globe/zones/zona';
import { concelhoDaZona } from '@/globe/zones/zonaEm';
import type {
  AgendaNoGlobo,
  AlertaZona,
  EstreiaRecente,
  LeiturasDoGlobo,
  MontraNoGlobo,
  TabelaDeZonas,
  ZonaGuardada,
} from './records';
import { AMOSTRA_DO_GLOBO } from './samples';

const DIAS_DE_ESTREIA = 7;
const COLUNAS_DA_MONTRA =
  'id, full_name, avatar_url, price_eur, avg_rating, review_count, services, service_mode, verified_certs';

/** The globe does without what it could not read: a failure is a console line and null. */
const semIsto = (falha: string) => (erro: Error) => {
  avisar(`${falha} (${erro.message})`);
  return null;
};

async function lerMontra(): Promise<MontraNoGlobo[]> {
  const { data } = await supabase.from('massagistas_publicos').select(COLUNAS_DA_MONTRA).throwOnError();
  return data;
}

export async function lerGlobo(): Promise<LeiturasDoGlobo> {
  if (DEMO) return AMOSTRA_DO_GLOBO;
  const [pontos, montra, agenda] = await Promise.all([
    rpc<PontoNoGlobo[]>('pontos_no_globo').catch(semIsto('pontos por ler')),
    lerMontra().catch(semIsto('montra por ler')),
    rpc<AgendaNoGlobo[]>('agenda_no_globo').catch(semIsto('agenda por ler')),
  ]);
  return { pontos, montra, agenda };
}

export async function lerEstreias(): Promise<EstreiaRecente[] | null> {
  if (DEMO) return [];
  return rpc<EstreiaRecente[]>('estreias_no_globo', { dias: DIAS_DE_ESTREIA }).catch(
    semIsto('estreias por ler'),
  );
}

/** None when the read fails: adding a zone that turns out to be there already is no error. */
export async function lerChaves(tabela: TabelaDeZonas): Promise<string[]> {
  if (DEMO) return [];
  const { data } = await supabase.from(tabela).select('chave');
  return data?.map(({ chave }) => chave) ?? [];
}

export async function juntarZona(tabela: TabelaDeZonas, linha: ZonaGuardada | AlertaZona): Promise<boolean> {
  if (DEMO) return true;
  const { error } = await supabase.from(tabela).insert(linha);
  return !error || error.code === LINHA_REPETIDA;
}

export async function tirarZona(tabela: TabelaDeZonas, chave: string): Promise<boolean> {
  if (DEMO) return true;
  const { error } = await supabase.from(tabela).delete().eq('chave', chave);
  return !error;
}

const registadas = new Set<string>();

/** Logs a search once per zone and service for as long as the app runs, whether or not the call succeeds. */
export function registarProcura(zona: Zona, servico: string | null, haviaGente: boolean): void {
  const procura = `${zona.chave}|${servico ?? ''}`;
  if (DEMO || registadas.has(procura)) return;
  registadas.add(procura);
  rpc('registar_procura_no_globo', {
    p_chave: zona.chave,
    p_concelho: concelhoDaZona(zona),
    p_servico: servico,
    p_havia_gente: haviaGente,
  }).catch(semIsto('procura por registar'));
}
