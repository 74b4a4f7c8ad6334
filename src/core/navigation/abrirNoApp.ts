import { openBrowserTab } from '@/platform/browser';
import { openUrl } from '@/platform/linking';

/** Opens a page over the app, with the toolbar in `fundo` and its controls in `tinta`. It never rejects. */
export async function abrirNoApp(url: string, cores: { fundo?: string; tinta?: string } = {}): Promise<void> {
  try {
    await openBrowserTab(url, { toolbar: cores.fundo, controls: cores.tinta });
  } catch {
    void openUrl(url);
  }
}
