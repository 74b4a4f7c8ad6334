import { useState } from 'react';
import { useLocalidade } from '@/client/search/localizacao';
import { useIntentions } from '@/core/backend/intentions';
import { keyForCode } from '@/core/i18n/keys';
import { useTranslations } from '@/core/i18n/useTranslations';
import { showAlert } from '@/platform/alert';
import { useBusy } from '@/ui/data/useBusy';
import { publicarPedido } from './api';
import { type CamposDoRelampago, pedidoDoFormulario, RELAMPAGO_VAZIO } from './pedidos';

const RECUSAS = {
  contactos: 'clienteExtra.flash.errContactos',
  morada: 'clienteExtra.flash.errAddress',
  demasiados: 'marcarNativa.erro.demasiados',
  travado: 'proposta.erro.travado',
} as const;

export function useFormulario(aoPublicar: () => void) {
  const t = useTranslations();
  const localidade = useLocalidade();
  const [formulario, setFormulario] = useState(RELAMPAGO_VAZIO);
  const [zonaSugerida, setZonaSugerida] = useState(false);
  const [busy, run] = useBusy();
  const intencaoDe = useIntentions();

  const mudar = (campos: Partial<CamposDoRelampago>) => setFormulario((atual) => ({ ...atual, ...campos }));

  if (localidade && !zonaSugerida) {
    setZonaSugerida(true);
    if (!formulario.zone) mudar({ zone: localidade });
  }

  async function publicar() {
    const pedido = pedidoDoFormulario(formulario);
    if (typeof pedido === 'string') return showAlert(t(`clienteExtra.flash.${pedido}`));
    const reply = await publicarPedido(intencaoDe(), pedido);
    if (!reply.ok) {
      const falha = reply.error
        ? keyForCode(RECUSAS, reply.error, 'clienteExtra.flash.errGeneric')
        : 'comum.semResposta';
      return showAlert(t(falha));
    }
    setFormulario(RELAMPAGO_VAZIO);
    aoPublicar();
  }

  return { formulario, mudar, busy, publish: () => run(publicar) };
}
