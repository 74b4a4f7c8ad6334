import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { FichaDeEscolha } from '@/ui/form/FichaDeEscolha';

interface EscolherAnoProps {
  anos: readonly number[];
  ano: number;
  onEscolher: (ano: number) => void;
}

export function EscolherAno({ anos, ano, onEscolher }: EscolherAnoProps) {
  const t = useTranslations('massagistaFiscalidade');
  if (anos.length < 2) return null;

  return (
    <View role="radiogroup" aria-label={t('ano.rotulo')} className="flex-row flex-wrap gap-2">
      {anos.map((opcao) => (
        <FichaDeEscolha
          key={opcao}
          rotulo={String(opcao)}
          escolhida={opcao === ano}
          onEscolher={() => onEscolher(opcao)}
        />
      ))}
    </View>
  );
}
