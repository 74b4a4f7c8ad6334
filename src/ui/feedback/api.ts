import { supabase } from '@/core/backend/supabase';
import { timedFetch } from '@/core/backend/timedFetch';
import { recover } from '@/core/failures';
import { extOf, shortId } from '@/core/files/fileNames';
import { uploadToBucket } from '@/core/files/uploadToBucket';
import { settings } from '@/core/settings';
import type { PickedFile } from '@/platform/files/pickers';
import type { FeedbackReply, FeedbackRequest } from '@/rules/records/feedback';

type Relato = Pick<FeedbackRequest, 'kind' | 'message' | 'page'> & { screenshot: PickedFile | null };

async function carregarPrint(file: PickedFile): Promise<string | undefined> {
  const path = `${shortId()}.${extOf(file, 'jpg')}`;
  return (await uploadToBucket('feedback', path, file)).ok ? path : undefined;
}

/** A plain request, which visitors may send too: it neither needs a session nor refreshes one. */
async function publicar(request: FeedbackRequest): Promise<boolean> {
  const session = await supabase.freshSession();
  const response = await timedFetch(`${settings.webOrigin}/api/feedback`, {
    method: 'POST',
    headers: {
      'content-type': 'application/json',
      ...(session && { authorization: `Bearer ${session.access_token}` }),
    },
    body: JSON.stringify(request),
  });
  const reply: FeedbackReply = await response.json();
  return reply.ok === true;
}

/** Whether the report arrived. The words matter most, so it goes even when its screenshot does not. */
export async function enviarFeedback({ kind, message, page, screenshot }: Relato): Promise<boolean> {
  const screenshotPath = screenshot ? await carregarPrint(screenshot) : undefined;
  const chegou = await publicar({
    kind,
    message: message.trim(),
    screenshotPath,
    page,
    platform: 'native',
    appVersion: settings.appVersion,
  }).catch(recover('feedback', false));

  if (!chegou && screenshotPath) {
    await supabase.storage
      .from('feedback')
      .remove([screenshotPath])
      .catch(() => {});
  }
  return chegou;
}
