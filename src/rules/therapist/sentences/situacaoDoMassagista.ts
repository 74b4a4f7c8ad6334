import type { KycStatus } from '@/rules/records/massagista';
import {
  type EstadoDasPortas,
  enumerar,
  type ForaDaProcura,
  nomeDaPorta,
  PASSOS_ORDEM,
  type Porta,
  portasEmFalta,
} from './portas';

export type SituacaoDoMassagista = { texto: string; tom: 'bom' | 'meio' | 'parado'; faltam: Porta[] };

type Frase = Omit<SituacaoDoMassagista, 'faltam'>;

const DA_IDENTIDADE: Partial<Record<KycStatus, string>> = {
  pending: 'Identidade em análise na Didit',
  expired: 'A sessão de identidade expirou',
  declined: 'A Didit recusou a identidade',
};

const FORA_DA_PROCURA: Record<ForaDaProcura, string> = {
  pausa: 'está em pausa',
  escondido: 'escolheu não aparecer',
  desativado: 'desativou a conta',
};

const meio = (texto: string): Frase => ({ texto, tom: 'meio' });
const lista = (portas: Porta[]) => enumerar(portas.map(nomeDaPorta));

/** Where a therapist stands in the onboarding, in one sentence. */
export function situacaoDoMassagista(estado: EstadoDasPortas): SituacaoDoMassagista {
  const faltam = portasEmFalta(estado);
  return { ...(faltam.length > 0 ? aCaminho(estado, faltam) : comAsPortasFechadas(estado)), faltam };
}

function aCaminho(
  { kyc, cert, kycStatus, naProcura, foraDaProcura }: EstadoDasPortas,
  faltam: Porta[],
): Frase {
  const identidade = !kyc && kycStatus && DA_IDENTIDADE[kycStatus];
  if (identidade) {
    const outras = faltam.filter((porta) => porta !== 'kyc');
    return meio(outras.length > 0 ? `${identidade}; falta ${lista(outras)}.` : `${identidade}.`);
  }
  if (faltam.length === PASSOS_ORDEM.length)
    return { texto: 'Ainda não começou o onboarding.', tom: 'parado' };
  if (naProcura) return meio(`Já está na procura; falta ${lista(faltam)}.`);
  if (naProcura === false && kyc && cert && foraDaProcura) {
    return meio(`Falta ${lista(faltam)}; não aparece na procura: ${FORA_DA_PROCURA[foraDaProcura]}.`);
  }
  return meio(`Falta ${lista(faltam)}.`);
}

function comAsPortasFechadas({ temMenu, temAgenda, naProcura, foraDaProcura }: EstadoDasPortas): Frase {
  if (naProcura === false) {
    const motivo = foraDaProcura ? `: ${FORA_DA_PROCURA[foraDaProcura]}` : '';
    return meio(`As 3 portas estão fechadas, mas não aparece na procura${motivo}.`);
  }
  if (temMenu && temAgenda) {
    const texto = naProcura
      ? 'Tudo pronto: aparece na procura e aceita marcações.'
      : 'As 3 portas estão fechadas e já dá para marcar.';
    return { texto, tom: 'bom' };
  }
  const inicio = naProcura ? 'Aparece na procura' : 'As 3 portas estão fechadas';
  const falta = [!temMenu && 'serviços com preço', !temAgenda && 'agenda'].filter(Boolean).join(' nem ');
  return meio(`${inicio}, mas ainda não dá para marcar — falta ${falta}.`);
}
