import { router } from 'expo-router';
import { View } from 'react-native';
import { avatarUrl } from '@/core/files/bucketUrls';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { inicioDe } from '@/rules/bookings/inicio';
import { caducou } from '@/rules/bookings/windows';
import { formatDate } from '@/rules/intl';
import { serviceLabel } from '@/rules/services/textos';
import { duracaoNaFrase } from '@/rules/time/formats';
import { Avatar } from '@/ui/Avatar';
import { useClock } from '@/ui/activity/useClock';
import { Cracha } from '@/ui/badges/Cracha';
import { Card } from '@/ui/Card';
import { Pressable } from '@/ui/Pressable';
import { Row } from '@/ui/Row';
import { Text } from '@/ui/Text';
import { useWithArrow } from '@/ui/useWithArrow';
import { diasAteASessao, type MarcacaoDoPainel } from './painel';

/** In UTC, which shows the Lisbon clock that sessions are stored in. */
const DIA = { weekday: 'long', day: 'numeric', month: 'long', timeZone: 'UTC' } as const;
const DIA_E_HORA = { ...DIA, hour: '2-digit', minute: '2-digit' } as const;

export function CartaoDaProxima({ proxima }: { proxima: MarcacaoDoPainel }) {
  const t = useTranslations('clienteHome');
  const tEstado = useTranslations('massagistaMarcacoes.status');
  const tAgora = useTranslations('massagistaRelampago.confirmar');
  const withArrow = useWithArrow();
  const { locale } = useLocaleControl();
  const { service, duration_min, status, massagista_nome, massagista_avatar } = proxima;

  const { hora, agora, dias, acabou } = useClock((nowMs) => {
    const inicio = inicioDe(proxima, nowMs);
    const dias = Math.max(0, diasAteASessao(inicio.hora, new Date(nowMs)));
    return { ...inicio, dias, acabou: caducou(proxima, nowMs) };
  });
  if (acabou) return null;

  const emDias = [t('proximaHoje'), t('proximaAmanha')][dias] ?? t('proximaEmDias', { count: dias });
  const falta = agora ? tAgora('agora') : emDias;
  const quando = formatDate(hora, locale, agora ? DIA : DIA_E_HORA);
  const sessao = [service && serviceLabel(service, locale), duracaoNaFrase(duration_min, locale)].filter(
    Boolean,
  );

  return (
    <Pressable
      aria-label={[t('proximaTitulo'), massagista_nome, agora && falta, quando, tEstado(status)]
        .filter(Boolean)
        .join(', ')}
      escala={0.99}
      className="rounded-2xl"
      onPress={() => router.push('/cliente/marcacoes')}
    >
      <Card destacado>
        <Text className="font-semibold text-muted text-xs uppercase tracking-wider">
          {t('proximaTitulo')}
        </Text>
        <View className="flex-row items-center gap-3">
          <Avatar url={avatarUrl(massagista_avatar)} name={massagista_nome} size={44} />
          <Row className="flex-1">
            <View className="shrink grow">
              <Text className="font-display text-base">{massagista_nome ?? '—'}</Text>
              <Text className="text-muted text-sm">{sessao.join(' · ')}</Text>
            </View>
            <Cracha tom={status === 'accepted' ? 'confirmado' : 'espera'}>{tEstado(status)}</Cracha>
          </Row>
        </View>
        <Text className="text-sm">
          <Text className="font-semibold text-primary text-sm">{`${falta} · `}</Text>
          {quando}
        </Text>
        <Text className="font-semibold text-primary-ink text-sm">{withArrow(t('proximaCta'))}</Text>
      </Card>
    </Pressable>
  );
}
