import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useState } from 'react';
import { certPorVer, escolherCert, escolherServico, servicoPorVer } from '@/client/search/escolhas';
import type { CertType } from '@/rules/certificates/selos';
import type { ServiceSlug } from '@/rules/services/catalogue';
import type { Disponibilidade } from './filtrar';

export interface FiltrosPedidos {
  servicoPedido: ServiceSlug | null;
  certPedido: CertType | null;
}

/** The client's filters. The service and the certificate are shared with the home screen and the list. */
export function useFiltros({ servicoPedido, certPedido }: FiltrosPedidos) {
  const [servico, setServico] = useState(servicoPedido);
  const [cert, setCert] = useState(certPedido);
  const [disp, onDisp] = useState<Disponibilidade>('semana');

  function onServico(slug: ServiceSlug | null) {
    setServico(slug);
    escolherServico(slug, 'globo');
  }

  function onCert(tipo: CertType | null) {
    setCert(tipo);
    escolherCert(tipo, 'globo');
  }

  // A requested filter stays chosen after it has left the address.
  const [pedidos, setPedidos] = useState({ servicoPedido, certPedido });
  if (pedidos.servicoPedido !== servicoPedido || pedidos.certPedido !== certPedido) {
    setPedidos({ servicoPedido, certPedido });
    if (servicoPedido) setServico(servicoPedido);
    if (certPedido) setCert(certPedido);
  }

  // Announced before the focus is handled, so that it outranks an older choice made elsewhere.
  useEffect(() => {
    if (servicoPedido) escolherServico(servicoPedido, 'globo');
    if (certPedido) escolherCert(certPedido, 'globo');
  }, [servicoPedido, certPedido]);

  useFocusEffect(
    useCallback(() => {
      const outroCert = certPorVer('globo');
      const outroServico = servicoPorVer('globo');
      if (outroCert) setCert(outroCert.cert);
      if (outroServico) setServico(outroServico.servico);
    }, []),
  );

  return { servico, cert, disp, onServico, onCert, onDisp };
}
