import { logFault, recover } from '@/core/failures';
import { createStore } from '@/core/store';
import {
  getLocationPermission,
  locationServicesOn,
  type Position,
  requestLocationPermission,
} from '@/platform/location';
import { seDesloca } from '@/rules/records/booking';
import { criarVigia } from '../criarVigia';
import { guardarConsentimento, guardarPosicao } from './api';
import type { MarcacaoAceite } from './situacao';

const INTERVALO_ENTRE_RECARGAS_MS = 30_000;
const VIGIA = { accuracy: 'high', timeInterval: 10_000, distanceInterval: 25 } as const;

export type ResultadoDaLocalizacao = 'ok' | 'recusada' | 'bloqueada' | 'semGps';
export type ResultadoDaMudanca = ResultadoDaLocalizacao | 'porPagar' | 'erro' | 'semResposta';

type Consentimento = Pick<MarcacaoAceite, 'live_location_consent' | 'payment_status' | 'location'>;

/** What keeps a phone that may be located from being so. */
type SemGps = 'desligado' | 'semPosicao';

const SEM_AVISOS = { semPermissao: false, semGps: null as SemGps | null };

/** The therapist's live position for one booking. The server's consent flag has the last word. */
export function criarPartilha(bookingId: string, recarregar: () => unknown) {
  const estado = createStore({ partilhar: false, aMudar: false, ...SEM_AVISOS });
  const mudar = (campos: Partial<ReturnType<typeof estado.get>>) =>
    estado.set({ ...estado.get(), ...campos });
  const vigia = criarVigia(VIGIA, enviar, avisar);
  let montada = false;
  let emViagem = false;
  let ultimaRecarga = Number.NEGATIVE_INFINITY;

  async function avisar() {
    const ligado = await locationServicesOn().catch(recover('partilha', false));
    mudar({ semGps: ligado ? 'semPosicao' : 'desligado' });
  }

  async function enviar(position: Position) {
    if (estado.get().semGps) mudar({ semGps: null });
    if (await guardarPosicao(bookingId, position)) return;
    // The consent may have ended elsewhere.
    if (Date.now() - ultimaRecarga <= INTERVALO_ENTRE_RECARGAS_MS) return;
    ultimaRecarga = Date.now();
    recarregar();
  }

  /** An iPhone also counts location that is switched off as refused. */
  async function dizerDaPermissao(granted: boolean) {
    const ligado = granted || (await locationServicesOn().catch(recover('partilha', true)));
    mudar(ligado ? { semPermissao: !granted } : { semPermissao: false, semGps: 'desligado' });
  }

  const deveEnviar = () => montada && emViagem && estado.get().partilhar && !estado.get().aMudar;

  /** Resumes without asking for anything. */
  async function retomar() {
    if (!deveEnviar()) return;
    const { granted } = await getLocationPermission().catch(recover('partilha', { granted: false }));
    if (!deveEnviar()) return;
    void dizerDaPermissao(granted);
    if (granted) await vigia.conferir();
    else vigia.stopWatching();
  }

  async function pedirLocalizacao(): Promise<ResultadoDaLocalizacao> {
    try {
      const { granted, canAskAgain } = await requestLocationPermission();
      await dizerDaPermissao(granted);
      if (!granted) return canAskAgain ? 'recusada' : 'bloqueada';
      if (montada) await vigia.iniciarEnvio(true);
      // An iPhone starts the watch all the same.
      if (await locationServicesOn()) {
        mudar({ semGps: null });
        return 'ok';
      }
    } catch (error) {
      logFault('partilha', error);
    }
    mudar({ semGps: 'desligado' });
    return 'semGps';
  }

  async function acertar() {
    if (estado.get().partilhar) return retomar();
    vigia.stopWatching();
    mudar(SEM_AVISOS);
  }

  async function consentir(on: boolean): Promise<ResultadoDaMudanca> {
    if (!on) vigia.stopWatching();
    const localizacao = on ? await pedirLocalizacao() : 'ok';
    if (localizacao !== 'ok') return localizacao;

    const reply = await guardarConsentimento({ bookingId, on });
    if (!reply.ok && !reply.error) return 'semResposta';
    if (!reply.ok) return reply.error === 'porPagar' ? 'porPagar' : 'erro';
    mudar({ partilhar: on });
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
