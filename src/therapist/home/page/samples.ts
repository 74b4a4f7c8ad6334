import { PROPRIA } from '@/marketplace/demo/massagistas';
import { demoMarcacoesPagas } from '@/therapist/bookings/list/samples';
import {
  abertasDeAmostra,
  CONTA_NOVA,
  contaDeAmostra,
  extrasDeAmostra,
  SEM_EXTRAS,
} from '../account/samples';
import { type DadosDaPagina, paginaDe } from './pagina';

export function amostraDaPagina(novo: boolean): DadosDaPagina {
  if (novo) {
    return paginaDe(
      { abertas: [], conta: CONTA_NOVA, publica: [null, SEM_EXTRAS], comDinheiro: [] },
      Date.now(),
    );
  }
  return paginaDe(
    {
      abertas: abertasDeAmostra(),
      conta: contaDeAmostra(),
      publica: [PROPRIA, extrasDeAmostra()],
      comDinheiro: demoMarcacoesPagas(),
    },
    Date.now(),
  );
}
