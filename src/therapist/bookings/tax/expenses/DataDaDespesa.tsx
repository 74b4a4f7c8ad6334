import { useState } from 'react';
import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Button } from '@/ui/Button';
import { FichaDeEscolha } from '@/ui/form/FichaDeEscolha';
import { GrupoDeEscolha } from '@/ui/form/GrupoDeEscolha';
import { Sheet } from '@/ui/sheet/Sheet';
import { Text } from '@/ui/Text';
import { ymdPorExtenso } from '../datas';
import { Calendario } from './Calendario';

interface DataDaDespesaProps {
  valor: string;
  hoje: string;
  /** 31 December of the tax year on show, when that year is past. */
  fimDoAno: string | null;
  onEscolher: (ymd: string) => void;
}

export function DataDaDespesa({ valor, hoje, fimDoAno, onEscolher }: DataDaDespesaProps) {
  const t = useTranslations('massagistaFiscalidade.despesas');
  const comum = useTranslations('comum');
  const { locale } = useLocaleControl();
  const [aberta, setAberta] = useState(false);
  const fechar = () => setAberta(false);

  return (
    <View className="gap-1.5">
      <GrupoDeEscolha rotulo={t('data')}>
        <FichaDeEscolha
          rotulo={t('dataHoje')}
          rotuloLeitor={t('dataHojeRotulo', { data: ymdPorExtenso(hoje, locale) })}
          escolhida={valor === hoje}
          onEscolher={() => onEscolher(hoje)}
        />
        {fimDoAno && fimDoAno !== hoje ? (
          <FichaDeEscolha
            rotulo={ymdPorExtenso(fimDoAno, locale)}
            escolhida={valor === fimDoAno}
            onEscolher={() => onEscolher(fimDoAno)}
          />
        ) : null}
        <FichaDeEscolha
          rotulo={t('dataOutroDia')}
          escolhida={valor !== hoje && valor !== fimDoAno}
          onEscolher={() => setAberta(true)}
        />
      </GrupoDeEscolha>
      <Text aria-live="polite" className="text-muted text-xs">
        {t('comissaoSabida.data', { data: ymdPorExtenso(valor, locale) })}
      </Text>
      <Sheet
        visible={aberta}
        onClose={fechar}
        title={t('data')}
        footer={<Button variant="ghost" label={comum('cancelar')} onPress={fechar} />}
      >
        <Calendario
          valor={valor}
          hoje={hoje}
          onEscolher={(dia) => {
            fechar();
            onEscolher(dia);
          }}
        />
      </Sheet>
    </View>
  );
}
