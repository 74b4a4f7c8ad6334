/*
 * Gives every finished reward picture its output file name. The drawing happens in the two
 * imported modules as they load, so a new reward needs an import and an entry here.
 */
import { book, envelope, folder, gallery, receipt, sheet } from './papers';
import {
  closedChest,
  diamond,
  door,
  gift,
  medal,
  openChest,
  padlock,
  platinum,
  pointsCoin,
} from './treasures';

export const rewards = {
  'bau-fechado.webp': closedChest,
  'bau-aberto.webp': openChest,
  'presente.webp': gift,
  'pasta.webp': folder,
  'recibo.webp': receipt,
  'folha.webp': sheet,
  'livro.webp': book,
  'cadeado.webp': padlock,
  'moeda.webp': pointsCoin,
  'envelope.webp': envelope,
  'porta.webp': door,
  'galeria.webp': gallery,
  'medalha.webp': medal,
  'platina.webp': platinum,
  'diamante.webp': diamond,
};
