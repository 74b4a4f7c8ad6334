import type { Translator } from '@/core/i18n/translator';
import { minutosQuePassaram } from '@/rules/flash/timing';
import { formatNumber } from '@/rules/intl';
import { bcp47 } from '@/rules/locales';
import { horaLocal } from '@/rules/time/formats';
import type { Frases } from '../useFrases';
import { distanciaLegivel, minutosAteChegar } from './distancia';
import { PERTO_M } from './seguimento';
import type { Seguimento } from './useSeguimento';

export type Painel = { tom: 'vivo' | 'fundo' | 'destaque'; linha: string; detalhe?: string; botao?: string };

type Contexto = { t: Translator; frase: Frases['frase']; locale: string; agora: number };
type Situacao = Pick<Seguimento, 'fase' | 'permissao' | 'falhou'>;

function painelVivo(km: number, { t, frase, locale }: Contexto): Painel {
  const min = minutosAteChegar(km);
  const distancia = distanciaLegivel(km);
  return {
    tom: 'vivo',
    linha: frase(min === 1 ? 'etaNow' : 'etaMin', { min }),
    detalhe:
      'm' in distancia
        ? t('liveLocation.map.distanciaM', distancia)
        : t('liveLocation.map.distanciaKm', { km: formatNumber(distancia.km, bcp47(locale)) }),
  };
}

function painelSemMinha({ permissao, falhou }: Situacao, { t, frase }: Contexto): Painel {
  if (permissao === 'concedida' && !falhou) return { tom: 'fundo', linha: t('checkin.capturing') };
  const base = { tom: 'fundo', detalhe: frase('soNoDispositivo') } as const;
  return permissao === 'bloqueada'
    ? { ...base, linha: frase('localizacaoBloqueada'), botao: t('autostart.abrir') }
    : { ...base, linha: frase(falhou ? 'semGps' : 'needLocation'), botao: frase('usarLocalizacao') };
}

/** What the follow card says. Null once the session has ended. */
export function painelDoSeguimento(situacao: Situacao, contexto: Contexto): Painel | null {
  const { fase } = situacao;
  const { frase, locale, agora } = contexto;
  const chegada = (linha: string): Painel => ({ tom: 'destaque', linha, detalhe: frase('teuCheckin') });

  switch (fase.estado) {
    case 'vivo':
      return painelVivo(fase.km, contexto);
    case 'semMinha':
      return painelSemMinha(situacao, contexto);
    case 'antiga': {
      const min = minutosQuePassaram(fase.desdeMs, agora);
      const linha = frase(min < 1 ? 'ultimaPosicaoAgora' : 'ultimaPosicao', { min });
      return { tom: 'fundo', linha, detalhe: frase('semSinal') };
    }
    case 'espera':
      return { tom: 'fundo', linha: frase('esperaPartilha') };
    case 'parou':
      return { tom: 'fundo', linha: frase('deixouDePartilhar') };
    case 'chegouPerto':
      return chegada(frase('chegouPerto', { m: PERTO_M }));
    case 'chegou':
      return chegada(frase('chegouAs', { hora: horaLocal(fase.quando, locale) }));
    case 'terminou':
      return null;
  }
}
