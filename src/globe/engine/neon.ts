import { deUmaVez } from '../aosPoucos';
import { tentar } from '../diagnostico';
import type { Cena } from '../gl/cena';
import { type LonLat, NEON_MS } from '../globo';
import { contornoEm } from '../zones/contornoEm';
import { camadaDeFitas } from './camadasDaCena';
import { guardarCamada, type Motor, NEON_A_ESPERA, SEM_NEON } from './motor';

const PULSO_MS = 800;
const PULSOS = 3;
const APAGAR_MS = 600;

/** Outlines the zone under a point. Its clock starts once the last of its three parts is uploaded. */
export function acenderNeon(motor: Motor, { lon, lat }: LonLat): void {
  tentar('néon por desenhar', () => {
    const contorno = contornoEm(lon, lat);
    if (!contorno) return;
    guardarCamada(motor, deUmaVez(camadaDeFitas('neonExterior', [contorno.exterior])));
    guardarCamada(motor, deUmaVez(camadaDeFitas('neonDistrito', [contorno.distrito])));
    guardarCamada(motor, deUmaVez(camadaDeFitas('neonConcelho', [contorno.concelho])));
    motor.neon = NEON_A_ESPERA;
  });
}

function alfaDoNeon(idade: number, reduzido: boolean): number {
  if (!reduzido && idade < PULSOS * PULSO_MS) return 0.55 + 0.45 * Math.cos((2 * Math.PI * idade) / PULSO_MS);
  return Math.min(1, (NEON_MS - idade) / APAGAR_MS);
}

/** Sets the outline's opacity for this frame. True while it shows. */
export function avancarNeon(motor: Motor, cena: Cena, agora: number): boolean {
  if (motor.neon > 0 && agora - motor.neon >= NEON_MS) motor.neon = SEM_NEON;
  if (motor.neon > 0) {
    cena.neonAlfa = alfaDoNeon(agora - motor.neon, motor.movimento.reduzido);
    cena.neonCor = motor.neonCor;
    return true;
  }
  // It takes one more frame to erase it.
  if (cena.neonAlfa > 0) motor.mudou = true;
  cena.neonAlfa = 0;
  return false;
}
