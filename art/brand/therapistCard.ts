import { type CertType, ordenarSelos } from '@/rules/certificates/selos';
import { zonaLegivel } from '@/rules/places/zonaLegivel';
import { paletaDoPerfil, SELO_FORMACAO, SELO_VERDE } from '@/rules/share/paleta';
import { cream, honey } from '../palette';
import { at, circle, clipped, diagonal, faded, glow, picture, rect } from '../svg';
import { lettering, outlined } from './lettering';
import { flatSymbol } from './symbol';

export type CardFacts = {
  full_name: string | null;
  zone: string | null;
  gender: string | null;
  verified_certs: CertType[];
};

export const PHOTO_SIZE = 340;
const RADIUS = PHOTO_SIZE / 2;
const DISC = `M${-RADIUS} 0a${RADIUS} ${RADIUS} 0 1 0 ${PHOTO_SIZE} 0a${RADIUS} ${RADIUS} 0 1 0 ${-PHOTO_SIZE} 0z`;
const COLUMN = { x: 480, width: 660 };
const IDENTITY = { rotulo: 'Identidade verificada', ...SELO_VERDE };

/** A line of the text column, shrunk when it is too long for it. */
const row = (y: number, { svg, width }: { svg: string; width: number }) =>
  at(COLUMN.x, y, { scale: Math.min(1, COLUMN.width / width) }, svg);

function seals(list: (typeof IDENTITY)[]) {
  let width = 0;
  const pills = list.map(({ rotulo, fundo, texto, ponto }) => {
    const label = outlined(rotulo, 'body', 32, texto);
    const x = width;
    width += label.width + 102;
    return at(
      x,
      0,
      {},
      rect(0, 0, label.width + 86, 68, fundo, 34),
      circle(34, 34, 9, ponto),
      at(58, 45, {}, label.svg),
    );
  });
  return { svg: pills.join(''), width };
}

/** What a shared link shows. `photo` is the data address of a square picture; without one, her initial shows. */
export function therapistCard({ full_name, zone, gender, verified_certs }: CardFacts, photo: string | null) {
  const { base, ancora } = paletaDoPerfil(gender);
  const name = full_name ?? 'Massagista';
  const highest = ordenarSelos(verified_certs).slice(0, 1);
  const face = photo
    ? `<image href="${photo}" x="${-RADIUS}" y="${-RADIUS}" width="${PHOTO_SIZE}" height="${PHOTO_SIZE}"/>`
    : at(0, 58, {}, lettering([...name][0] ?? '', 'title', 160, ancora));

  return picture(
    1200,
    630,
    rect(0, 0, 1200, 630, diagonal(...(base.match(/#\w{6}/g) ?? []))),
    // White letters are legible on the anchor colour.
    faded(0.55, rect(0, 0, 1200, 630, ancora)),
    glow(250, 315, 400, honey, 0.3),
    at(250, 315, {}, circle(0, 0, RADIUS + 8, cream), clipped(DISC, face)),
    at(COLUMN.x + 38, 172, { scale: 0.14 }, flatSymbol(cream)),
    at(COLUMN.x + 86, 170, {}, outlined('Quorela', 'title', 36, cream).svg),
    row(296, outlined(name, 'title', 72, '#fff')),
    row(362, outlined(zonaLegivel(zone) ?? '', 'body', 38, cream)),
    row(416, seals([IDENTITY, ...highest.map((type) => SELO_FORMACAO[type])])),
  );
}
