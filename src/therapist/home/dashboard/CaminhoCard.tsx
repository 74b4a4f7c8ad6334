import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { metalDoPatamar } from '@/pass/appearance/metais';
import { ARTE } from '@/pass/art/arte';
import { Figura } from '@/pass/art/Figura';
import type { PasseReply } from '@/pass/replies';
import { PR_POR_NIVEL } from '@/rules/pass/pontos';
import { comPontos } from '@/therapist/bookings/textos';
import { Row } from '@/ui/Row';
import { Text } from '@/ui/Text';
import { CartaoQueAbre, Seguir } from './CartaoQueAbre';

/** The dashboard's way to the reputation pass. */
export function CaminhoCard({ passe }: { passe: PasseReply | null }) {
  const t = useTranslations('passe');

  return (
    <CartaoQueAbre rotulo={t('ver')} href="/massagista/caminho">
      <Row className="justify-between">
        <Text className="shrink font-display text-lg">{t('titulo')}</Text>
        {passe && (
          <Text className="font-medium text-muted text-sm">
            {comPontos(
              t('nivel', { n: passe.nivel }),
              passe.patamar !== 'nenhum' && t(`patamar.${passe.patamar}`),
            )}
          </Text>
        )}
      </Row>
      {passe ? <Progresso passe={passe} /> : <Seguir texto={t('ver')} />}
    </CartaoQueAbre>
  );
}

function Progresso({ passe: { patamar, progresso, porAbrir } }: { passe: PasseReply }) {
  const t = useTranslations('passe');
  const metal = metalDoPatamar(patamar);

  return (
    <>
      <View
        role="progressbar"
        aria-label={t('barraAria')}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={progresso.pct}
        className="h-2.5 overflow-hidden rounded-full bg-surface-2"
      >
        <LinearGradient
          colors={[metal.medio, metal.escuro]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={{ width: `${progresso.pct}%`, height: '100%', borderRadius: 999 }}
        />
      </View>
      <Row className="justify-between">
        <Text className="text-muted text-sm">
          {t('barra', { dentro: progresso.dentro, meta: PR_POR_NIVEL })}
        </Text>
        {porAbrir.length > 0 ? (
          <View className="shrink flex-row items-center gap-1.5">
            <Figura arte={ARTE.bauFechado} tamanho={20} />
            <Text className="shrink font-semibold text-gold-ink text-sm">
              {t('porAbrir', { count: porAbrir.length })}
            </Text>
          </View>
        ) : (
          <Seguir texto={t('ver')} />
        )}
      </Row>
    </>
  );
}
