import { useEffect, useState } from 'react';
import { logFault, recover } from '@/core/failures';
import {
  currentPosition,
  getLocationPermission,
  lastKnownPosition,
  type Position,
  requestLocationPermission,
  reverseGeocode,
} from '@/platform/location';
import { storage } from '@/platform/storage';
import { MINUTE_MS } from '@/rules/time/units';
import { type Coordenada, comoCoordenada } from './geo';

export type Localizacao = { nome: string | null; coord: Coordenada | null };

const CHAVE_DA_LOCALIDADE = 'quorela_localidade';
const CHAVE_DA_COORDENADA = 'quorela_coord';
const PAUSA_ANTES_DE_REPETIR_MS = 1500;
const RECENTE_MS = 10 * MINUTE_MS;
/** Android can look for a minute before it gives up, and the button shows nothing meanwhile. */
const ESPERA_MS = 8000;

async function nomeDaLocalidade(coord: Coordenada): Promise<string | null> {
  const lugar = await reverseGeocode(coord).catch(() => null);
  return (lugar?.city ?? lugar?.subregion ?? lugar?.district)?.trim() || null;
}

function guardarCoordenada({ lat, lng }: Position): Coordenada {
  void storage.setJson(CHAVE_DA_COORDENADA, { lat, lng });
  return { lat, lng };
}

async function novaPosicao(): Promise<Position | null> {
  try {
    return await currentPosition({ accuracy: 'low' });
  } catch (error) {
    const codigo = String((error as { code?: unknown } | null)?.code);
    if (codigo.includes('SETTINGS_UNSATISFIED')) return null;
    // Location that was switched on a moment ago needs a little while for its first fix.
    await new Promise((resolve) => setTimeout(resolve, PAUSA_ANTES_DE_REPETIR_MS));
    return currentPosition({ accuracy: 'low', mayShowUserSettingsDialog: false });
  }
}

/** A phone that was switched off on a journey still knows the place where it began: that is shown only for want of a new one. */
async function posicaoAtual(): Promise<Position | null> {
  const recente = await lastKnownPosition(RECENTE_MS);
  if (recente) return recente;
  const nova = novaPosicao().catch(recover('localizacao', null));
  const antiga = await lastKnownPosition();
  if (!antiga) return nova;
  const espera = new Promise<null>((resolve) => setTimeout(resolve, ESPERA_MS, null));
  return (await Promise.race([nova, espera])) ?? antiga;
}

/** The device's point, asking for permission if need be. Null when refused or without a fix. */
export async function pedirLocalizacao(): Promise<Coordenada | null> {
  try {
    const permitida = (await getLocationPermission()).granted || (await requestLocationPermission()).granted;
    const posicao = permitida && (await posicaoAtual());
    if (!posicao) return null;

    const coord = guardarCoordenada(posicao);
    void nomeDaLocalidade(coord).then((nome) => (nome ? storage.setItem(CHAVE_DA_LOCALIDADE, nome) : null));
    return coord;
  } catch (error) {
    logFault('localizacao', error);
    return null;
  }
}

/** Reports what was stored and then what the device already knows. `informar` answers whether anyone listens. */
async function lerSemPedir(informar: (parte: Partial<Localizacao>) => boolean): Promise<void> {
  informar({
    nome: (await storage.getItem(CHAVE_DA_LOCALIDADE)) || null,
    coord: comoCoordenada(await storage.getJson(CHAVE_DA_COORDENADA)),
  });

  const posicao = (await getLocationPermission()).granted && (await lastKnownPosition());
  if (!posicao) return;
  const coord = guardarCoordenada(posicao);
  informar({ coord });

  const nome = await nomeDaLocalidade(coord);
  if (nome && informar({ nome })) await storage.setItem(CHAVE_DA_LOCALIDADE, nome);
}

/** Where the device is, as far as that is known without asking the user. */
export function useLocalizacao(): Localizacao {
  const [localizacao, setLocalizacao] = useState<Localizacao>({ nome: null, coord: null });

  useEffect(() => {
    let montado = true;
    lerSemPedir((parte) => {
      if (montado) setLocalizacao((atual) => ({ ...atual, ...parte }));
      return montado;
    }).catch(() => {});
    return () => {
      montado = false;
    };
  }, []);

  return localizacao;
}

export function useLocalidade(): string | null {
  return useLocalizacao().nome;
}
