import { useState } from 'react';
import { useAuth } from '@/core/auth/AuthProvider';
import { useIntentions } from '@/core/backend/intentions';
import { useTranslations } from '@/core/i18n/useTranslations';
import { confirmAlert } from '@/platform/confirmAlert';
import { useAsync } from '@/ui/data/useAsync';
import { useBusy } from '@/ui/data/useBusy';
import { inscrever, lerInscricao, sairDaBeta } from './api';

export type EstadoDaBeta = ReturnType<typeof useBeta>;

export function useBeta() {
  const t = useTranslations();
  const { user } = useAuth();
  const { data: inscricao, revalidate } = useAsync(lerInscricao, [user?.id]);
  const [busy, run] = useBusy();
  const intencaoDe = useIntentions();
  const [endereco, setEndereco] = useState('');
  const [erro, setErro] = useState<string | null>(null);
  const [saiu, setSaiu] = useState(false);

  // Each answer fills the field anew.
  const [lida, setLida] = useState(inscricao);
  if (inscricao !== lida) {
    setLida(inscricao);
    setEndereco(inscricao?.googleEmail || user?.email || endereco);
  }

  const juntar = () =>
    run(async () => {
      setErro(null);
      const reply = await inscrever(intencaoDe(), endereco);
      if (reply.ok) await revalidate();
      else setErro(t(reply.error === 'email' ? 'beta.erroEmail' : 'beta.erroGuardar'));
    });

  async function sair() {
    const confirmou = await confirmAlert({
      title: t('beta.sair'),
      message: t('beta.sairConfirmar'),
      cancel: t('comum.cancelar'),
      confirm: t('beta.sair'),
      destructive: true,
    });
    if (!confirmou || !user) return;
    await run(async () => {
      setErro(null);
      if (!(await sairDaBeta(user.id))) return setErro(t('beta.erroGuardar'));
      setSaiu(true);
      await revalidate();
    });
  }

  return { inscricao, endereco, setEndereco, busy, erro, saiu, juntar, sair };
}
