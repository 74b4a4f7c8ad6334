// What the browser twins say in place of a system sheet. Phones never show these, so the catalogues lack them.
const TEXTS = {
  pt: {
    copied: 'Copiado, pronto a colar',
    copyByHand: 'Copia este texto para o partilhar',
    settingsTitle: 'Permissões do site',
    settingsBody: 'No navegador, as permissões mudam-se no ícone ao lado do endereço da página.',
  },
  en: {
    copied: 'Copied, ready to paste',
    copyByHand: 'Copy this text to share it',
    settingsTitle: 'Site permissions',
    settingsBody: 'In a browser, permissions are changed from the icon beside the page’s address.',
  },
};

export function browserTexts() {
  return document.documentElement.lang.startsWith('pt') ? TEXTS.pt : TEXTS.en;
}
