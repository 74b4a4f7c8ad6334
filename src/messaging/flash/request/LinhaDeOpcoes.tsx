import { View } from 'react-native';
import { ChipRail } from '@/ui/form/ChipRail';
import { FichaDeEscolha } from '@/ui/form/FichaDeEscolha';
import { Text } from '@/ui/Text';

interface LinhaDeOpcoesProps<T> {
  label: string;
  opcoes: { valor: T | null; rotulo: string }[];
  escolhido: T | null;
  aoEscolher: (valor: T | null) => void;
  /** One line that scrolls to the card's edges, in place of wrapping. */
  desliza?: boolean;
}

/** A labelled row of chips. A press on the chosen one clears the choice. */
export function LinhaDeOpcoes<T>({ label, opcoes, escolhido, aoEscolher, desliza }: LinhaDeOpcoesProps<T>) {
  const fichas = (
    <View
      role="radiogroup"
      aria-label={label}
      className={desliza ? 'flex-row gap-2' : 'flex-row flex-wrap gap-2'}
    >
      {opcoes.map(({ valor, rotulo }) => (
        <FichaDeEscolha
          key={String(valor)}
          rotulo={rotulo}
          escolhida={valor === escolhido}
          onEscolher={() => aoEscolher(valor === escolhido ? null : valor)}
        />
      ))}
    </View>
  );

  return (
    <View className="gap-1.5">
      <Text aria-hidden className="font-medium text-sm">
        {label}
      </Text>
      {desliza ? <ChipRail>{fichas}</ChipRail> : fichas}
    </View>
  );
}
