import { useState } from 'react';
import { View } from 'react-native';
import { EmptyHint } from '@/ui/data/EmptyHint';
import { BareScreen } from '@/ui/screen/BareScreen';
import { ScreenList } from '@/ui/screen/ScreenList';
import { TopBar } from '@/ui/screen/TopBar';
import { CabecalhoDoAdmin } from '../kit/CabecalhoDoAdmin';
import { quandoLido } from '../kit/quandoLido';
import { useRelogioDoAdmin } from '../kit/useRelogioDoAdmin';
import { CartaoDeRevisao } from './CartaoDeRevisao';
import { FolhaDaRecusa } from './FolhaDaRecusa';
import type { AdminCertItem } from './replies';
import { espera, nomeDoCandidato } from './textos';
import { useCertificados } from './useCertificados';

export function AdminCertificados() {
  const { leitura, revisaoDe, decide } = useCertificados();
  const [aRejeitar, setARejeitar] = useState<AdminCertItem | null>(null);
  const agora = useRelogioDoAdmin();
  const fila = leitura.data;

  const cabeca = (
    <>
      <CabecalhoDoAdmin
        titulo={fila ? `${fila.length || 'Nada'} por verificar` : 'Por verificar'}
        resumo={fila?.[0] && `O mais antigo ${espera(fila[0], agora)}.`}
      >
        Abre o documento e confirma que está em nome desta pessoa. O escalão é o que nós afirmamos ao cliente
        — corrige-o sempre que o documento disser outra coisa.
      </CabecalhoDoAdmin>
      {quandoLido(
        leitura,
        (certs) =>
          certs.length === 0 && (
            <EmptyHint
              icon="visto"
              title="Nada por rever"
              body="Não há certificados pendentes. Está tudo tratado."
            />
          ),
      )}
    </>
  );

  return (
    <BareScreen>
      <TopBar title="Certificados" />
      <ScreenList
        state={leitura}
        header={cabeca}
        data={fila ?? []}
        renderItem={({ item }) => (
          <View className="pt-5">
            <CartaoDeRevisao
              item={item}
              revisao={revisaoDe(item)}
              agora={agora}
              onRejeitar={() => setARejeitar(item)}
            />
          </View>
        )}
      />
      {aRejeitar && (
        <FolhaDaRecusa
          key={aRejeitar.id}
          nome={nomeDoCandidato(aRejeitar)}
          aEnviar={revisaoDe(aRejeitar).emCurso.includes('reject')}
          onFechar={() => setARejeitar(null)}
          onRejeitar={async (motivo, nota) => {
            if (await decide(aRejeitar, { decision: 'reject', motivo, nota })) setARejeitar(null);
          }}
        />
      )}
    </BareScreen>
  );
}
