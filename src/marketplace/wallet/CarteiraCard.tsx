import { View } from 'react-native';
import { eur } from '@/rules/money/eur';
import type { Carteira, EstadoDaCarteira, LinhaDaCarteira } from '@/rules/wallet/carteira';
import { Card } from '@/ui/Card';
import { Pressable } from '@/ui/Pressable';
import { Row } from '@/ui/Row';
import { Text } from '@/ui/Text';
import { AjustesDoEnvio, type TextosDosAjustes } from './AjustesDoEnvio';

export interface TextosDaCarteira extends TextosDosAjustes {
  titulo: string;
  aReceber: string;
  estado: Record<EstadoDaCarteira, string>;
  ajuda: Record<EstadoDaCarteira, string>;
  levantaEm?: string;
  chega?: string;
  confirmar: string;
  /** Without it the card has no footer. */
  jaEnviado?: string;
}

interface CarteiraCardProps {
  carteira: Carteira;
  textos: TextosDaCarteira;
  onConfirmar?: () => void;
}

export function CarteiraCard({ carteira, textos, onConfirmar }: CarteiraCardProps) {
  if (carteira.linhas.length === 0) return null;
  const aReceber = carteira.linhas.filter((linha) => linha.estado !== 'enviado');
  const enviado = carteira.linhas.find((linha) => linha.estado === 'enviado');

  return (
    <Card>
      <View className="gap-1">
        <Text className="text-muted text-sm">{textos.titulo}</Text>
        <Text className="font-display text-3xl">{eur(carteira.aReceberEur)}</Text>
        <Text className="text-muted text-sm">{textos.aReceber}</Text>
      </View>
      {aReceber.length > 0 && (
        <View className="gap-3 border-line border-t pt-3">
          {aReceber.map((linha) => (
            <Linha key={linha.estado} linha={linha} textos={textos} onConfirmar={onConfirmar} />
          ))}
        </View>
      )}
      {textos.jaEnviado ? (
        <View className="gap-0.5 border-line border-t pt-3">
          <Text className="text-muted text-xs">{textos.jaEnviado}</Text>
          {enviado && <AjustesDoEnvio {...enviado} textos={textos} />}
        </View>
      ) : null}
    </Card>
  );
}

function Linha({
  linha,
  textos,
  onConfirmar,
}: Omit<CarteiraCardProps, 'carteira'> & { linha: LinhaDaCarteira }) {
  const { estado } = linha;
  const aCaminho = estado === 'aCaminho';
  const ajuda = aCaminho
    ? [textos.ajuda.aCaminho, textos.levantaEm, textos.chega].filter(Boolean).join(' ')
    : textos.ajuda[estado];

  return (
    <View className="gap-0.5">
      <Row className="items-baseline justify-between">
        <Text className="shrink font-medium text-sm">{textos.estado[estado]}</Text>
        <Text className="font-semibold text-sm tabular-nums">{eur(linha.eur)}</Text>
      </Row>
      <Text className="text-muted text-xs">{ajuda}</Text>
      {aCaminho && <AjustesDoEnvio {...linha} textos={textos} />}
      {estado === 'porConfirmar' && onConfirmar && (
        <Pressable onPress={() => onConfirmar()} className="min-h-11 justify-center self-start">
          <Text className="font-semibold text-primary-ink text-sm">{textos.confirmar}</Text>
        </Pressable>
      )}
    </View>
  );
}
