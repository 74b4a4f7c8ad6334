import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/ui/Button';
import { Caixa } from '@/ui/Caixa';
import { Card } from '@/ui/Card';
import { TextField } from '@/ui/form/TextField';
import { useIntoView } from '@/ui/screen/RevealingScrollView';
import { Text } from '@/ui/Text';
import type { FechoPendente } from './criarFechos';
import { ResumoDaDenuncia } from './ResumoDaDenuncia';
import { situacaoDoDinheiro } from './reembolso';
import { type AdminDenunciaItem, MAXIMO_DA_NOTA } from './replies';
import { deQuem, linhaDaDecisao } from './textos';
import type { Caso } from './useDenuncias';

type Props = { denuncia: AdminDenunciaItem; caso: Caso };
type CartaoProps = Props & { agora: number };

const botao = (label: string, denuncia: AdminDenunciaItem) =>
  ({ variant: 'secondary', tato: 'forte', label, rotulo: `${label} — ${deQuem(denuncia)}` }) as const;

export function DenunciaAberta({ denuncia, caso, agora }: CartaoProps) {
  // Only a card that closes in sight is scrolled to, not a closed one that comes back into the list's window.
  const [vistaAberta, setVistaAberta] = useState(!caso.pendente);
  if (!caso.pendente && !vistaAberta) setVistaAberta(true);
  if (caso.pendente) {
    return <AFechar denuncia={denuncia} caso={caso} revelar={vistaAberta} {...caso.pendente} />;
  }

  return (
    <Card>
      <ResumoDaDenuncia denuncia={denuncia} agora={agora} />
      <Dinheiro denuncia={denuncia} caso={caso} agora={agora} />
      <View className="gap-2.5 border-line border-t pt-3">
        <TextField
          label="Nota da decisão (opcional — fica no histórico)"
          aria-label={`Nota da decisão, opcional — ${deQuem(denuncia)}`}
          placeholder="Ex.: falei com as duas partes"
          maxLength={MAXIMO_DA_NOTA}
          value={caso.nota}
          onChangeText={caso.anotar}
        />
        <Button {...botao('Dar como tratada', denuncia)} onPress={() => caso.fechar('reviewed')} />
        <Button {...botao('Arquivar sem ação', denuncia)} onPress={() => caso.fechar('dismissed')} />
      </View>
    </Card>
  );
}

export function DenunciaTratada({ denuncia, caso, agora }: CartaoProps) {
  return (
    <Card>
      <ResumoDaDenuncia denuncia={denuncia} agora={agora} />
      <View className="gap-1">
        <Text className="font-medium text-sm">{linhaDaDecisao(denuncia)}</Text>
        {denuncia.nota ? <Text className="text-muted text-sm">{denuncia.nota}</Text> : null}
      </View>
      <Button
        {...botao('Reabrir', denuncia)}
        loading={caso.emCurso.includes('reopen')}
        onPress={caso.reabrir}
      />
    </Card>
  );
}

function AFechar({ denuncia, caso, revelar, acao, aEnviar }: Props & FechoPendente & { revelar: boolean }) {
  // A tall card that collapses can leave its "Desfazer" above the screen's edge.
  const caixa = useIntoView(revelar);
  const frase = `${acao === 'reviewed' ? 'Dada como tratada' : 'Arquivada sem ação'}: ${deQuem(denuncia)}.`;

  return (
    <View ref={caixa} collapsable={false}>
      <Caixa tom="vivo" linha>
        <Text aria-live="polite" className="flex-1 text-sm">
          {frase}
        </Text>
        <Button {...botao('Desfazer', denuncia)} loading={aEnviar} onPress={caso.desfazer} />
      </Caixa>
    </View>
  );
}

function Dinheiro({ denuncia, caso, agora }: CartaoProps) {
  const situacao = situacaoDoDinheiro(denuncia, agora);
  if (!situacao) return null;
  const { frase, oferta } = situacao;
  if (!oferta) return <Text className="text-muted text-sm">{frase}</Text>;

  return (
    <Caixa espaco="justo" respiro="justo">
      <Text className="font-medium text-sm">{frase}</Text>
      <Text className="text-caption text-muted">{oferta.explicacao}</Text>
      <Button
        variant="danger"
        label={oferta.botao}
        rotulo={`${oferta.falado} — ${deQuem(denuncia)}`}
        loading={caso.emCurso.includes('refund')}
        onPress={caso.reembolsar}
      />
    </Caixa>
  );
}
