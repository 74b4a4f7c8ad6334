/*
 * Translates the therapist's pass state into the props of HeroiDoPasse, which does the drawing.
 * The level label gets non-breaking spaces, so a line break can fall after the tier but not
 * between the word and its number.
 */
import { useTranslations } from '@/core/i18n/useTranslations';
import { PR, PR_POR_NIVEL } from '@/rules/pass/pontos';
import { Text } from '@/ui/Text';
import { metalDoPatamar } from '../appearance/metais';
import type { PasseReply } from '../replies';
import { HeroiDoPasse } from './HeroiDoPasse';

interface HeroiProps {
  /** With only the levels that still wait on this screen in `porAbrir`. */
  estado: PasseReply;
  /**
   * Passed through untouched, together with aAbrir and aoAbrir.
   */
  proximo: string;
  aAbrir: boolean;
  aoAbrir: () => void;
}

/** The therapist's hero card. */
export function Heroi({ estado, ...rest }: HeroiProps) {
  const t = useTranslations('passe');
  const { nivel, patamar, progresso, porAbrir } = estado;
  const metal = metalDoPatamar(patamar);
  // Without a tier the title is the level alone, and the subtitle says that there is none yet.
  // With one, the tier's name leads the title in its metal's light colour and the subtitle is
  // dropped.
  const semPatamar = patamar === 'nenhum';

  return (
    <HeroiDoPasse
      {...rest}
      metal={metal}
      perfil={estado.perfil}
      medalha={nivel}
      kicker={t('kicker')}
      titulo={
        <>
          {!semPatamar && <Text style={{ color: metal.claro }}>{`${t(`patamar.${patamar}`)} · `}</Text>}
          {t('nivel', { n: nivel }).replaceAll(' ', '\u00a0')}
        </>
      }
      subtitulo={semPatamar ? t('patamar.nenhum') : null}
      chip={estado.contagens.fundador ? t('fundador', { pr: PR.bonusFundador }) : null}
      barra={{
        texto: t('barra', { dentro: progresso.dentro, meta: PR_POR_NIVEL }),
        pct: progresso.pct,
        moeda: true,
        aria: t('barraAria'),
      }}
      nota={null}
      porAbrir={porAbrir.length}
      rotuloAbrir={t('abrirN', { count: porAbrir.length })}
    />
  );
}
