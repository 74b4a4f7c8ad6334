import { useState } from 'react';
import { type Intention, newIntention, useIntentions } from '@/core/backend/intentions';
import { useTranslations } from '@/core/i18n/useTranslations';
import { confirmAlert } from '@/platform/confirmAlert';
import { useBusy } from '@/ui/data/useBusy';
import { useTextoPorEnviar } from '@/ui/form/useTextoPorEnviar';
import { enviarAcao } from '../api';
import { type ComunidadeAcoesRequest, SEM_RESPOSTA } from '../requests';

/** Reloads the article. That closes every form, unless it is done silently. */
export type AoMudar = (como?: { emSilencio: boolean }) => void;

/** What can be done to one comment, one request at a time. */
export function useComentario(id: string, noticiaId: string, aoMudar: AoMudar) {
  const t = useTranslations('comunidade.comentarios');
  const resposta = useTextoPorEnviar();
  const intencaoDe = useIntentions();
  const [erro, setErro] = useState<string | null>(null);
  const [ocupado, correr] = useBusy();

  const acao = (intencao: Intention, corpo: ComunidadeAcoesRequest) =>
    correr(async () => {
      setErro(null);
      const reply = await enviarAcao(intencao, corpo);
      if (!reply.ok) setErro(reply.error ?? SEM_RESPOSTA);
      if (!reply.ok && !reply.error) aoMudar({ emSilencio: true });
      return reply.ok;
    });

  async function responder() {
    const corpo = resposta.texto;
    if (!(await acao(resposta.intencao, { acao: 'comentar', noticiaId, respondeA: id, corpo }))) return;
    // Whatever was typed meanwhile has to outlive the reload.
    aoMudar({ emSilencio: !resposta.limparSeAindaFor(corpo) });
  }

  async function editar(corpo: string) {
    if (await acao(newIntention(), { acao: 'editar', alvo: 'comentario', id, corpo })) aoMudar();
  }

  async function apagarIsto() {
    const confirmou = await confirmAlert({
      title: t('confirmarApagar'),
      cancel: t('cancelar'),
      confirm: t('apagar'),
      destructive: true,
    });
    if (confirmou && (await acao(intencaoDe('apagar'), { acao: 'apagar', alvo: 'comentario', id })))
      aoMudar();
  }

  return { resposta, erro, ocupado, responder, editar, apagarIsto };
}
