import type { LembretesPostRequest, LembretesReply } from '@/rules/client/lembretes';

let amostra: LembretesReply = {
  massagista: { tem: true, semanas: 4, lembrados: 0, voltaram: 0 },
  cliente: false,
};

export const lerAmostra = () => amostra;

export function guardarNaAmostra(pedido: LembretesPostRequest): 'done' {
  amostra =
    'ligado' in pedido
      ? { ...amostra, cliente: pedido.ligado }
      : { ...amostra, massagista: { ...amostra.massagista, semanas: pedido.semanas } };
  return 'done';
}
