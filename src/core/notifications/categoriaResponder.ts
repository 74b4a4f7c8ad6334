import { logFault } from '@/core/failures';
import { loadCatalogue } from '@/core/i18n/catalogues';
import { linguaDaApp } from '@/core/i18n/linguaDaApp';
import { palavra } from '@/core/i18n/palavra';
import { SAMPLES } from '@/core/settings';
import { setReplyCategory } from '@/platform/notifications';
import type { Locale } from '@/rules/locales';

const CATEGORIA_RESPONDER = 'responder';
export const ACCAO_RESPONDER = 'responder';

/** Words the reply button of chat notifications. Registering again replaces the earlier texts. */
export async function registarCategoriaResponder(locale?: Locale): Promise<void> {
  if (SAMPLES) return;
  try {
    const catalogue = await loadCatalogue(locale ?? (await linguaDaApp()));
    await setReplyCategory(CATEGORIA_RESPONDER, {
      id: ACCAO_RESPONDER,
      title: palavra(catalogue, 'comunidade.comentarios.responder', 'Responder'),
      submit: palavra(catalogue, 'mensagens.enviar', 'Enviar'),
      placeholder: palavra(catalogue, 'comunidade.pulso.escrever', 'Escreve para a sala…'),
    });
  } catch (error) {
    // The notification still arrives, and a tap on it opens the room.
    logFault('resposta', error);
  }
}
