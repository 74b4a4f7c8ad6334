import { useState } from 'react';
import { useAuth } from '@/core/auth/AuthProvider';
import { type Failure, textOfFailure } from '@/core/backend/outcome';
import { useTranslations } from '@/core/i18n/useTranslations';
import { showAlert } from '@/platform/alert';
import { confirmAlert } from '@/platform/confirmAlert';
import { useAoVoltar } from '@/ui/activity/useAoVoltar';
import { useAsync } from '@/ui/data/useAsync';
import { useBusy } from '@/ui/data/useBusy';
import { useDraft } from '@/ui/form/useDraft';
import { useGoBack } from '@/ui/screen/useGoBack';
import { apagarFicha, guardarFicha, lerFicha } from './api';
import { FICHA_VAZIA } from './ficha';

/** With `obrigatoria`, the form is a step of something else and leaves as soon as it is saved. */
export function useFicha(obrigatoria: boolean) {
  const t = useTranslations('saude');
  const raiz = useTranslations();
  const userId = useAuth().user?.id;
  const voltar = useGoBack();
  const leitura = useAsync(() => lerFicha(userId), [userId]);
  const { base, draft: ficha, edit, saved } = useDraft(leitura.data?.ficha ?? FICHA_VAZIA);
  const [consente, setConsente] = useState(false);
  const [aGuardar, run] = useBusy();
  // The tab stays mounted between visits, and each visit must give its own consent.
  useAoVoltar(() => setConsente(false));

  const avisarEVoltar = (aviso: string) => showAlert(aviso, undefined, [{ text: 'OK', onPress: voltar }]);

  const avisarDaFalha = (falha: Failure, erro: 'saude.erroGuardar' | 'saude.erroApagar') =>
    showAlert(raiz(textOfFailure(falha, erro)));

  async function guardar() {
    if (!userId || !leitura.data) return;
    if (!consente) return showAlert(t('erroConsentimento'));
    const guardada = await guardarFicha(userId, base, ficha);
    if (typeof guardada === 'string') return avisarDaFalha(guardada, 'saude.erroGuardar');
    saved(ficha, guardada);
    leitura.mutate(() => ({ ficha: guardada, existe: true }));
    if (obrigatoria) voltar();
    else avisarEVoltar(t('guardado'));
  }

  async function apagar() {
    const confirmado = await confirmAlert({
      title: t('apagar'),
      message: t('apagarConfirm'),
      cancel: raiz('comum.cancelar'),
      confirm: t('apagar'),
      destructive: true,
    });
    if (!confirmado || !userId) return;
    const desfecho = await apagarFicha(userId);
    if (desfecho !== 'done') return avisarDaFalha(desfecho, 'saude.erroApagar');
    leitura.mutate((dados) => ({ ...dados, existe: false }));
    avisarEVoltar(t('apagadoOk'));
  }

  return {
    leitura,
    ficha,
    mudar: edit,
    consente,
    setConsente,
    aGuardar,
    guardar: () => run(guardar),
    apagar,
  };
}
