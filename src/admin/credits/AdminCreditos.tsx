import { View } from 'react-native';
import { Caixa } from '@/ui/Caixa';
import { EmptyHint } from '@/ui/data/EmptyHint';
import { useAsync } from '@/ui/data/useAsync';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import { CabecalhoDoAdmin } from '../kit/CabecalhoDoAdmin';
import { EcraDeAdmin } from '../kit/EcraDeAdmin';
import { quandoLido } from '../kit/quandoLido';
import { lerCreditosEmitidos } from './api';
import { Emissao } from './Emissao';
import type { CreditoRecente } from './replies';
import { avisoDeDesligado, linhaDoCredito } from './textos';

export function AdminCreditos() {
  const leitura = useAsync(lerCreditosEmitidos);

  return (
    <EcraDeAdmin titulo="Créditos" leitura={leitura}>
      <CabecalhoDoAdmin titulo="Créditos de marco">
        {leitura.data?.enabled && (
          <>
            Emissão <Text className="font-bold text-sm">manual, nunca automática</Text>, de um crédito de
            marco. Confirma a elegibilidade antes de emitir.
          </>
        )}
      </CabecalhoDoAdmin>
      {quandoLido(leitura, ({ enabled, recent = [], historico }) =>
        enabled ? (
          <>
            <Emissao onEmitido={leitura.revalidate} />
            <Recentes creditos={recent} />
          </>
        ) : (
          <EmptyHint icon="cadeado" title="Emissão desligada" body={avisoDeDesligado(historico)} />
        ),
      )}
    </EcraDeAdmin>
  );
}

function Recentes({ creditos }: { creditos: CreditoRecente[] }) {
  if (creditos.length === 0) {
    return (
      <EmptyHint icon="alvo" title="Sem emissões" body="Ainda não foi emitido nenhum crédito de marco." />
    );
  }
  return (
    <View className="gap-2">
      <SectionTitle variant="overline">Emitidos recentemente</SectionTitle>
      {creditos.map((credito) => (
        <Caixa key={credito.code} tom="fundo" espaco="justo" respiro="nenhum">
          <Text selectable className="font-semibold text-body tracking-wider">
            {credito.code}
          </Text>
          <Text className="text-caption text-muted">{linhaDoCredito(credito)}</Text>
        </Caixa>
      ))}
    </View>
  );
}
