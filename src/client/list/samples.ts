import { demoProcura } from '@/marketplace/demo/massagistas';
import type { InfoNinguemPerto, ResultadoDaProcura } from './resultado';

const NINGUEM_PERTO: InfoNinguemPerto = {
  km: 39,
  concelho: { chave: 'concelho:Almodôvar|02', nome: 'Almodôvar', lat: 37.51, lon: -8.06 },
  jaTem: false,
};

export function amostraDaProcura(zona: string): ResultadoDaProcura {
  return { ...demoProcura(), ninguemPerto: zona ? NINGUEM_PERTO : null };
}
