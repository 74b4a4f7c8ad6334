/** Where a profile link can be sent. The e-mail draft has no brand, so no colour of its own. */
export function destinosDaPartilha(link: string, mensagem: string, rotuloDoEmail: string) {
  const url = encodeURIComponent(link);
  const texto = encodeURIComponent(mensagem);
  return [
    { rotulo: 'WhatsApp', cor: '#25D366', url: `https://wa.me/?text=${texto}` },
    { rotulo: 'Facebook', cor: '#1877F2', url: `https://www.facebook.com/sharer/sharer.php?u=${url}` },
    { rotulo: 'Telegram', cor: '#26A5E4', url: `https://t.me/share/url?url=${url}&text=${texto}` },
    { rotulo: rotuloDoEmail, cor: null, url: `mailto:?body=${texto}` },
  ];
}
