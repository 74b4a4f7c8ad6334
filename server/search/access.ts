import { hiddenRows, ownRows, procedure } from '../kit/access';

export const access = [
  ownRows('zonas_guardadas', 'cliente', { writes: 'insert(chave, nome, lat, lon) delete' }),
  hiddenRows('procuras_no_globo'),
  procedure('pontos_no_globo', 'everyone'),
  procedure('agenda_no_globo', 'everyone'),
  procedure('estreias_no_globo', 'everyone'),
  procedure('registar_procura_no_globo', 'users'),
];
