import type { Href } from 'expo-router';
import { abrirNaLoja } from '@/core/release/abrirNaLoja';
import { lastNoticeResponse } from '@/platform/notifications';
import { type NotificationTarget, notificationData } from './destinoDoAviso';

/** Takes the router from `useRouter`: the global one throws until the first render has finished. */
export function abrirAviso(alvo: NotificationTarget, router: { push: (href: Href) => void }): void {
  if ('loja' in alvo) void abrirNaLoja();
  else router.push(alvo.rota as Href);
}

/** Turns false once the tap has been acted on, so ask before that happens. */
export function abriuPorNotificacao(): boolean {
  const response = lastNoticeResponse();
  return Boolean(response && notificationData(response.notice.data).url);
}
