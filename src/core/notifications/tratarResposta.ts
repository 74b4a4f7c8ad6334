import { newIntention } from '@/core/backend/intentions';
import { postJson } from '@/core/backend/postJson';
import { recover } from '@/core/failures';
import { loadCatalogue } from '@/core/i18n/catalogues';
import { linguaDaApp } from '@/core/i18n/linguaDaApp';
import { palavra } from '@/core/i18n/palavra';
import { dismissNotice, type NoticeResponse, showLocalNotice } from '@/platform/notifications';
import { ACCAO_RESPONDER } from './categoriaResponder';
import { notificationData } from './destinoDoAviso';
import { primeiraVez } from './respostasTratadas';

async function avisarQueFalhou(sala: string, erro: string | undefined) {
  const catalogue = await loadCatalogue(await linguaDaApp());
  await showLocalNotice({
    title: palavra(catalogue, 'comunidade.pulso.respostaNaoSaiu.titulo', 'A tua resposta não saiu'),
    body:
      erro === 'comunidade.erros.demasiadoDepressa'
        ? palavra(
            catalogue,
            'comunidade.pulso.respostaNaoSaiu.depressa',
            'Escreveste depressa demais. Toca para tentar na sala.',
          )
        : palavra(
            catalogue,
            'comunidade.pulso.respostaNaoSaiu.outraVez',
            'Toca para a escrever outra vez na sala.',
          ),
    data: { url: `/falar?sala=${encodeURIComponent(sala)}` },
  });
}

/** Posts a reply typed into a chat notification. It runs with or without a screen, and never rejects. */
export async function tratarResposta({ action, text, notice }: NoticeResponse): Promise<void> {
  const corpo = text?.trim();
  const canal = notificationData(notice.data).responderNaSala;
  if (action !== ACCAO_RESPONDER || !corpo || !canal) return;
  if (!(await primeiraVez(notice, corpo))) return;

  const intencao = newIntention();
  const enviar = () => postJson('/api/app/comunidade/pulso', intencao, { corpo, canal });
  let reply = await enviar();
  // Without an answer it may be posted already, and nobody is there to look: the same key asks.
  if (!reply.ok && !reply.error) reply = await enviar();
  if (!reply.ok) await avisarQueFalhou(canal, reply.error).catch(recover('resposta'));
  await dismissNotice(notice.id).catch(recover('resposta'));
}
