import type { Estatisticas } from '@/globe/zones/estatisticas';
import type { DadosDoGlobo, MassagistaNoGlobo } from '@/globe/zones/massagistaNoGlobo';
import { comMaiuscula } from '@/rules/text/comMaiuscula';
import { abreviar } from '@/rules/text/nomes';
import { diaDaSemana, ymdLocal } from '@/rules/time/calendario';
import { trabalhaNoDia } from '../data/montarDados';

const SEM_DIA = 99;
const SEM_PRECO = 999;

export interface PessoaDaZona {
  id: string;
  nome: string;
  foto: string | null;
  rating: number | null;
  servico: string | null;
  disp: { texto: string; agora: boolean } | null;
  /** 0 is free now, 1 free today, 2 to 8 the next working day from tomorrow on. */
  ordem: number;
  preco: number | null;
}

export interface TextosDasPessoas {
  agora: string;
  hoje: string;
  amanha: string;
  semNome: string;
  /** Monday first. */
  diasLongos: readonly string[];
}

function quandoAtende(
  m: MassagistaNoGlobo | undefined,
  hoje: number,
  textos: TextosDasPessoas,
): Pick<PessoaDaZona, 'ordem' | 'disp'> {
  if (m?.livre) return { ordem: 0, disp: { texto: textos.agora, agora: true } };
  if (m?.hoje) return { ordem: 1, disp: { texto: textos.hoje, agora: false } };
  for (let daqui = 1; m && daqui <= 7; daqui++) {
    const dia = (hoje + daqui) % 7;
    if (!trabalhaNoDia(m.dias, dia)) continue;
    const texto = daqui === 1 ? textos.amanha : comMaiuscula(textos.diasLongos[dia] ?? '');
    return { ordem: 1 + daqui, disp: { texto, agora: false } };
  }
  return { ordem: SEM_DIA, disp: null };
}

/** Who can come soonest first; then the best rated, then the cheapest. */
export function pessoasDaZona(
  est: Pick<Estatisticas, 'ids'>,
  dados: DadosDoGlobo,
  servico: string | null,
  textos: TextosDasPessoas,
  fotoDe: (caminho: string) => string | null,
  agora = new Date(),
): PessoaDaZona[] {
  const hoje = diaDaSemana(ymdLocal(agora));
  const pessoas = est.ids.map((id): PessoaDaZona => {
    const m = dados.get(id);
    return {
      id,
      nome: m?.nome ? abreviar(m.nome) : textos.semNome,
      foto: m?.foto ? fotoDe(m.foto) : null,
      rating: m?.reviews ? m.rating : null,
      servico: m?.servicos.find((slug) => slug === servico) ?? m?.servicos[0] ?? null,
      preco: m?.preco ?? null,
      ...quandoAtende(m, hoje, textos),
    };
  });
  return pessoas.sort(
    (a, b) =>
      a.ordem - b.ordem ||
      (b.rating ?? 0) - (a.rating ?? 0) ||
      (a.preco ?? SEM_PRECO) - (b.preco ?? SEM_PRECO),
  );
}
