import { useRouter } from 'expo-router';
import { useEffect, useRef } from 'react';
import { abrirAviso } from '@/core/notifications/abrirAviso';
import { notificationData, toqueDoAviso } from '@/core/notifications/destinoDoAviso';
import { WEB_PREVIEW } from '@/core/settings';
import {
  clearLastNoticeResponse,
  lastNoticeResponse,
  type NoticeResponse,
  onNoticeResponse,
} from '@/platform/notifications';

/** Opens the target of a tapped notification, the one that started the app included. */
export function AberturaPorNotificacao() {
  const router = useRouter();
  const ultimoAberto = useRef<string | null>(null);

  useEffect(() => {
    if (WEB_PREVIEW) return;

    function abrir(response: NoticeResponse | null) {
      if (!response || response.action !== null || response.notice.id === ultimoAberto.current) return;
      const alvo = toqueDoAviso(notificationData(response.notice.data));
      if (!alvo) return;
      ultimoAberto.current = response.notice.id;
      abrirAviso(alvo, router);
      clearLastNoticeResponse();
    }

    abrir(lastNoticeResponse());
    return onNoticeResponse(abrir);
  }, [router]);

  return null;
}
