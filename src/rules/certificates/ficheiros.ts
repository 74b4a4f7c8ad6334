export const FORMATOS_ACEITES: readonly string[] = [
  'image/jpeg',
  'image/png',
  'image/webp',
  'application/pdf',
];
/** @public The same list in the form of a file input's `accept`. */
export const ACCEPT_CERT = FORMATOS_ACEITES.join(',');

/** The largest document accepted, itself included. */
export const MAX_CERT_BYTES = 10 * 1024 * 1024;

const TIPO_POR_EXTENSAO = new Map([
  ['pdf', 'application/pdf'],
  ['jpg', 'image/jpeg'],
  ['jpeg', 'image/jpeg'],
  ['png', 'image/png'],
  ['webp', 'image/webp'],
]);

export function formatoAceite(mimeType: string): boolean {
  return FORMATOS_ACEITES.includes(mimeType.toLowerCase());
}

/** The type to trust: pickers often report a generic one, and the extension then knows better. */
export function tipoReal(fileName: string, mimeType?: string | null): string {
  const reported = (mimeType ?? '').toLowerCase();
  if (formatoAceite(reported)) return reported;
  const extension = fileName.slice(fileName.lastIndexOf('.') + 1).toLowerCase();
  return TIPO_POR_EXTENSAO.get(extension) ?? reported;
}

/** A picture in a format we do not take, such as HEIC: worth asking for again as JPEG. */
export function podeTentarConverter(mimeType: string): boolean {
  return mimeType.toLowerCase().startsWith('image/') && !formatoAceite(mimeType);
}

/** A PDF names itself within its first 1,024 bytes. */
export function comecaComoPdf(conteudo: Uint8Array): boolean {
  return String.fromCharCode(...conteudo.subarray(0, 1024)).includes('%PDF-');
}

/** Whether the storage service's error message says that the file was too large. */
export function recusadoPorTamanho(message: string): boolean {
  return /\b(?:size|exceed(?:ed|s)?|too large|maximum allowed|payload)\b/i.test(message);
}
