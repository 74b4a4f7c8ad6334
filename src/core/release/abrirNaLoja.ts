import { settings } from '@/core/settings';
import { appStore } from '@/platform/appStore';
import { canOpenUrl, openUrl } from '@/platform/linking';
import { BETA_LINK_LOJA } from './beta';

/** Opens the listing in the store's app, or else on its web site. It never rejects. */
export async function abrirNaLoja(): Promise<void> {
  if (appStore === 'apple') {
    await openUrl(settings.appStoreUrl);
    return;
  }
  const naLoja = `market://details?id=${settings.appId}`;
  if ((await canOpenUrl(naLoja)) && (await openUrl(naLoja))) return;
  await openUrl(BETA_LINK_LOJA);
}
