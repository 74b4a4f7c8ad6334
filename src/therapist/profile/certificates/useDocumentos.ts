/*
 * Gives the certificate cards their two actions. Sending picks a file, checks it, uploads it while
 * the card is marked busy and then reloads the area; opening asks for the device to be unlocked,
 * then gets a link and opens it. A cancelled pick ends quietly, while failures end in an alert.
 */
import { useAuth } from '@/core/auth/AuthProvider';
import { textOfFailure } from '@/core/backend/outcome';
import { useTranslations } from '@/core/i18n/useTranslations';
import { showAlert } from '@/platform/alert';
import { pickDocument } from '@/platform/files/pickers';
import { readFile } from '@/platform/files/readFile';
import { openUrl } from '@/platform/linking';
import { pedirDesbloqueio } from '@/platform/signIn/biometrics';
import { recusadoPorTamanho } from '@/rules/certificates/ficheiros';
import type { CertType } from '@/rules/certificates/selos';
import type { EstadoDaAreaPessoal } from '../personalArea/useAreaPessoal';
import { enderecoDoDocumento, enviarCertificado } from './api';
import { problemaDoFicheiro } from './certificados';

/** Sending a certificate's document, and opening one that was sent. */
export function useDocumentos({ ocupado, revalidate }: Pick<EstadoDaAreaPessoal, 'ocupado' | 'revalidate'>) {
  const t = useTranslations('massagistaCert');
  const raiz = useTranslations();
  const { user } = useAuth();

  async function enviar(type: CertType) {
    if (!user) return;
    const file = await pickDocument();
    if (!file) return;
    // The reader is passed as a function, so a file is read only if it counts as a PDF within the
    // size limit. A read that fails gets the upload message.
    const problema = await problemaDoFicheiro(file, () => readFile(file.uri)).catch(() => 'upload' as const);
    if (problema) return showAlert(t(`errors.${problema}`));

    const envio = await ocupado.mark(`cert-${type}`, enviarCertificado(user.id, type, file));
    if (envio.ok) return revalidate();
    // motivo is there only when the storage service refused the file. Otherwise falha picks the
    // text, and counts as "failed" when absent.
    const { motivo, falha = 'failed' } = envio;
    if (motivo === undefined) return showAlert(raiz(textOfFailure(falha, 'massagistaCert.errors.upload')));
    showAlert(recusadoPorTamanho(motivo) ? t('errors.size') : t('errors.uploadCom', { motivo }));
  }

  async function abrir(path: string) {
    const desbloqueio = await pedirDesbloqueio(raiz('comum.desbloqueio.motivo'), raiz('comum.cancelar'));
    // Only an outright refusal stops here; any other answer goes on to open the document.
    if (desbloqueio === 'recusado') return showAlert(raiz('comum.desbloqueio.recusado'));
    const url = await enderecoDoDocumento(path);
    if (!url || !(await openUrl(url))) showAlert(t('errors.open'));
  }

  return { enviar, abrir };
}
