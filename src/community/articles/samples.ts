import type { ArtigoPublico } from '../records';
import { AUTORA_MASSAGISTA } from '../samples';

export const MOCK_ARTIGOS: ArtigoPublico[] = [
  {
    ...AUTORA_MASSAGISTA,
    id: '00000000-0000-4000-8000-0000000000a1',
    slug: 'alongar-sem-pressa',
    titulo: 'Alongar sem pressa',
    resumo: 'Cinco minutos por dia valem mais do que uma hora ao domingo.',
    corpo:
      'Um alongamento não é um braço de ferro com o corpo: é um convite.\n\nVai só até sentires a primeira resistência, fica aí a respirar, e deixa que seja o músculo a ceder.',
    capa_url: null,
    categoria: 'Bem-estar',
    publicada_at: '2026-09-05T10:00:00Z',
    autor_da_casa: false,
  },
];
