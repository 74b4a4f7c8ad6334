/*
 * Holds the state and actions of the beta page. It loads the user's registration, lets typed text
 * override the stored address, and runs joining and leaving under one busy flag. After a
 * successful write it reads the registration again, so the page follows the server.
 */
import { useState } from 'react';
import { useAuth } from '@/core/auth/AuthProvider';
import { useIntentions } from '@/core/backend/intentions';
import { textOfFailure } from '@/core/backend/outcome';
import { useTranslations } from '@/core/i18n/useTranslations';
import { confirmAlert } from '@/platform/confirmAlert';
import { useAsync } from '@/ui/data/useAsync';
import { useBusy } from '@/ui/data/useBusy';
import { inscrever, lerInscricao, sairDaBeta } from './api';

export type EstadoDaBeta = ReturnType<typeof useBeta>;

export function useBeta() {
  const t = useTranslations();
  const { user } = useAuth();
  const { data: inscricao, revalidate } = useAsync(async () => (user ? lerInscricao() : null), [user?.id]);
  const [busy, run] = useBusy();
  const intencaoDe = useIntentions();
  const [escrito, setEndereco] = useState<string | null>(null);
  // Null means untouched, so the stored address shows, or else the account's. A cleared field is
  // '' and stays empty, because ?? replaces null but not ''.
  const endereco = escrito ?? (inscricao?.googleEmail || user?.email || '');
  const [erro, setErro] = useState<string | null>(null);
  const [saiu, setSaiu] = useState(false);

  const juntar = () =>
    run(async () => {
      setErro(null);
      const reply = await inscrever(intencaoDe(), endereco);
      // A failed reply without an error code means no answer came, which gets its own text. Test
      // it before the next line, which would report it as a failure to save.
      if (!reply.ok && !reply.error) return setErro(t('comum.semResposta'));
      if (!reply.ok) return setErro(t(reply.error === 'email' ? 'beta.erroEmail' : 'beta.erroGuardar'));
      // From here on the field shows what the server has stored.
      if (await revalidate()) setEndereco(null);
    });

  async function sair() {
    const confirmou = await confirmAlert({
      title: t('beta.sair'),
      message: t('beta.sairConfirmar'),
      cancel: t('comum.cancelar'),
      confirm: t('beta.sair'),
      destructive: true,
    });
    // Asking comes before run, so the busy flag isn't raised while the dialog is open.
    if (!confirmou || !user) return;
    await run(async () => {
      setErro(null);
      const desfecho = await sairDaBeta(user.id);
      if (desfecho !== 'done') return setErro(t(textOfFailure(desfecho, 'beta.erroGuardar')));
      // Set before the re-read, so the page knows the user has left even if that read fails.
      setSaiu(true);
      await revalidate();
    });
  }

  return { inscricao, endereco, setEndereco, busy, erro, saiu, juntar, sair };
}
