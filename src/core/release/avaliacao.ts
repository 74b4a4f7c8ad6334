import { logFault } from '@/core/failures';
import { storage, strictStorage } from '@/platform/storage';
import { askForReview, canAskForReview } from '@/platform/storeReview';
import { DAY_MS } from '@/rules/time/units';

const PRIMEIRA_ABERTURA = 'quorela_avaliacao_primeira_abertura';
const PENDENTE = 'quorela_avaliacao_pendente';
const ULTIMO_PEDIDO = 'quorela_avaliacao_ultimo_pedido';
const QUANTOS_PEDIDOS = 'quorela_avaliacao_quantos_pedidos';

const ESPERA_INICIAL_MS = 3 * DAY_MS;
const ESPERA_ENTRE_PEDIDOS_MS = 120 * DAY_MS;
const MAX_PEDIDOS = 3;

type Motivo =
  'sem-momento' | 'indisponivel' | 'cedo-demais' | 'pedido-ha-pouco' | 'ja-pedimos-demais' | 'falhou';

const lerNumero = async (chave: string) => Number(await strictStorage.getItem(chave)) || 0;

export async function registarPrimeiraAbertura(): Promise<void> {
  try {
    if (!(await strictStorage.getItem(PRIMEIRA_ABERTURA))) {
      await strictStorage.setItem(PRIMEIRA_ABERTURA, String(Date.now()));
    }
  } catch (error) {
    // The next start tries again.
    logFault('avaliacao', error);
  }
}

/** Notes that the user is likely to be pleased. The rating is asked for at a later start, never mid-task. */
export function marcarMomentoBom(): void {
  void storage.setItem(PENDENTE, '1');
}

/** True when the store was asked to show its prompt. Otherwise the good moment keeps waiting. */
export async function talvezPedirAvaliacao(): Promise<true | Motivo> {
  try {
    if (!(await strictStorage.getItem(PENDENTE))) return 'sem-momento';
    if (!(await canAskForReview())) return 'indisponivel';

    const agora = Date.now();
    if (agora - (await lerNumero(PRIMEIRA_ABERTURA)) < ESPERA_INICIAL_MS) return 'cedo-demais';
    if (agora - (await lerNumero(ULTIMO_PEDIDO)) < ESPERA_ENTRE_PEDIDOS_MS) return 'pedido-ha-pouco';
    const pedidos = await lerNumero(QUANTOS_PEDIDOS);
    if (pedidos >= MAX_PEDIDOS) return 'ja-pedimos-demais';

    await strictStorage.removeItem(PENDENTE);
    await strictStorage.setItem(ULTIMO_PEDIDO, String(agora));
    await strictStorage.setItem(QUANTOS_PEDIDOS, String(pedidos + 1));
    await askForReview();
    return true;
  } catch (error) {
    logFault('avaliacao', error);
    return 'falhou';
  }
}
