import { type Href, useRouter, useUnstableGlobalHref } from 'expo-router';
import { reabrirEcra } from '@/core/navigation/reabertura';
import { abrirNaLoja } from '@/core/release/abrirNaLoja';
import { lastNoticeResponse } from '@/platform/notifications';
import { type NotificationTarget, notificationData } from './destinoDoAviso';
import { tratadoAntes } from './toquesTratados';

/** The function that goes where a notification leads. */
export function useAbrirAviso(): (alvo: NotificationTarget) => void {
  // The global router throws until the first render has finished.
  const router = useRouter();
  const aberto = useUnstableGlobalHref();
  return (alvo) => {
    if ('loja' in alvo) return void abrirNaLoja();
    // A stack would lay a second copy of the open screen on top of it.
    if (alvo.rota !== aberto) router.push(alvo.rota as Href);
    // Nothing else tells the open screen of the news.
    reabrirEcra();
  };
}

/** Whether a tap started this run. It turns false once that has been acted on, so ask before that happens. */
export async function abriuPorNotificacao(): Promise<boolean> {
  const notice = lastNoticeResponse()?.notice;
  return notice && notificationData(notice.data).url ? !(await tratadoAntes(notice)) : false;
}
