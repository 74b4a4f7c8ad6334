import { useEffect, useEffectEvent } from 'react';
import { useAbrirAviso } from '@/core/notifications/abrirAviso';
import { notificationData, toqueDoAviso } from '@/core/notifications/destinoDoAviso';
import { primeiroToque } from '@/core/notifications/toquesTratados';
import { SAMPLES } from '@/core/settings';
import {
  clearNoticeResponse,
  lastNoticeResponse,
  type NoticeResponse,
  onNoticeResponse,
} from '@/platform/notifications';

/** Opens the target of a tapped notification, the one that started the app included. */
export function AberturaPorNotificacao() {
  const abrirAviso = useEffectEvent(useAbrirAviso());

  useEffect(() => {
    if (SAMPLES) return;

    async function abrir(response: NoticeResponse | null) {
      if (!response || response.action !== null) return;
      const alvo = toqueDoAviso(notificationData(response.notice.data));
      if (!alvo) return;
      if (await primeiroToque(response.notice)) abrirAviso(alvo);
      clearNoticeResponse(response);
    }

    void abrir(lastNoticeResponse());
    return onNoticeResponse(abrir);
  }, []);

  return null;
}
