import { aosPoucos, type Trabalho } from '../aosPoucos';
import { tentar } from '../diagnostico';
import { type NomesDoMapa, nomesDoMapa } from '../layout/nomesDoMapa';
import { CAMADAS } from './camadasDaCena';
import { guardarCamada, type Motor } from './motor';

type OnNomes = (nomes: NomesDoMapa | null) => void;

function* construir(motor: Motor, onNomes: OnNomes): Trabalho {
  for (const { nome, fazer } of CAMADAS) {
    try {
      if (!motor.feitas.has(nome)) guardarCamada(motor, yield* fazer());
    } catch {
      // A layer that fails is only missing from the picture.
    }
    yield;
  }
  onNomes(tentar('nomes por ler', nomesDoMapa));
}

/** Builds the world over the globe's first seconds. Returns what unmounts it. */
export function montar(motor: Motor, onNomes: OnNomes): () => void {
  motor.montado = true;
  const cancelar = aosPoucos(construir(motor, onNomes));
  return () => {
    motor.montado = false;
    cancelar();
  };
}
