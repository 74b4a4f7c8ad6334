import toque from '@assets/toque.wav';
import { createSoundEffect } from '@/platform/sound';

const tocar = createSoundEffect(toque);
let ligados = true;

/** @public */
export function ligarSonsDeEmote(on: boolean): void {
  ligados = on;
}

/** @public */
export const sonsDeEmoteLigados = () => ligados;

/** One sound serves every emote. */
export async function tocarEmote(_id: string): Promise<void> {
  if (ligados) await tocar();
}
