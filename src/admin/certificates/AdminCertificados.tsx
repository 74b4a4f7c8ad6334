import { useState } from 'react';
import { EmptyHint } from '@/ui/data/EmptyHint';
import { CabecalhoDoAdmin } from '../kit/CabecalhoDoAdmin';
import { EcraDeAdmin } from '../kit/EcraDeAdmin';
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
  const fila = leitura.error ? null : leitura.data;

  return (
    <>
      <EcraDeAdmin titulo="Certificados" leitura={leitura}>
        <CabecalhoDoAdmin
          titulo={fila ? `${fila.length || 'Nada'} por verificar` : 'Por verificar'}
          resumo={fila?.[0] && `O mais antigo ${espera(fila[0], agora)}.`}
        >
          Abre o documento e confirma que está em nome desta pessoa. O escalão é o que nós afirmamos ao
          cliente — corrige-o sempre que o documento disser outra coisa.
        </CabecalhoDoAdmin>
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
          nome={nomeDoCandidato(aRejeitar)}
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
