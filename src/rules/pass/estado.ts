import { comissaoDoNivel } from './comissao';
import { degrausPorAbrir, patamarDoCliente, progressoDoCliente } from './escada';
import { porAbrir } from './estrada';
import { fotosNaGaleria, temFerramenta } from './ferramentas';
import { missoes, type Semana } from './missoes';
import { patamar } from './patamares';
import { type ContagensDoPasse, linhasDePontos, pontos, progresso } from './pontos';
import { FERRAMENTAS } from './premios';

type Factos = { contagens: ContagensDoPasse; semana: Semana; resgatados: number[]; admin: boolean };

/** All that follows from a therapist's counts and opened levels. The server and the samples share it. */
export function estadoDoPasse({ contagens, semana, resgatados, admin }: Factos) {
  const abertos = new Set(resgatados);
  const avanco = progresso(pontos(contagens));
  return {
    ferramentas: FERRAMENTAS.filter((id) => temFerramenta(id, { admin, resgatados: abertos })),
    contagens,
    total: avanco.total,
    nivel: avanco.nivel,
    patamar: patamar(avanco.nivel),
    progresso: avanco,
    linhas: linhasDePontos(contagens),
    resgatados,
    porAbrir: porAbrir(avanco.nivel, abertos),
    missoes: missoes(contagens, semana),
    comissaoBps: comissaoDoNivel(avanco.nivel, contagens.sessoes),
    fotosNaGaleria: fotosNaGaleria(abertos),
  };
}

/** The same for a client. */
export function estadoDoCliente(sessoes: number, resgatados: number[]) {
  const avanco = progressoDoCliente(sessoes);
  return {
    sessoes,
    patamar: patamarDoCliente(sessoes),
    progresso: avanco,
    resgatados,
    porAbrir: degrausPorAbrir(avanco.degrau, new Set(resgatados)),
  };
}
