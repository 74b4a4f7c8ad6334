/*
 * Shows the queues waiting for an admin decision, with their total in the heading. filasDe turns
 * the reply into rows, and each row becomes a LinhaContada that opens the admin page named after
 * its queue.
 */
import { View } from 'react-native';
import { Card } from '@/ui/Card';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import { juntar } from '../kit/texto';
import { LinhaContada } from './LinhaContada';
import { filasDe } from './painel';
import type { AdminCountsReply } from './replies';

export function Filas({ reply, aCarregar }: { reply: AdminCountsReply | null; aCarregar: boolean }) {
  const { filas, total } = filasDe(reply);
  // These two texts tell a read in progress from a count that isn't known; the second one is for
  // the spoken label of a row.
  const semTotal = aCarregar ? 'a carregar…' : 'não sei';
  const semContagem = aCarregar ? 'a carregar' : 'por saber';

  // null and 0 both fall to the second branch but mean different things: null is an unknown total,
  // 0 is an empty desk. Only a total above zero highlights the card.
  const resumo = total ? (
    <Text className="text-muted text-sm">
      <Text className="font-display-bold text-2xl text-ink">{total}</Text> no total
    </Text>
  ) : (
    <Text className="text-muted text-sm">{total === null ? semTotal : 'nada por decidir'}</Text>
  );

  return (
    <Card destacado={!!total}>
      <SectionTitle right={resumo}>À tua espera</SectionTitle>
      <View className="-mb-2">
        {filas.map(({ fila, ...linha }) => (
          <LinhaContada
            key={fila}
            {...linha}
            falado={juntar([`${linha.rotulo}: ${linha.contagem ?? semContagem}`, linha.espera], ', ')}
            href={`/admin/${fila}`}
            aCarregar={aCarregar}
          />
        ))}
      </View>
    </Card>
  );
}
