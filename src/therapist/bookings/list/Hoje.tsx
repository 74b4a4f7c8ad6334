import { StyleSheet, View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useComissaoAtual, useOpcaoDeRecebimento } from '@/marketplace/money/dinheiroDoPerfil';
import { envioPorSaber } from '@/rules/wallet/dinheiro';
import { Text } from '@/ui/Text';
import { MoneyCount } from './MoneyCount';
import type { MarcacaoDoMassagista } from './marcacoes';
import { noBolsoCents } from './seccoes';

export function ResumoDeHoje({ marcacoes }: { marcacoes: readonly MarcacaoDoMassagista[] }) {
  const t = useTranslations('massagistaMarcNativa.hoje');
  const cents = noBolsoCents(marcacoes, useOpcaoDeRecebimento(), useComissaoAtual());

  return (
    <View className="flex-row items-center justify-between gap-4">
      <Text className="flex-1 font-display text-xl">{t('sessoes', { count: marcacoes.length })}</Text>
      {cents > 0 && !marcacoes.some(envioPorSaber) && (
        <View className="items-end">
          <MoneyCount cents={cents} className="font-bold text-3xl text-gold-ink tabular-nums" />
          <Text className="text-muted text-xs">{t('noBolso')}</Text>
        </View>
      )}
    </View>
  );
}

export function MarcadorDeAgora() {
  const t = useTranslations('massagistaMarcNativa.hoje');

  return (
    <View className="flex-row items-center gap-2">
      <View className="size-2 rounded-full bg-bronze" />
      <Text className="font-bold text-2xs text-bronze-ink uppercase tracking-[1px]">{t('agora')}</Text>
      <View className="flex-1 bg-bronze/40" style={{ height: StyleSheet.hairlineWidth }} />
    </View>
  );
}
