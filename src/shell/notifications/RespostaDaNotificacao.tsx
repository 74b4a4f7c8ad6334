import { useEffect } from 'react';
import { tratarResposta } from '@/core/notifications/tratarResposta';
import { WEB_PREVIEW } from '@/core/settings';
import { onNoticeResponse } from '@/platform/notifications';

/** Takes the replies typed into notifications while the app runs. The background task takes the rest. */
export function RespostaDaNotificacao() {
  useEffect(() => (WEB_PREVIEW ? undefined : onNoticeResponse(tratarResposta)), []);
  return null;
}
