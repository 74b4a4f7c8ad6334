import type { EmoteId } from '@/rules/community/idsDeEmote';
import { aVolta, barra, cheio, disco, elipse, linha, onda, type Parte } from './formas';

const FOLHA = '#5c8a3c';
const CAULE = '#3f6b26';
const AGUA_FUNDA = '#0c4a45';
const AGUA = '#11605a';
const AGUA_CLARA = '#2b8079';
const CHAMA = '#e0a56a';
const LATAO = '#cf9a36';
const MADEIRA = '#8a5436';
const BARRO = '#b9795c';
const CREME = '#efe3cd';

/** `nome` is the key of the label under `comunidade.emotes`; `brilho` is the glow behind it in the picker. */
const emote = (id: EmoteId, brilho: string, ...partes: Parte[]) => ({
  id,
  nome: id,
  brilho,
  partes,
});

const raioDeSol = (graus: number) => `M${aVolta(12, 7.6, graus)}L${aVolta(12, 10.2, graus)}`;

/** In display order. */
export const EMOTES = [
  emote(
    'boa',
    FOLHA,
    cheio(CAULE, 'M7.2 11v9.9H4.4A1.4 1.4 0 0 1 3 19.5v-7.1A1.4 1.4 0 0 1 4.4 11z'),
    cheio(
      FOLHA,
      'M8.4 11l3.5-7.5c1.9 0 2.9 1.4 2.6 3.2L14 9.6h4.9a2.1 2.1 0 0 1 2.1 2.5l-1.4 6.9a2.4 2.4 0 0 1-2.4 1.9H8.4z',
    ),
  ),
  emote(
    'ondas',
    AGUA_CLARA,
    linha(AGUA_FUNDA, 2, onda(8.4, 2.2)),
    linha(AGUA, 2, onda(13.4, 1.7)),
    linha('#7fb6ad', 2, onda(18.4, 1.1)),
  ),
  emote(
    'lotus',
    AGUA_CLARA,
    cheio(AGUA_FUNDA, 'M12 18.4C7.4 20 3.2 18 1.6 13.6c4.2-.8 8 .8 10.4 4.8z'),
    cheio(AGUA_FUNDA, 'M12 18.4c4.6 1.6 8.8-.4 10.4-4.8-4.2-.8-8 .8-10.4 4.8z'),
    cheio(AGUA, 'M12 18.4C7.2 17.4 4.6 13.2 5 7.8c4.4 1.6 7 5.4 7 10.6z'),
    cheio(AGUA, 'M12 18.4c4.8-1 7.4-5.2 7-10.6-4.4 1.6-7 5.4-7 10.6z'),
    cheio(AGUA_CLARA, 'M12 17.2c-4.2-3.8-4.2-8.6 0-12.8 4.2 4.2 4.2 9 0 12.8z'),
  ),
  emote(
    'pedras',
    '#8b9693',
    cheio('#4d5754', elipse(12, 18.4, 8, 2.5)),
    cheio('#6f7b78', elipse(12, 14.1, 5.6, 2.2)),
    cheio('#8b9693', elipse(12, 10.3, 3.4, 1.8)),
    cheio(FOLHA, 'M12 8.6c-.2-3 1.6-5 4.6-5.2.2 3-1.6 5-4.6 5.2z'),
    cheio(CAULE, 'M12 8.6c0-2.4-1.4-3.8-3.8-4 0 2.4 1.4 3.8 3.8 4z'),
  ),
  emote(
    'vela',
    CHAMA,
    cheio(CHAMA, 'M12 2.2c1.6 1.7 2.9 3.1 2.9 4.8a2.9 2.9 0 0 1-5.8 0c0-1.7 1.3-3.1 2.9-4.8z'),
    cheio('#fff3d6', disco(12, 7.5, 1.4)),
    cheio('#dcc9a8', 'M8.4 10.4h7.2a1.4 1.4 0 0 1 1.4 1.4v8H7v-8a1.4 1.4 0 0 1 1.4-1.4z'),
    cheio(MADEIRA, 'M7 19.2h10v1.4a1.4 1.4 0 0 1-1.4 1.4H8.4A1.4 1.4 0 0 1 7 20.6z'),
  ),
  emote(
    'oleo',
    BARRO,
    cheio(BARRO, 'M12 3.2c3 3.7 5.6 6.7 5.6 10.1a5.6 5.6 0 0 1-11.2 0c0-3.4 2.6-6.4 5.6-10.1z'),
    linha('#ffffff', 1.6, 'M9.2 13.8a2.4 2.4 0 0 0 2.4 2.4'),
  ),
  emote(
    'taca',
    LATAO,
    cheio(LATAO, 'M2.6 12.4h18.8c0 4.6-3.8 7.6-9.4 7.6s-9.4-3-9.4-7.6z'),
    cheio(MADEIRA, barra(2, 22, 11.2, 13.2)),
    linha(CHAMA, 1.7, 'M12 3.4v5.4M8.6 5.2l.9 3.6M15.4 5.2l-.9 3.6'),
  ),
  emote(
    'chavena',
    CHAMA,
    linha(CHAMA, 1.5, 'M8.6 2.4c-1.4 1.4 1.4 2.6 0 4M12.4 2.4c-1.4 1.4 1.4 2.6 0 4'),
    linha(BARRO, 1.8, 'M15.6 10.4h1.6a2.4 2.4 0 0 1 0 4.8h-2.4'),
    cheio(CREME, 'M4.4 8.6h11.4v4.2a5.7 5.7 0 0 1-11.4 0z'),
    cheio(MADEIRA, barra(2.6, 18.4, 18.8, 21)),
  ),
  emote(
    'flor',
    '#e59ba8',
    ...[0, 72, 144, 216, 288].map((graus) => cheio('#e59ba8', disco(...aVolta(12.4, 4.5, graus), 3.3))),
    cheio(LATAO, disco(12, 12.4, 1.9)),
  ),
  emote(
    'sino',
    LATAO,
    cheio(MADEIRA, disco(12, 3, 1.1)),
    cheio(
      LATAO,
      'M12 3.6c3.2 0 5 2.4 5 5.6 0 2.6.6 4.2 1.8 5.4H5.2C6.4 13.4 7 11.8 7 9.2c0-3.2 1.8-5.6 5-5.6z',
    ),
    cheio(MADEIRA, barra(4, 20, 14.6, 16.8)),
    cheio(MADEIRA, 'M9.8 18.2a2.2 2.2 0 0 0 4.4 0z'),
  ),
  emote(
    'ideia',
    CHAMA,
    cheio(CHAMA, 'M9 16.5c0-1.4-.6-2-1.6-2.8a6.5 6.5 0 1 1 9.2 0c-1 .8-1.6 1.4-1.6 2.8z'),
    cheio(MADEIRA, barra(8.8, 15.2, 17.9, 19.7)),
    cheio(MADEIRA, barra(10, 14, 20.6, 22.3)),
  ),
  emote(
    'eucalipto',
    FOLHA,
    linha(CAULE, 1.8, 'M12 21.6V9'),
    cheio(FOLHA, 'M12 9.4c-.4-4 2-6.6 6-7 .4 4-2 6.6-6 7zM12 16c.6-3.6 3.2-5.4 7-5-.6 3.6-3.2 5.4-7 5z'),
    cheio(
      CAULE,
      'M12 12.4c-.2-3.6-2.6-5.6-6.4-5.6.2 3.6 2.6 5.6 6.4 5.6zM12 19c-.8-3.2-3.2-4.8-6.6-4.2.8 3.2 3.2 4.8 6.6 4.2z',
    ),
  ),
  emote(
    'sol',
    LATAO,
    cheio(LATAO, disco(12, 12, 4.6)),
    linha(CHAMA, 1.9, [0, 45, 90, 135, 180, 225, 270, 315].map(raioDeSol).join('')),
  ),
  emote(
    'lua',
    '#4a5f7a',
    cheio('#4a5f7a', 'M10.6 3.2a8.9 8.9 0 1 0 10.2 10.2A7.4 7.4 0 0 1 10.6 3.2z'),
    cheio(CREME, 'M17.4 4.4l.8 1.8 1.8.8-1.8.8-.8 1.8-.8-1.8-1.8-.8 1.8-.8z'),
  ),
  emote(
    'calma',
    LATAO,
    cheio(MADEIRA, barra(4.6, 19.4, 2.6, 4.6)),
    cheio(MADEIRA, barra(4.6, 19.4, 19.4, 21.4)),
    cheio(
      CREME,
      'M6.4 4.6h11.2c0 4-2.2 5.8-4.6 7.4 2.4 1.6 4.6 3.4 4.6 7.4H6.4c0-4 2.2-5.8 4.6-7.4-2.4-1.6-4.6-3.4-4.6-7.4z',
    ),
    cheio(LATAO, 'M8.4 17.4c.6-1.6 2-2.6 3.6-3.6 1.6 1 3 2 3.6 3.6z'),
  ),
];

export type Emote = (typeof EMOTES)[number];

/** @public */
export function emotePorId(id: string): Emote | null {
  return EMOTES.find((linhaDaTabela) => linhaDaTabela.id === id) ?? null;
}
