import { settings } from '@/core/settings';
import { AVALIACOES_PROPRIAS, SESSOES_PROPRIAS } from '@/marketplace/demo/propria';
import { commissionCentsAt } from '@/rules/money/commission';
import { deUmAte } from '@/rules/pass/contagem';
import { premiosDoDegrau } from '@/rules/pass/escada';
import { estadoDoCliente, estadoDoPasse } from '@/rules/pass/estado';
import { COMISSAO_PLATINA_BPS, premiosDoNivel, VALE_A_CADA_NIVEIS } from '@/rules/pass/estrada';
import { CONTAGENS_VAZIAS } from '@/rules/pass/pontos';
import { hojeYmd } from '@/rules/time/relogio';
import { DAY_MS } from '@/rules/time/units';
import type {
  Chegadas,
  PasseClienteReply,
  PassePostReply,
  PasseReply,
  PasseSeloReply,
  PasseSessaoZeroReply,
  SessaoParaZero,
} from './replies';

const PERFIL = { nome: settings.previewName, avatar: null };
const COMUM = { aberto: true, perfil: PERFIL, valesAtivos: false };

/** `?passe=platina` or `?passe=platina20` in the preview's address picks another sample. */
const amostraPedida = () => new URLSearchParams(globalThis.location?.search).get('passe');

const diaDaquiA = (dias: number) => hojeYmd(Date.now() + dias * DAY_MS);

function sessaoParaZero(dias: number, priceEur: number, service: string): SessaoParaZero {
  return {
    id: `amostra-${dias}`,
    startsAt: `${diaDaquiA(dias)}T15:00:00Z`,
    priceEur,
    service,
    poupaCentimos: commissionCentsAt(priceEur, COMISSAO_PLATINA_BPS),
  };
}

function passeDePrata(): PasseReply {
  const estado = estadoDoPasse({
    contagens: {
      ...CONTAGENS_VAZIAS,
      sessoes: SESSOES_PROPRIAS,
      retornos: 9,
      avaliacoes: AVALIACOES_PROPRIAS,
      checkinsSeguranca: 15,
      checkinsDiarios: 42,
      semanasCheias: 6,
      perfilCompleto: true,
    },
    semana: { checkinHojeFeito: false, sessoesEstaSemana: 2 },
    resgatados: deUmAte(4),
    admin: false,
  });
  return { ...COMUM, ...estado, sessoesZero: [], sessoesParaZero: [] };
}

function passeDePlatina(resgatados: number[]): PasseReply {
  const estado = estadoDoPasse({
    contagens: {
      ...CONTAGENS_VAZIAS,
      sessoes: 130,
      retornos: 40,
      avaliacoes: 80,
      checkinsSeguranca: 60,
      checkinsDiarios: 120,
      semanasCheias: 25,
      perfilCompleto: true,
    },
    semana: { checkinHojeFeito: false, sessoesEstaSemana: 1 },
    resgatados,
    admin: false,
  });
  return {
    ...COMUM,
    ...estado,
    sessoesZero: [{ nivel: 15, usada: false }],
    sessoesParaZero: [sessaoParaZero(2, 70, 'relaxamento'), sessaoParaZero(5, 90, 'desportiva')],
  };
}

export function amostraDoPasse(pedida = amostraPedida()): PasseReply {
  const abertos = [...deUmAte(10), 12, 15, 17];
  if (pedida === 'platina') return passeDePlatina([...abertos, 20]);
  return pedida === 'platina20' ? passeDePlatina(abertos) : passeDePrata();
}

export function amostraDasChegadas(): Chegadas | null {
  if (amostraPedida() !== 'platina') return null;
  return {
    desde: diaDaquiA(-29),
    completa: true,
    total: 23,
    porOrigem: [
      { origem: 'instagram', n: 12 },
      { origem: 'google', n: 6 },
      { origem: 'direto', n: 5 },
    ],
  };
}

export function amostraDoCliente(): PasseClienteReply {
  return {
    aberto: true,
    ...estadoDoCliente(12, [1]),
    confianca: { earned: true, count: 9, pct: 100, distinctMassagistas: 4 },
    perfil: PERFIL,
  };
}

export function amostraDoMarcoAberto(nivel: number): PassePostReply {
  const codigoDoVale = nivel % VALE_A_CADA_NIVEIS === 0 ? 'K7QM2XPD' : null;
  return { ok: true, nivel, premios: premiosDoNivel(nivel), codigoDoVale, valeAtivo: false };
}

export function amostraDoDegrauAberto(nivel: number): PassePostReply {
  return { ok: true, nivel, premios: premiosDoDegrau(nivel), codigoDoVale: null, valeAtivo: false };
}

export const AMOSTRA_DA_SESSAO_ZERO: PasseSessaoZeroReply = { ok: true, centimos: 280 };
export const AMOSTRA_DO_SELO: PasseSeloReply = { nivel: 6, patamar: 'prata', ativo: true };
