/*
 * Shows three figures of the business in one card: arrivals, massagistas who are ready, and
 * bookings. The wording and the alarm decision come from painel; this code lays them out through
 * the local Numero row.
 */
import type { ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import { Card } from '@/ui/Card';
import { Row } from '@/ui/Row';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { agrupado } from '../kit/texto';
import { useRelogioDoAdmin } from '../kit/useRelogioDoAdmin';
import { Atalho } from './Atalho';
import { linhaDasMarcacoes, linhaDosProntos, rotuloDasChegadas } from './painel';
import type { Operacao } from './replies';

export function NumerosDaOperacao({ numeros }: { numeros: Operacao['numeros'] }) {
  // The arrivals label depends on the current time, because it compares the first counted day with
  // the start of the window.
  const agora = useRelogioDoAdmin();
  // alarme changes the bookings row three ways: background, text colour and weight, and the word
  // 'Alarme' in the spoken label. Colour alone wouldn't reach a screen reader.
  const { linha, alarme } = linhaDasMarcacoes(numeros);

  // The bookings row is accessible as one element, so its label repeats both the figure and the
  // line. The arrivals row isn't grouped like this, since it holds a link that must stay reachable
  // by itself.
  return (
    <Card espaco="nenhum" respiro="nenhum">
      <Numero rotulo={rotuloDasChegadas(numeros.chegadasDesde, agora)} valor={agrupado(numeros.chegadas14)}>
        <Atalho rotulo="De onde vêm as chegadas" href="/admin/visitas">
          De onde vêm
        </Atalho>
      </Numero>
      <Numero
        rotulo="Massagistas prontos"
        valor={`${numeros.prontos} de ${numeros.massagistas}`}
        className="border-line border-y"
      >
        <Text className="text-caption text-muted">{linhaDosProntos(numeros)}</Text>
      </Numero>
      <Numero
        rotulo="Marcações · sempre"
        valor={numeros.marcacoes}
        accessible
        role="group"
        aria-label={`Marcações desde sempre: ${numeros.marcacoes}. ${alarme ? 'Alarme: ' : ''}${linha}.`}
        className={cn('rounded-b-2xl', alarme && 'bg-danger-tint')}
      >
        <Text className={cn('text-caption', alarme ? 'font-semibold text-danger-ink' : 'text-muted')}>
          {linha}
        </Text>
      </Numero>
    </Card>
  );
}

/**
 * Remaining view props go to the Row, which is how the bookings row passes its role and label.
 * className is taken out first so that it adds to the padding instead of replacing it.
 */
function Numero({
  rotulo,
  valor,
  children,
  className,
  ...rest
}: ViewProps & { rotulo: string; valor: ReactNode }) {
  return (
    <Row {...rest} className={cn('px-4 py-3.5', className)}>
      <View className="shrink grow">
        <Text className="font-medium text-body">{rotulo}</Text>
        {children}
      </View>
      <Text className="font-display-bold text-xl tabular-nums">{valor}</Text>
    </Row>
  );
}
