import { logFault } from '@/core/failures';
import { createStore } from '@/core/store';
import {
  getLocationPermission,
  locationServicesOn,
  type Position,
  requestLocationPermission,
} from '@/platform/location';
import { seDesloca } from '@/rules/records/booking';
import { guardarConsentimento, guardarPosicao } from './api';
import { criarVigia } from './criarVigia';
import type { MarcacaoAceite } from './situacao';

const INTERVALO_ENTRE_RECARGAS_MS = 30_000;

export type ResultadoDaLocalizacao = 'ok' | 'recusada' | 'bloqueada' | 'semGps';
export type ResultadoDaMudanca = ResultadoDaLocalizacao | 'porPagar' | 'erro';

type Consentimento = Pick<MarcacaoAceite, 'live_location_consent' | 'payment_status' | 'location'>;

const SEM_AVISOS = { semPermissao: false, semGps: false };

/** The therapist's live position for one booking. The server's consent flag has the last word. */
export function criarPartilha(bookingId: string, recarregar: () => unknown) {
  const estado = createStore({ partilhar: false, aMudar: false, ...SEM_AVISOS });
  const mudar = (campos: Partial<ReturnType<typeof estado.get>>) =>
    estado.set({ ...estado.get(), ...campos });
  const vigia = criarVigia(enviar, () => mudar({ semGps: true }));
  let montada = false;
  let emViagem = false;
  let ultimaRecarga = Number.NEGATIVE_INFINITY;
  let ultimaPosicao: Position | null = null;

  async function enviar(position: Position) {
    ultimaPosicao = position;
    if (estado.get().semGps) mudar({ semGps: false });
    if (await guardarPosicao(bookingId, position)) return;
    // The consent may have ended elsewhere.
    if (Date.now() - ultimaRecarga <= INTERVALO_ENTRE_RECARGAS_MS) return;
    ultimaRecarga = Date.now();
    recarregar();
  }

  const deveEnviar = () => montada && emViagem && estado.get().partilhar && !estado.get().aMudar;

  /** Resumes without asking for anything. */
  async function retomar() {
    if (!deveEnviar()) return;
    try {
      const { granted } = await getLocationPermission();
      mudar({ semPermissao: !granted });
      if (!granted) return vigia.stopWatching();
      if (vigia.aCorrer()) return;
      const comGps = await locationServicesOn();
      if (comGps && deveEnviar()) await vigia.iniciarEnvio(false);
      mudar({ semGps: !comGps });
    } catch (error) {
      logFault('partilha', error);
      mudar({ semGps: true });
    }
  }

  async function pedirLocalizacao(): Promise<ResultadoDaLocalizacao> {
    try {
      const { granted, canAskAgain } = await requestLocationPermission();
      mudar({ semPermissao: !granted });
      if (!granted) return canAskAgain ? 'recusada' : 'bloqueada';
      if (montada) await vigia.iniciarEnvio(true);
      mudar({ semGps: false });
      return 'ok';
    } catch (error) {
      logFault('partilha', error);
      mudar({ semGps: true });
      return 'semGps';
    }
  }

  async function acertar() {
    if (estado.get().partilhar) return retomar();
    vigia.stopWatching();
    mudar(SEM_AVISOS);
  }

  async function consentir(on: boolean): Promise<ResultadoDaMudanca> {
    ultimaPosicao = null;
    if (!on) vigia.stopWatching();
    const localizacao = on ? await pedirLocalizacao() : 'ok';
    if (localizacao !== 'ok') return localizacao;

    const reply = await guardarConsentimento({ bookingId, on });
    if (!reply.ok) return reply.error === 'porPagar' ? 'porPagar' : 'erro';
    mudar({ partilhar: on });
    // A fix that came before the consent was refused, and the next may be 25 metres away.
    if (on && ultimaPosicao) void enviar(ultimaPosicao);
    recarregar();
    return 'ok';
  }

  return {
    estado,
    retomar,
    pedirLocalizacao,

    /** Returns what ends the watch for good. */
    montar() {
      montada = true;
      return () => {
        montada = false;
        vigia.stopWatching();
      };
    },

    /** Takes each booking that is read. */
    async espelhar({ live_location_consent, payment_status, location }: Consentimento) {
      emViagem = payment_status === 'paid' && seDesloca(location);
      if (estado.get().aMudar) return;
      mudar({ partilhar: live_location_consent });
      await acertar();
    },

    async toggle(): Promise<ResultadoDaMudanca> {
      if (estado.get().aMudar) return 'ok';
      mudar({ aMudar: true });
      const resultado = await consentir(!estado.get().partilhar);
      mudar({ aMudar: false });
      await acertar();
      return resultado;
    },
  };
}
