import { carimboDe } from '../../checkin/carimbos';
import type { BookingCheckinStatus } from '../../records';
import type { FlashLiveLocation } from '../records';
import { haversineKm, type Ponto } from './distancia';

const ANTIGA_APOS_MS = 45_000;
export const PERTO_M = 150;

export type PosicaoPartilhada = Pick<FlashLiveLocation, 'lat' | 'lng' | 'updated_at'>;

/** What the client's phone knows of the therapist's journey. */
export type Trajeto = {
  terapeuta: PosicaoPartilhada | null;
  /** Never leaves the phone. */
  minha: Ponto | null;
  /** Null until they have been read. */
  carimbos: BookingCheckinStatus[] | null;
  jaPartilhou: boolean;
  /** Outlives the therapist's position, to tell an arrival from a sharing that just stopped. */
  ultimaDistanciaKm: number | null;
};

export const SEM_TRAJETO: Trajeto = {
  terapeuta: null,
  minha: null,
  carimbos: null,
  jaPartilhou: false,
  ultimaDistanciaKm: null,
};

/** What is left out keeps its value, as after a failed read. */
export type Novidade = Partial<Omit<Trajeto, 'ultimaDistanciaKm'>>;

export function comNovidade(anterior: Trajeto, novidade: Novidade): Trajeto {
  const trajeto = { ...anterior, ...novidade };
  const { terapeuta, minha } = trajeto;
  if (terapeuta) trajeto.jaPartilhou = true;
  if (terapeuta && minha) trajeto.ultimaDistanciaKm = haversineKm(terapeuta, minha);
  return trajeto;
}

export type EstadoDoSeguimento =
  | { estado: 'terminou' | 'semMinha' | 'chegouPerto' | 'parou' | 'espera' }
  | { estado: 'chegou'; quando: string }
  | { estado: 'antiga'; desdeMs: number }
  | { estado: 'vivo'; km: number };

export function estadoDoSeguimento(
  trajeto: Trajeto,
  massagistaId: string,
  agora: number,
): EstadoDoSeguimento {
  const { terapeuta, minha, jaPartilhou, ultimaDistanciaKm } = trajeto;
  const carimbos = trajeto.carimbos ?? [];
  if (carimboDe(carimbos, massagistaId, 'out')) return { estado: 'terminou' };
  const chegada = carimboDe(carimbos, massagistaId, 'in');
  if (chegada) return { estado: 'chegou', quando: chegada };

  if (terapeuta) {
    const desdeMs = Date.parse(terapeuta.updated_at);
    if (agora - desdeMs > ANTIGA_APOS_MS) return { estado: 'antiga', desdeMs };
    return minha ? { estado: 'vivo', km: haversineKm(terapeuta, minha) } : { estado: 'semMinha' };
  }
  if (!jaPartilhou) return { estado: 'espera' };
  return {
    estado: ultimaDistanciaKm !== null && ultimaDistanciaKm * 1000 < PERTO_M ? 'chegouPerto' : 'parou',
  };
}
