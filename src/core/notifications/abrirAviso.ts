import type { Href } from 'expo-router';
import { reabrirEcra } from '@/core/navigation/reabertura';
import { abrirNaLoja } from '@/core/release/abrirNaLoja';
import { lastNoticeResponse } from '@/platform/notifications';
import { type NotificationTarget, notificationData } from './destinoDoAviso';
import { tratadoAntes } from './toquesTratados';

/** Takes the router from `useRouter`: the global one throws until the first render has finished. */
export function abrirAviso(alvo: NotificationTarget, router: { push: (href: Href) => void }): void {
  if ('loja' in alvo) return void abrirNaLoja();
  router.push(alvo.rota as Href);
  // It may lead to the screen that is open, where nothing else would tell of the news.
  reabrirEcra();
}

/** Whether a tap started this run. It turns false once that has been acted on, so ask before that happens. */
export async function abriuPorNotificacao(): Promise<boolean> {
  const notice = lastNoticeResponse()?.notice;
  return notice && notificationData(notice.data).url ? !(await tratadoAntes(notice)) : false;
}
