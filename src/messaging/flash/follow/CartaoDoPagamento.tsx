import { QuemAtende } from '@/booking/flow/QuemAtende';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { formatNumber } from '@/rules/intl';
import { bcp47 } from '@/rules/locales';
import { numero } from '@/rules/money/numero';
import { horaLocal } from '@/rules/time/formats';
import { Button } from '@/ui/Button';
import { Card } from '@/ui/Card';
import { Text } from '@/ui/Text';
import { prazoDoPagamentoMs } from '../estadoDoRelampago';
import type { MarcacaoSeguida } from './api';

interface CartaoDoPagamentoProps {
  marcacao: MarcacaoSeguida;
  aPagar: boolean;
  aConfirmar: boolean;
  pagar: () => unknown;
}

export function CartaoDoPagamento({ marcacao, aPagar, aConfirmar, pagar }: CartaoDoPagamentoProps) {
  const t = useTranslations();
  const { locale } = useLocaleControl();
  const valor = (euros: number) =>
    formatNumber(euros, bcp47(locale), { minimumFractionDigits: Number.isInteger(euros) ? 0 : 2 });
  const deslocacao = numero(marcacao.travel_fee_eur);
  const total = valor(marcacao.price_eur + deslocacao);
  const hora = horaLocal(prazoDoPagamentoMs(marcacao.created_at), locale);
  const { massagista_nome, massagista_avatar, massagista_zona } = marcacao;

  return (
    <Card destacado>
      <QuemAtende
        m={{ full_name: massagista_nome, avatar_url: massagista_avatar, zone: massagista_zona }}
        size={40}
      />
      <Text className="font-display text-lead">{t('liveLocation.map.faltaPagar', { total, hora })}</Text>
      {deslocacao > 0 && (
        <Text className="-mt-2 text-muted text-sm">
          {t('marcacoes.cartao.incluiDeslocacao', { travel: valor(deslocacao) })}
        </Text>
      )}
      {aConfirmar && (
        <Text aria-live="polite" className="font-medium text-primary-ink text-sm">
          {t('liveLocation.map.aConfirmarPagamento')}
        </Text>
      )}
      <Button
        tato="forte"
        label={t('marcacoes.cartao.pagar', { preco: total })}
        loading={aPagar || aConfirmar}
        onPress={pagar}
      />
    </Card>
  );
}
