import { SESSOES_PROPRIAS } from '@/marketplace/demo/propria';
import type { PasseReply } from '@/pass/replies';
import { abertasDeAmostra, CONTA_NOVA, contaDeAmostra } from '../account/samples';
import { type DadosDoPainel, painelDe, SEM_ACESSORIOS } from './painel';

export function amostraDoPainel(novo: boolean, passe: PasseReply | null): DadosDoPainel {
  if (novo) return painelDe(CONTA_NOVA, [], { ...SEM_ACESSORIOS, totalFeitas: 0 }, Date.now());
  const conta = contaDeAmostra();
  const acessorios = { slug: conta.perfil.slug, totalFeitas: SESSOES_PROPRIAS, passe, credits: [] };
  return painelDe(conta, abertasDeAmostra(), acessorios, Date.now());
}
