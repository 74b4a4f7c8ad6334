import { useEffect } from 'react';
import { tratarResposta } from '@/core/notifications/tratarResposta';
import { SAMPLES } from '@/core/settings';
import { lastNoticeResponse, onNoticeResponse } from '@/platform/notifications';

/** Takes the replies typed into notifications while the app runs, and the one that started it. */
export function RespostaDaNotificacao() {
  useEffect(() => {
    if (SAMPLES) return;
    const ultima = lastNoticeResponse();
    if (ultima) void tratarResposta(ultima);
    return onNoticeResponse(tratarResposta);
  }, []);
  return null;
}
