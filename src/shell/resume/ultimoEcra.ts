import { storage } from '@/platform/storage';
import { MINUTE_MS } from '@/rules/time/units';

const CHAVE = 'quorela_ultimo_ecra';
const VALIDADE_MS = 20 * MINUTE_MS;

type UltimoEcra = { caminho: string; quando: number };

export function retomavel(caminho: string): boolean {
  if (!caminho || caminho === '/' || caminho.includes('/kyc')) return false;
  return !caminho.startsWith('/login') && !caminho.startsWith('/escolher-papel');
}

export function guardarEcra(caminho: string): Promise<void> {
  return retomavel(caminho)
    ? storage.setJson(CHAVE, { caminho, quando: Date.now() })
    : storage.removeItem(CHAVE);
}

/** Consumes the saved screen, so that one which crashes the app cannot do so at every start. */
export async function ecraParaRetomar(): Promise<string | null> {
  const ecra = await storage.getJson<Partial<UltimoEcra>>(CHAVE);
  await storage.removeItem(CHAVE);
  if (typeof ecra?.caminho !== 'string' || !retomavel(ecra.caminho)) return null;
  return Date.now() - (ecra.quando ?? 0) <= VALIDADE_MS ? ecra.caminho : null;
}
