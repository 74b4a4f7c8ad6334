import { type Corte, triangulosDe } from '../geometry/triangular';
import { type Fonte, feicaoDe, type Lado, propriedadesDe } from './camadas';

/** Per layer, the cut of each feature of its first object. */
export type TabelaDeCortes = Record<Fonte, Corte[]>;

/** The triangles of the features that pass a test, each decoded when its turn comes. */
export function* areasCortadas(fonte: Fonte, entra: (lado: Lado) => boolean = () => true) {
  const cortes: TabelaDeCortes = require('./generated/cortes.json');
  for (const [i, properties] of propriedadesDe(fonte).entries()) {
    if (entra({ properties })) yield triangulosDe(feicaoDe(fonte, i), cortes[fonte][i]!);
  }
}
