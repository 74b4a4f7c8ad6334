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
      { conta: CONTA_NOVA, porLink: null, extras: SEM_EXTRAS, abertas: [], comDinheiro: [] },
      Date.now(),
    );
  }
  const leituras = {
    conta: contaDeAmostra(),
    porLink: PROPRIA,
    extras: extrasDeAmostra(),
    abertas: abertasDeAmostra(),
    comDinheiro: demoMarcacoesPagas(),
  };
  return paginaDe(leituras, Date.now());
}
