import { carregarEmFundo, temCamada } from '../data/camadas';
import { ouNada, tentar } from '../diagnostico';
import { type NomesDoMapa, nomesDoMapa } from '../layout/nomesDoMapa';
import { aquecerZonas } from '../zones/areas';
import { CAMADAS, type DefinicaoDeCamada } from './camadasDaCena';
import { guardarCamada, type Motor } from './motor';

const AQUECER_ZONAS_MS = 3200;
const NOMES_MS = 3700;

function construir(motor: Motor, { nome, fonte, fazer }: DefinicaoDeCamada): void {
  function fazerEGuardar() {
    if (!motor.montado || motor.feitas.has(nome)) return;
    const camada = ouNada(fazer);
    if (camada) guardarCamada(motor, camada);
  }
  if (!fonte || temCamada(fonte.camada, fonte.objeto, fonte.comoMalha)) fazerEGuardar();
  else carregarEmFundo(fonte.camada, fonte.objeto, fazerEGuardar, fonte.comoMalha);
}

/** Builds the world over the globe's first seconds. Returns what unmounts it. */
export function montar(motor: Motor, onNomes: (nomes: NomesDoMapa | null) => void): () => void {
  motor.montado = true;
  const temporizadores = [
    ...CAMADAS.map((definicao) => setTimeout(() => construir(motor, definicao), definicao.ms)),
    setTimeout(() => ouNada(aquecerZonas), AQUECER_ZONAS_MS),
    setTimeout(() => onNomes(tentar('nomes por ler', nomesDoMapa)), NOMES_MS),
  ];
  return () => {
    motor.montado = false;
    for (const temporizador of temporizadores) clearTimeout(temporizador);
  };
}
