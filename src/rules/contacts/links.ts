const FONTES_CITAVEIS = [
  'gov.pt',
  'dgs.pt',
  'sns.gov.pt',
  'diariodarepublica.pt',
  'iefp.pt',
  'doi.org',
  'pubmed.ncbi.nlm.nih.gov',
  'ncbi.nlm.nih.gov',
  'cochranelibrary.com',
  'scielo.org',
  'who.int',
  'europa.eu',
];
const TERMINACOES_CITAVEIS = ['.edu', '.ac.uk', '.edu.pt', '.gov'];

const PREFIXO = /\b(?:https?:\/\/|www\.)/gi;
const PREFIXO_DE_ENDERECO = /\b(?:https?:\/\/|www\.)(?=[\w-]+\.[a-z]{2})/gi;
// Letters beyond ASCII belong to the host too, or "<our host>é.com" would read as ours.
const HOST = /^[\w\u00c0-\u1fff-]+(?:\.[\w\u00c0-\u1fff-]+)*/;
/** What stands before an "@" is a user name, however much it looks like a host. */
const UTILIZADOR = /^[^\s/?#\\]*@/;
/** One more than the longest legal host, which keeps the scan linear on hostile text. */
const ALCANCE = 254;

/** The host that a text begins with, without "www.", a port or a sentence's closing stop. */
function hostNoInicio(text: string): string {
  const host = HOST.exec(text.replace(UTILIZADOR, ''))?.[0] ?? '';
  return host.length < ALCANCE ? host.toLowerCase().replace(/^www\./, '') : '';
}

function hostsDepoisDe(prefixo: RegExp, text: string): string[] {
  return [...text.matchAll(prefixo)].map((match) => {
    const inicio = match.index + match[0].length;
    return hostNoInicio(text.slice(inicio, inicio + ALCANCE));
  });
}

export function temLinkExterno(text: string, webHost: string, fontesCitaveis: boolean): boolean {
  const proprio = hostNoInicio(webHost);
  if (!fontesCitaveis)
    return hostsDepoisDe(PREFIXO_DE_ENDERECO, text).some((host) => !host || host !== proprio);

  const fontes = [...FONTES_CITAVEIS, proprio];
  const citavel = (host: string) =>
    fontes.some((fonte) => host === fonte || host.endsWith(`.${fonte}`)) ||
    TERMINACOES_CITAVEIS.some((terminacao) => host.endsWith(terminacao));
  return hostsDepoisDe(PREFIXO, text).some((host) => !host || !citavel(host));
}
