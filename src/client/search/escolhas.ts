import type { CertType } from '@/rules/certificates/selos';
import type { ServiceSlug } from '@/rules/services/catalogue';

export type SuperficieDaProcura = 'inicio' | 'globo' | 'lista';

export type EscolhaPendente<Valor> = Valor & { seq: number; origem: SuperficieDaProcura };

let sequencia = 0;

/** Hands the last choice of one kind to each of the other surfaces, once. */
function criarPassagem<Valor extends object>() {
  let ultima: EscolhaPendente<Valor> | null = null;
  const vistas: Record<SuperficieDaProcura, number> = { inicio: 0, globo: 0, lista: 0 };

  return {
    escolher(valor: Valor, origem: SuperficieDaProcura): void {
      sequencia += 1;
      ultima = { ...valor, seq: sequencia, origem };
      vistas[origem] = sequencia;
    },
    porVer(origem: SuperficieDaProcura): EscolhaPendente<Valor> | null {
      const pendente = ultima && ultima.seq > vistas[origem] ? ultima : null;
      vistas[origem] = sequencia;
      return pendente;
    },
    esquecer(): void {
      ultima = null;
    },
  };
}

const zonas = criarPassagem<{ nome: string }>();
const certificados = criarPassagem<{ cert: CertType | null }>();
const servicos = criarPassagem<{ servico: ServiceSlug | null }>();

/** What one person looked for is not for the next. */
export function esquecerEscolhas(): void {
  for (const passagem of [zonas, certificados, servicos]) passagem.esquecer();
}

export function escolherZona(texto: string, origem: SuperficieDaProcura): void {
  const nome = texto.trim();
  if (nome) zonas.escolher({ nome }, origem);
}

/** Null is a choice too: a cleared filter travels like a chosen one. */
export function escolherCert(cert: CertType | null, origem: SuperficieDaProcura): void {
  certificados.escolher({ cert }, origem);
}

export function escolherServico(servico: ServiceSlug | null, origem: SuperficieDaProcura): void {
  servicos.escolher({ servico }, origem);
}

// Reading consumes: a second call gives null until another surface chooses again.
export const zonaPorVer = zonas.porVer;
export const certPorVer = certificados.porVer;
export const servicoPorVer = servicos.porVer;
