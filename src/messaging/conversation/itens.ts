import { formatDate } from '@/rules/intl';
import { comMaiuscula } from '@/rules/text/comMaiuscula';
import { somarDias } from '@/rules/time/calendario';
import { hojeYmd } from '@/rules/time/relogio';
import type { Message } from '../records';

export const FUSO_DA_CONVERSA = 'Europe/Lisbon';

export type Item = { tipo: 'dia'; id: string; rotulo: string } | { tipo: 'msg'; id: string; msg: Message };

type Rotulos = { hoje: string; ontem: string; locale: string };

function rotuloDoDia(iso: string, locale: string): string {
  const formato = { weekday: 'long', day: 'numeric', month: 'long', timeZone: FUSO_DA_CONVERSA } as const;
  return comMaiuscula(formatDate(iso, locale, formato), locale);
}

/** The messages, with a separator before the first of each Lisbon day. */
export function itensDaConversa(
  mensagens: Message[],
  diaDeHoje: string,
  { hoje, ontem, locale }: Rotulos,
): Item[] {
  const nomes = { [diaDeHoje]: hoje, [somarDias(diaDeHoje, -1)]: ontem };
  const itens: Item[] = [];
  let diaAnterior = '';
  for (const msg of mensagens) {
    const dia = hojeYmd(Date.parse(msg.created_at));
    if (dia !== diaAnterior) {
      itens.push({
        tipo: 'dia',
        id: `dia-${dia}`,
        rotulo: nomes[dia] ?? rotuloDoDia(msg.created_at, locale),
      });
    }
    diaAnterior = dia;
    itens.push({ tipo: 'msg', id: msg.id, msg });
  }
  return itens;
}
