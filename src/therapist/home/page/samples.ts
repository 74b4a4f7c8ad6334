import { DAY_MS } from '@/rules/time/units';
import {
  abertasDeAmostra,
  CONTA_NOVA,
  contaDeAmostra,
  extrasDeAmostra,
  marcacaoDeAmostra,
  POR_LINK_DE_AMOSTRA,
  SEM_EXTRAS,
} from '../account/samples';
import { type DadosDaPagina, paginaDe } from './pagina';

const libertadaHa = (dias: number) => ({
  ...marcacaoDeAmostra(-dias, { payment_status: 'released' }),
  released_at: new Date(Date.now() - dias * DAY_MS).toISOString(),
});

export function amostraDaPagina(novo: boolean): DadosDaPagina {
  if (novo) {
    return paginaDe(
      { conta: CONTA_NOVA, porLink: null, extras: SEM_EXTRAS, abertas: [], comDinheiro: [] },
      Date.now(),
    );
  }
  const leituras = {
    conta: contaDeAmostra(),
    porLink: POR_LINK_DE_AMOSTRA,
    extras: extrasDeAmostra(),
    abertas: abertasDeAmostra(),
    comDinheiro: [marcacaoDeAmostra(2), marcacaoDeAmostra(-2), libertadaHa(5), libertadaHa(20)],
  };
  return paginaDe(leituras, Date.now());
}
