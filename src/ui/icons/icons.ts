type IconElement = { t: 'path'; d: string } | { t: 'circle'; cx: number; cy: number; r: number };

/** A drawing on the 24-unit grid: stroked, or filled when `cheio`. */
export interface IconDef {
  el: readonly IconElement[];
  cheio?: boolean;
}

export const ICON_VIEWBOX = '0 0 24 24';
export const ICON_STROKE = 1.7;

export const path = (d: string): IconElement => ({ t: 'path', d });
export const circle = (cx: number, cy: number, r: number): IconElement => ({ t: 'circle', cx, cy, r });
export const outline = (...el: IconElement[]): IconDef => ({ el });
export const filled = (...el: IconElement[]): IconDef => ({ el, cheio: true });

const ROUNDED_SQUARE = path('M8 3h8a5 5 0 0 1 5 5v8a5 5 0 0 1-5 5H8a5 5 0 0 1-5-5V8a5 5 0 0 1 5-5z');
const WIDE_CARD = path(
  'M5 5h14a2.5 2.5 0 0 1 2.5 2.5v9A2.5 2.5 0 0 1 19 19H5a2.5 2.5 0 0 1-2.5-2.5v-9A2.5 2.5 0 0 1 5 5z',
);

export const ICONS = {
  pin: outline(
    path('M12 21.5c-4.6-4-7-7.8-7-11.5a7 7 0 0 1 14 0c0 3.7-2.4 7.5-7 11.5z'),
    circle(12, 10, 2.5),
  ),
  procurar: outline(path('M15.7 15.7l4.8 4.8'), circle(10.7, 10.7, 7)),
  casa: outline(
    path('M4 10.2 12 3.5l8 6.7v8.3a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2z'),
    path('M9.5 20.5V15a1 1 0 0 1 1-1h3a1 1 0 0 1 1 1v5.5'),
  ),
  loja: outline(
    path('M3 9l2-5h14l2 5'),
    path('M3 9a3 3 0 0 0 6 0 3 3 0 0 0 6 0 3 3 0 0 0 6 0'),
    path('M5 12v8.5h14V12'),
    path('M10 20.5V16h4v4.5'),
  ),
  tabuleiro: outline(
    path('M3 13l3-8h12l3 8v4.5a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2z'),
    path('M3 13h5l1.5 2.5h5L16 13h5'),
  ),
  pontos: filled(circle(5, 12, 1.8), circle(12, 12, 1.8), circle(19, 12, 1.8)),
  bussola: outline(path('M15.8 8.2l-2 5.6-5.6 2 2-5.6z'), circle(12, 12, 9)),
  relampago: outline(path('M13.5 2.5 4.5 13.8h6.7l-.7 7.7 9-11.3h-6.7z')),
  calendario: outline(
    path(
      'M6 5h12a2.5 2.5 0 0 1 2.5 2.5v11A2.5 2.5 0 0 1 18 21H6a2.5 2.5 0 0 1-2.5-2.5v-11A2.5 2.5 0 0 1 6 5z',
    ),
    path('M8 3v4M16 3v4M3.5 10.5h17'),
  ),
  conversa: outline(path('M3.5 20.5l1.2-4.6a8.6 8.6 0 1 1 3.4 3.4z')),
  sino: outline(
    path('M4.5 17c1.1-1.3 1.7-2.7 1.7-4.5V9a5.8 5.8 0 0 1 11.6 0v3.5c0 1.8.6 3.2 1.7 4.5z'),
    path('M10 20.2a2.5 2.5 0 0 0 4 0'),
  ),
  camara: outline(
    path('M5 7h2.5L9 4.5h6L16.5 7H19a2 2 0 0 1 2 2v8.5a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V9a2 2 0 0 1 2-2z'),
    circle(12, 13, 3.4),
  ),
  escudo: outline(
    path('M12 2.8l7.5 2.9v5.8c0 4.6-2.9 8-7.5 9.8-4.6-1.8-7.5-5.2-7.5-9.8V5.7z'),
    path('M8.8 12l2.3 2.3 4.2-4.5'),
  ),
  cadeado: outline(
    path('M6.5 10.5h11a2 2 0 0 1 2 2V19a2 2 0 0 1-2 2h-11a2 2 0 0 1-2-2v-6.5a2 2 0 0 1 2-2z'),
    path('M8 10.5v-3a4 4 0 0 1 8 0v3'),
  ),
  cartao: outline(WIDE_CARD, path('M2.5 10h19M6.5 15h3.5')),
  etiqueta: outline(
    path('M3.5 5A1.5 1.5 0 0 1 5 3.5h6.5l8.7 8.7a2 2 0 0 1 0 2.8L15 20.2a2 2 0 0 1-2.8 0l-8.7-8.7z'),
    circle(8.2, 8.2, 1.2),
  ),
  medalha: outline(
    path('M9.6 9l1.7 1.7 3.1-3.3'),
    path('M8.5 14.2l-1.3 7.3 4.8-2.5 4.8 2.5-1.3-7.3'),
    circle(12, 9, 6.2),
  ),
  estrela: outline(path('M12 2.9l2.9 5.9 6.4.9-4.7 4.6 1.1 6.4-5.7-3-5.7 3 1.1-6.4-4.7-4.6 6.4-.9z')),
  visto: outline(path('M4.5 12.5l5 5 10-11')),
  vistoCirculo: outline(path('M8.2 12.3l2.6 2.6 5-5.4'), circle(12, 12, 9)),
  fechar: outline(path('M5.8 5.8l12.4 12.4M18.2 5.8 5.8 18.2')),
  aviso: outline(
    path('M10.4 4.4a1.85 1.85 0 0 1 3.2 0l7.6 13.3a1.85 1.85 0 0 1-1.6 2.8H4.4a1.85 1.85 0 0 1-1.6-2.8z'),
    path('M12 9.3v4.2'),
    path('M12 16.9h.01'),
  ),
  ampulheta: outline(
    path('M5.5 3h13M5.5 21h13'),
    path('M7.5 3v3c0 2.5 2 4 4.5 6 2.5-2 4.5-3.5 4.5-6V3'),
    path('M7.5 21v-3c0-2.5 2-4 4.5-6 2.5 2 4.5 3.5 4.5 6v3'),
  ),
  polegarCima: outline(
    path('M7.5 10.5h-3a1 1 0 0 0-1 1v8a1 1 0 0 0 1 1h3z'),
    path('M7.5 10.5l3.8-7.3c1.9 0 3 1.4 2.7 3.2l-.5 3.1h5.1a2 2 0 0 1 2 2.4l-1.5 7a2 2 0 0 1-2 1.6H7.5'),
  ),
  polegarBaixo: outline(
    path('M7.5 13.5h-3a1 1 0 0 1-1-1v-8a1 1 0 0 1 1-1h3z'),
    path('M7.5 13.5l3.8 7.3c1.9 0 3-1.4 2.7-3.2l-.5-3.1h5.1a2 2 0 0 0 2-2.4l-1.5-7a2 2 0 0 0-2-1.6H7.5'),
  ),
  globo: outline(path('M3 12h18'), path('M12 3c5.2 5 5.2 13 0 18-5.2-5-5.2-13 0-18z'), circle(12, 12, 9)),
  pessoa: outline(path('M4.5 20.5c.6-3.7 3.5-5.7 7.5-5.7s6.9 2 7.5 5.7'), circle(12, 7.6, 4)),
  venus: outline(path('M12 14v7.5'), path('M8.7 18.2h6.6'), circle(12, 8.5, 5.5)),
  marte: outline(path('M14 10l6.2-6.2'), path('M15 3.8h5.2V9'), circle(9.8, 14.2, 5.8)),
  coracao: outline(
    path('M12 20.5C6.2 16.7 3 13 3 9a4.8 4.8 0 0 1 9-2.3A4.8 4.8 0 0 1 21 9c0 4-3.2 7.7-9 11.5z'),
  ),
  pulso: outline(path('M2.5 12h4l3-7.5 5 15 3-7.5h4')),
  saude: outline(
    path('M6 3.5H4v5a4.5 4.5 0 0 0 9 0v-5h-2'),
    path('M8.5 13v3a5 5 0 0 0 10 0'),
    path('M18.5 16v-2.2'),
    circle(18.5, 11.5, 2.3),
  ),
  identidade: outline(
    WIDE_CARD,
    path('M5.7 15.7c.9-2.3 4.7-2.3 5.6 0'),
    path('M14.5 10h4M14.5 14h3'),
    circle(8.5, 10.2, 1.7),
  ),
  atualizar: outline(path('M20 14.2A8.3 8.3 0 1 1 17.9 6.1l2.4 2.6'), path('M20.3 3.7v5h-5')),
  grafico: outline(path('M3.5 3.5v17h17'), path('M8.5 16.5v-4M18 16.5V10'), path('M13.2 16.5v-10')),
  alvo: outline(circle(12, 12, 9), circle(12, 12, 5.2), circle(12, 12, 1.4)),
  sol: outline(
    path(
      'M12 2.5v2M12 19.5v2M2.5 12h2M19.5 12h2M5.3 5.3l1.4 1.4M17.3 17.3l1.4 1.4M5.3 18.7l1.4-1.4M17.3 6.7l1.4-1.4',
    ),
    circle(12, 12, 4.1),
  ),
  lua: outline(path('M20.5 14A8.8 8.8 0 1 1 10 3.5 7.6 7.6 0 0 0 20.5 14z')),
  seta: outline(path('M9 5.5l6.5 6.5L9 18.5')),
  enviar: outline(path('M21 3 3 9.8l7.7 3.5 3.5 7.7z'), path('M21 3 10.7 13.3')),
  lapis: outline(path('M3.5 20.5l1-4.8L16 4.2a2.69 2.69 0 0 1 3.8 3.8L8.3 19.5z'), path('M14.2 6l3.8 3.8')),
  partilhar: outline(
    path('M10.5 5.5H6A2.5 2.5 0 0 0 3.5 8v10A2.5 2.5 0 0 0 6 20.5h10a2.5 2.5 0 0 0 2.5-2.5v-4.5'),
    path('M14.5 3.5h6v6'),
    path('M20.5 3.5 11 13'),
  ),
  instagram: outline(ROUNDED_SQUARE, path('M17.1 6.9h.1'), circle(12, 12, 3.9)),
  facebook: outline(ROUNDED_SQUARE, path('M16.5 7.5H15a2.5 2.5 0 0 0-2.5 2.5v11'), path('M9.5 13h6.3')),
  folha: outline(path('M20 4c.6 9.5-3.4 15-9 15a6 6 0 0 1-6-6c0-5.6 5.5-9.6 15-9z'), path('M3.5 20.5 14 10')),
  faisca: filled(path('M12 2c.8 6 4 9.2 10 10-6 .8-9.2 4-10 10-.8-6-4-9.2-10-10 6-.8 9.2-4 10-10z')),
} satisfies Record<string, IconDef>;

export type IconName = keyof typeof ICONS;
