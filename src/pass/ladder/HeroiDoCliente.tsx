/*
 * Translates the client's progress into the props of HeroiDoPasse. Completed sessions take the
 * place of points, so there is no medal and no coin. The line below the bar names the next step,
 * the sessions still missing and its rewards, or says that the top is reached.
 */
import { useTranslations } from '@/core/i18n/useTranslations';
import { linhaDoDegrau } from '@/rules/pass/escada';
import { Text } from '@/ui/Text';
import { metalDoCliente } from '../appearance/metais';
import { HeroiDoPasse } from '../hero/HeroiDoPasse';
import type { PasseClienteReply } from '../replies';
import { linhaDosPremios, usePremioLabel } from '../usePremioLabel';

interface HeroiDoClienteProps {
  estado: PasseClienteReply;
  /**
   * The count from useAbertura, which can differ from the list in estado just after a reward was
   * opened.
   */
  porAbrir: number;
  aAbrir: boolean;
  aoAbrir: () => void;
}

export function HeroiDoCliente({ estado, ...abertura }: HeroiDoClienteProps) {
  const t = useTranslations('passe');
  const labelDe = usePremioLabel();
  const { sessoes, patamar, progresso } = estado;
  const metal = metalDoCliente(patamar);
  // At step 2 this looks up step 3. Past the last step there is no row, and the card shows the
  // text for the top.
  const seguinte = linhaDoDegrau(progresso.degrau + 1);
  // Serves as the subtitle, and again as the bar's text when progresso.ate is null and there is no
  // target to count towards.
  const feitas = t('cliente.sessoes', { count: sessoes });

  return (
    <HeroiDoPasse
      {...abertura}
      metal={metal}
      perfil={estado.perfil}
      medalha={null}
      kicker={t('cliente.kicker')}
      titulo={<Text style={{ color: metal.claro }}>{t(`cliente.patamar.${patamar}`)}</Text>}
      subtitulo={feitas}
      chip={estado.confianca.earned ? t('cliente.confianca') : null}
      barra={{
        texto: progresso.ate === null ? feitas : t('cliente.barra', { n: sessoes, meta: progresso.ate }),
        pct: progresso.pct,
        moeda: false,
        aria: t('barraAria'),
      }}
      proximo={
        seguinte
          ? t('cliente.faltamPara', {
              count: progresso.faltam,
              patamar: t(`cliente.patamar.${seguinte.id}`),
              premio: linhaDosPremios(seguinte.premios, labelDe),
            })
          : t('cliente.noTopo')
      }
      nota={t('cliente.quemVe')}
      rotuloAbrir={t('cliente.abrirN', { count: abertura.porAbrir })}
    />
  );
}
