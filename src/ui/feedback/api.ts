import type { Intention } from '@/core/backend/intentions';
import type { Outcome } from '@/core/backend/outcome';
import { supabase } from '@/core/backend/supabase';
import { answered } from '@/core/backend/timedFetch';
import { writeFetch } from '@/core/backend/writeFetch';
import { recover } from '@/core/failures';
import { extOf, shortId } from '@/core/files/fileNames';
import { uploadToBucket } from '@/core/files/uploadToBucket';
import { settings } from '@/core/settings';
import type { PickedFile } from '@/platform/files/pickers';
import type { FeedbackReply, FeedbackRequest } from '@/rules/records/feedback';

export type Relato = Pick<FeedbackRequest, 'kind' | 'message' | 'page'> & { screenshot: PickedFile | null };

/** Where each screenshot went, so that a report whose reply was lost is sent again as it was. */
const carregados = new WeakMap<PickedFile, string>();

async function carregarPrint(file: PickedFile): Promise<string | undefined> {
  const path = carregados.get(file) ?? `${shortId()}.${extOf(file, 'jpg')}`;
  if (!carregados.has(file) && !(await uploadToBucket('feedback', path, file)).ok) return undefined;
  carregados.set(file, path);
  return path;
}

async function retirarPrint(file: PickedFile, path: string): Promise<void> {
  carregados.delete(file);
  await supabase.storage
    .from('feedback')
    .remove([path])
    .catch(() => {});
}

/** A plain request, which visitors may send too: it neither needs a session nor refreshes one. */
async function publicar(intencao: Intention, body: FeedbackRequest): Promise<FeedbackReply> {
  const session = await supabase.freshSession();
  const headers = new Headers({ 'Content-Type': 'application/json' });
  if (session) headers.set('Authorization', `Bearer ${session.access_token}`);
  const url = `${settings.webOrigin}/api/feedback`;
  return answered(await writeFetch(url, { intention: intencao, body }, headers)).json();
}

/** The words matter most, so it goes even when its screenshot does not. */
export async function enviarFeedback(
  intencao: Intention,
  { kind, message, page, screenshot }: Relato,
): Promise<Outcome> {
  const screenshotPath = screenshot ? await carregarPrint(screenshot) : undefined;
  const reply = await publicar(intencao, {
    kind,
    message: message.trim(),
    screenshotPath,
    page,
    platform: 'native',
    appVersion: settings.appVersion,
  }).catch(recover('feedback', null));

  // Without a refusal the report may have been stored, and would lose its screenshot.
  if (reply?.ok === false && screenshot && screenshotPath) await retirarPrint(screenshot, screenshotPath);
  if (reply?.ok) return 'done';
  return reply ? 'failed' : 'unknown';
}
