import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { FicaContigo } from '@/marketplace/money/FicaContigo';
import { LiquidoEPrazo } from '@/marketplace/money/LiquidoEPrazo';
import type { DinheiroProps } from '@/marketplace/money/useLiquido';
import { AjustesDoEnvio } from '@/marketplace/wallet/AjustesDoEnvio';
import { type EstadoDaMarcacao, semEfeito } from '@/rules/bookings/estadoDaMarcacao';
import type { Booking } from '@/rules/records/booking';
import { type ComTransferencia, dinheiroDe, enviadoDeFactoEur, envioPorSaber } from '@/rules/wallet/dinheiro';
import { Text } from '@/ui/Text';

type Marcacao = ComTransferencia<
  Pick<Booking, 'price_eur' | 'travel_fee_eur' | 'location' | 'comissao_bps' | 'payment_status'>
>;

export function precoDe(m: Marcacao): DinheiroProps {
  return { preco: m.price_eur, deslocacao: m.travel_fee_eur, local: m.location, comissaoBps: m.comissao_bps };
}

/** The penalties and credits of a booking's transfer, or the word that it has none on record. */
export function Ajustes({ m }: { m: Marcacao }) {
  const t = useTranslations('carteira');
  const { penalizacoesEur, creditosEur, real } = dinheiroDe(m);

  return (
    <AjustesDoEnvio
      penalizacoesEur={penalizacoesEur}
      creditosEur={creditosEur}
      estimado={!real}
      textos={{
        penalizacao: (valor) => t('ajuste.penalizacao', { valor }),
        credito: (valor) => t('ajuste.credito', { valor }),
        estimado: t('estimadoSemRegisto'),
      }}
    />
  );
}

export function Dinheiro({ m, estado }: { m: Marcacao; estado: EstadoDaMarcacao }) {
  const t = useTranslations();
  if (semEfeito(estado) || envioPorSaber(m)) return null;

  const confirmada = estado === 'emFila' || estado === 'concluida';
  const porPagar = estado === 'porResponder' || estado === 'aguardaPagamento';
  const enviada = m.payment_status === 'released';

  return (
    <View className="gap-0.5">
      {confirmada ? (
        <FicaContigo {...precoDe(m)} liquido={enviadoDeFactoEur(m)} />
      ) : (
        <LiquidoEPrazo {...precoDe(m)} destaque mostrarBruto />
      )}
      {enviada && <Ajustes m={m} />}
      {!enviada && !porPagar && <Text className="text-muted text-xs">{t('carteira.estimadoAteSair')}</Text>}
      {estado === 'porResponder' && m.travel_fee_eur > 0 && (
        <Text className="text-muted text-xs">
          {t('massagistaMarcNativa.hoje.incluiDeslocacao', { fee: m.travel_fee_eur })}
        </Text>
      )}
    </View>
  );
}
