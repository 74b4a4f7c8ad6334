import { View } from 'react-native';
import type { LedgerResolution } from '@/rules/money/ledger';
import { Button } from '@/ui/Button';
import { Caixa } from '@/ui/Caixa';
import { Card } from '@/ui/Card';
import { Text } from '@/ui/Text';
import { estadoDoBotao } from '../kit/estadoDoBotao';
import { LadoALado } from '../kit/LadoALado';
import { NomeDaPessoa } from '../kit/NomeDaPessoa';
import type { AdminPenalizacaoItem } from './replies';
import { deQuem, linhaDoCaso, linhaDoHistorial, quantia, RESOLUCOES } from './textos';

interface CartaoDaPenalizacaoProps {
  item: AdminPenalizacaoItem;
  agora: number;
  emCurso: LedgerResolution[];
  onDecidir: (resolution: LedgerResolution) => void;
}

export function CartaoDaPenalizacao({ item, agora, emCurso, onDecidir }: CartaoDaPenalizacaoProps) {
  const motivo = item.contestReason?.trim();

  return (
    <Card>
      <View className="flex-row items-center justify-between gap-3">
        <NomeDaPessoa nome={item.nome || 'Massagista'} massagistaId={item.massagistaId} />
        <Text className="font-display-bold text-danger-ink text-lg">{quantia(item)}</Text>
      </View>
      <Text className="text-caption text-muted">{linhaDoCaso(item, agora)}</Text>
      {item.historial && <Text className="text-caption">{linhaDoHistorial(item.historial)}</Text>}
      {motivo ? (
        <Caixa tom="fundo" espaco="justo" respiro="colado">
          <Text className="font-semibold text-muted text-xs">Motivo</Text>
          <Text className="text-sm">{motivo}</Text>
        </Caixa>
      ) : (
        <Text className="text-muted text-sm">Sem motivo escrito.</Text>
      )}
      <LadoALado>
        {(['waived', 'upheld'] as const).map((resolution) => (
          <Button
            key={resolution}
            calmo
            tato="forte"
            label={RESOLUCOES[resolution].verbo}
            rotulo={`${RESOLUCOES[resolution].verbo} a penalização ${deQuem(item)}, ${quantia(item)}`}
            {...estadoDoBotao(emCurso, resolution)}
            onPress={() => onDecidir(resolution)}
          />
        ))}
      </LadoALado>
    </Card>
  );
}
