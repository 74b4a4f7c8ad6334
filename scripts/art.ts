/** Renders the drawings of art/. `npm run art -- rewards` renders only the paths that contain "rewards". */
import { mkdir, writeFile } from 'node:fs/promises';
import { dirname, extname, join } from 'node:path';
import sharp from 'sharp';
import { appIcons, brand } from '../art/brand/brand';
import { shareCard } from '../art/brand/shareCard';
import { therapistCard } from '../art/brand/therapistCard';
import { chime } from '../art/chime';
import { portugueseFlag } from '../art/flag';
import { openingLotus } from '../art/openingLotus';
import { demoPortraits, portraits } from '../art/people/portraits';
import { rewards } from '../art/rewards/rewards';
import { hero } from '../art/scenes/hero';
import { places, services } from '../art/scenes/scenes';
import type { Picture } from '../art/svg';

/** For the landing of the sample builds, which have no web host to draw one. */
const sampleCard = therapistCard(
  { full_name: 'Inês Carvalho', zone: 'Loulé', gender: 'feminino', verified_certs: ['dgert'] },
  `data:image/svg+xml;base64,${Buffer.from(demoPortraits['ines-carvalho.jpg'].svg).toString('base64')}`,
);

const FOLDERS: Record<string, Record<string, Picture>> = {
  'assets/brand': brand,
  'assets/app': appIcons,
  'assets/rewards': rewards,
  assets: { 'hero.jpg': hero, 'bandeira-portugal.jpg': portugueseFlag },
  'server/public': { 'hero.jpg': hero, 'cartao.png': shareCard },
  'server/public/servicos': services,
  'server/public/ambientes': places,
  'server/public/sentinela': openingLotus,
  'server/public/rostos': portraits,
  'server/public/demo': demoPortraits,
  'server/public/m/ines-carvalho-demo': { 'opengraph-image': sampleCard },
};

function encode({ svg, width, height }: Picture, file: string): Promise<Buffer> {
  // Drawn at twice the size and scaled down, which hides the seams between touching shapes.
  const image = sharp(Buffer.from(svg), { density: 144 }).resize(width, height);
  switch (extname(file)) {
    case '.jpg':
      return image.jpeg({ quality: 82, mozjpeg: true, chromaSubsampling: '4:4:4' }).toBuffer();
    case '.webp':
      // Lossy coding turns the faint ambient gradients into visible blocks.
      return image
        .webp({ quality: 90, smartSubsample: true, lossless: file.includes('ambiente-') })
        .toBuffer();
    default:
      return image.png({ compressionLevel: 9, adaptiveFiltering: true }).toBuffer();
  }
}

async function write(file: string, make: () => Buffer | Promise<Buffer>) {
  if (!file.includes(process.argv[2] ?? '')) return;
  await mkdir(dirname(file), { recursive: true });
  await writeFile(file, await make());
}

async function main() {
  const pictures = Object.entries(FOLDERS).flatMap(([folder, files]) =>
    Object.entries(files).map(([name, picture]) => write(join(folder, name), () => encode(picture, name))),
  );
  await Promise.all([...pictures, write('assets/toque.wav', chime)]);
}

void main();
