import { newIntention } from '@/core/backend/intentions';
import { orStored } from '@/core/backend/outcome';
import { postJson } from '@/core/backend/postJson';
import { supabase } from '@/core/backend/supabase';
import { recover } from '@/core/failures';
import { avancoDoServidor } from '@/core/horaCerta';
import { loadCatalogue } from '@/core/i18n/catalogues';
import { linguaDaApp } from '@/core/i18n/linguaDaApp';
import { palavra } from '@/core/i18n/palavra';
import {
  clearNoticeResponse,
  dismissNotice,
  type NoticeResponse,
  showLocalNotice,
} from '@/platform/notifications';
import { arrumarTexto } from '@/rules/text/arrumarTexto';
import { ACCAO_RESPONDER } from './categoriaResponder';
import { notificationData } from './destinoDoAviso';

const REPETIDA_MS = 5000;

/** Until when each reply counts as handed over twice. The system keeps the notice, and later the text may be meant. */
const repetidaAte = new Map<string, number>();

/** The user's own message in those words. The room may hold the same from before `data`, on the phone's clock. */
async function publicadaDesde(data: number, mensagem: { corpo: string; canal: string }) {
  const { data: ultima, error } = await supabase
    .from('pulso_mensagens_publicas')
    .select('created_at')
    .match({ ...mensagem, sou_o_autor: true })
    .order('created_at', { ascending: false })
    .limit(1)
    .maybeSingle();
  // Without a screen, that reply may be the first to tell how far off the phone's clock is.
  const desde = data + avancoDoServidor.get() - REPETIDA_MS;
  return { data: ultima && Date.parse(ultima.created_at) >= desde ? {} : null, error };
}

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
export async function tratarResposta(response: NoticeResponse): Promise<void> {
  const { action, text, notice } = response;
  const corpo = arrumarTexto(text ?? '');
  const canal = notificationData(notice.data).responderNaSala;
  if (action !== ACCAO_RESPONDER || !corpo || !canal) return;

  // The task and the listener can be handed the same reply in the same tick.
  const chave = JSON.stringify([notice.id, notice.date, corpo]);
  if (Date.now() < (repetidaAte.get(chave) ?? 0)) return;
  repetidaAte.set(chave, Number.POSITIVE_INFINITY);

  const desde = Date.now();
  const answer = await postJson('/api/app/comunidade/pulso', newIntention(), { corpo, canal });
  const reply = await orStored(answer, () => publicadaDesde(desde, { corpo, canal }));
  repetidaAte.set(chave, reply.ok ? Date.now() + REPETIDA_MS : 0);
  // A screen that opens later would take it for new.
  clearNoticeResponse(response);
  if (!reply.ok) await avisarQueFalhou(canal, reply.error).catch(recover('resposta'));
  await dismissNotice(notice.id).catch(recover('resposta'));
}
