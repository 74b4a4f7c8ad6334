import { type SessionLocation, seDesloca } from '@/rules/records/booking';
import type { ServiceSlug } from '@/rules/services/catalogue';
import { estadoDoRelampago, type MarcacaoRelampago } from '../estadoDoRelampago';
import {
  type FlashPedidoRequest,
  type FlashRequest,
  type FlashRequestStatus,
  LIMITES_DO_PEDIDO,
} from '../records';

export type PedidoDoCliente = FlashRequest & { marcacao?: MarcacaoRelampago };

export function estadoDoPedido({ status, expires_at }: FlashRequest, agora: number): FlashRequestStatus {
  return status === 'open' && expires_at && Date.parse(expires_at) <= agora ? 'expired' : status;
}

/** Whether the request may change by itself: a therapist can still take it, or it waits for payment. */
export function emCurso(pedido: PedidoDoCliente, agora: number): boolean {
  if (estadoDoPedido(pedido, agora) === 'open') return true;
  return !!pedido.marcacao && estadoDoRelampago(pedido.marcacao, agora) === 'porPagar';
}

export type CamposDoRelampago = {
  zone: string;
  service: ServiceSlug | null;
  duration: number | null;
  location: SessionLocation | null;
  address: string;
  preferred: string | null;
  note: string;
};

export const RELAMPAGO_VAZIO: CamposDoRelampago = {
  zone: '',
  service: null,
  duration: null,
  location: null,
  address: '',
  preferred: null,
  note: '',
};

const aparado = (texto: string, limite: number) => texto.trim().slice(0, limite) || null;

const OBRIGATORIOS = ['zone', 'service', 'duration', 'location', 'address'] as const;
export type CampoObrigatorio = (typeof OBRIGATORIOS)[number];

/** The request to send, or the fields that it lacks, in the form's order. */
export function pedidoDoFormulario(formulario: CamposDoRelampago): FlashPedidoRequest | CampoObrigatorio[] {
  const { service, duration, location, preferred } = formulario;
  const zone = aparado(formulario.zone, LIMITES_DO_PEDIDO.zone);
  // An address that the form no longer shows must not leave the phone.
  const address = seDesloca(location) ? aparado(formulario.address, LIMITES_DO_PEDIDO.address) : null;
  const semMorada = seDesloca(location) && !address;
  if (!zone || !service || !duration || !location || semMorada) {
    const campos = { zone, service, duration, location, address: !semMorada };
    return OBRIGATORIOS.filter((campo) => !campos[campo]);
  }

  const note = aparado(formulario.note, LIMITES_DO_PEDIDO.note);
  return { zone, service, duration, location, note, address, preferred };
}
