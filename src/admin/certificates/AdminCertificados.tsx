import { useState } from 'react';
import { EmptyHint } from '@/ui/data/EmptyHint';
import { Cabecalho } from '../kit/Cabecalho';
import { EcraDeAdmin } from '../kit/EcraDeAdmin';
import { quandoLido } from '../kit/quandoLido';
import { useAgora } from '../kit/useAgora';
import { CartaoDeRevisao } from './CartaoDeRevisao';
import { FolhaDaRecusa } from './FolhaDaRecusa';
import type { AdminCertItem } from './replies';
import { espera, nomeDe } from './textos';
import { useCertificados } from './useCertificados';

export function AdminCertificados() {
  const { leitura, revisaoDe, decide } = useCertificados();
  const [aRejeitar, setARejeitar] = useState<AdminCertItem | null>(null);
  const agora = useAgora();
  const fila = leitura.error ? null : leitura.data;

  return (
    <>
      <EcraDeAdmin titulo="Certificados" leitura={leitura}>
        <Cabecalho
          titulo={fila ? `${fila.length || 'Nada'} por verificar` : 'Por verificar'}
          resumo={fila?.[0] && `O mais antigo ${espera(fila[0], agora)}.`}
        >
          Abre o documento e confirma que está em nome desta pessoa. O escalão é o que nós afirmamos ao
          cliente — corrige-o sempre que o documento disser outra coisa.
        </Cabecalho>
        {quandoLido(leitura, (certs) =>
          certs.length === 0 ? (
            <EmptyHint
              icon="visto"
              title="Nada por rever"
              body="Não há certificados pendentes. Está tudo tratado."
            />
          ) : (
            certs.map((item) => (
              <CartaoDeRevisao
                key={item.id}
                item={item}
                revisao={revisaoDe(item)}
                agora={agora}
                onRejeitar={() => setARejeitar(item)}
              />
            ))
          ),
        )}
      </EcraDeAdmin>
      {aRejeitar && (
        <FolhaDaRecusa
          key={aRejeitar.id}
          nome={nomeDe(aRejeitar)}
          aEnviar={revisaoDe(aRejeitar).emCurso.includes('reject')}
          onFechar={() => setARejeitar(null)}
          onRejeitar={async (motivo, nota) => {
            if (await decide(aRejeitar, { decision: 'reject', motivo, nota })) setARejeitar(null);
          }}
        />
      )}
    </>
  );
}
