import { type Href, router, usePathname } from 'expo-router';
import { useEffect } from 'react';
import { abriuPorNotificacao } from '@/core/notifications/abrirAviso';
import { onAppStateChange } from '@/platform/appState';
import { forgetLastUrl, lastUrl } from '@/platform/linking';
import { ecraParaRetomar, guardarEcra } from './ultimoEcra';

async function retomar() {
  if (await abriuPorNotificacao()) return;
  const link = lastUrl();
  forgetLastUrl();
  const caminho = await ecraParaRetomar();
  if (caminho && !link) router.replace(caminho as Href);
}

/**
 * Reopens the screen that the user left, when the system ended the app in the background.
 * Mount it before `AberturaPorNotificacao`, which clears the tap that this must give way to.
 */
export function Retomar() {
  const caminho = usePathname();

  useEffect(
    () =>
      onAppStateChange((state) => {
        if (state === 'background' || state === 'inactive') void guardarEcra(caminho);
      }),
    [caminho],
  );

  useEffect(() => {
    void retomar();
  }, []);

  return null;
}
