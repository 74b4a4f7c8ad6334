import { storage } from '@/platform/storage';
import { HOUR_MS } from '@/rules/time/units';

const CHAVE = 'quorela_respostas_tratadas';
const MAX_TRATADAS = 50;
const VALIDADE_MS = 72 * HOUR_MS;

type Tratada = { k: string; t: number };

const vistasNesteProcesso = new Set<string>();

/** The length and the djb2 hash, so that what the user wrote is not kept on the device. */
function resumo(texto: string): string {
  let hash = 5381;
  for (let i = 0; i < texto.length; i++) hash = (hash * 33 + texto.charCodeAt(i)) >>> 0;
  return `${texto.length}:${hash.toString(36)}`;
}

/** True once per reply, although the task, the listener and a later start may each be handed the same one. */
export async function primeiraVez(aviso: { id: string; date: number }, texto: string): Promise<boolean> {
  const k = `${aviso.id}|${aviso.date}|${resumo(texto)}`;
  // Before any await: the task and the listener can arrive in the same tick.
  if (vistasNesteProcesso.has(k)) return false;
  vistasNesteProcesso.add(k);

  const guardadas = await storage.getJson<(Tratada | null)[]>(CHAVE);
  const tratadas = Array.isArray(guardadas) ? guardadas.filter((tratada) => tratada !== null) : [];
  if (tratadas.some((tratada) => tratada.k === k)) return false;

  const agora = Date.now();
  const recentes = tratadas.filter(({ t }) => agora - t < VALIDADE_MS);
  await storage.setJson(CHAVE, [...recentes, { k, t: agora }].slice(-MAX_TRATADAS));
  return true;
}
