import { apiFetch } from '@/core/backend/apiFetch';
import { getJson } from '@/core/backend/postJson';
import { WEB_PREVIEW } from '@/core/settings';

const RAIZ = '/api/app/admin';

/** Status and body stay apart, because each endpoint has its own idea of success. */
export type Resposta<Campos = object> = {
  /** 0 when there was no answer. */
  status: number;
  /** The status is a 2xx. */
  aceite: boolean;
  corpo: Partial<Campos & { ok: boolean; error: string }>;
};

/** Rejects on any failure. A preview build gets the sample instead. */
export async function ler<Campos>(caminho: string, amostra: Campos): Promise<Campos> {
  return WEB_PREVIEW ? amostra : getJson<Campos>(`${RAIZ}/${caminho}`);
}

/** Never rejects. A body that is not JSON reads as an empty one. */
export async function enviar<Campos = object>(caminho: string, pedido: object): Promise<Resposta<Campos>> {
  try {
    const response = await apiFetch(`${RAIZ}/${caminho}`, { method: 'POST', body: JSON.stringify(pedido) });
    const corpo = await response.json().catch(() => null);
    return { status: response.status, aceite: response.ok, corpo: corpo ?? {} };
  } catch {
    return { status: 0, aceite: false, corpo: {} };
  }
}

export const falhou = ({ aceite, corpo }: Resposta) => !aceite || corpo.ok === false;
