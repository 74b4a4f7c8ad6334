import { readFile } from 'node:fs/promises';
import path from 'node:path';
import sharp from 'sharp';
import { canOutline } from '../../art/brand/lettering';
import { type CardFacts, PHOTO_SIZE, therapistCard } from '../../art/brand/therapistCard';
import type { Files } from '../embedded/files';
import { get } from '../kit/route';
import { SAMPLES_FOLDER } from '../kit/seed';

const readAvatar = (files: Files, name: string) =>
  name.startsWith(`${SAMPLES_FOLDER}/`)
    ? readFile(path.join(__dirname, '../public', name.slice(SAMPLES_FOLDER.length)))
    : files.read('avatars', name);

async function draw(facts: CardFacts, avatar: Promise<Buffer> | null) {
  // A photo that is gone, or is no picture, leaves a card without one.
  const photo = await avatar
    ?.then((bytes) => sharp(bytes).autoOrient().resize(PHOTO_SIZE, PHOTO_SIZE).png().toBuffer())
    .catch(() => null);
  const { svg } = therapistCard(facts, photo ? `data:image/png;base64,${photo.toString('base64')}` : null);
  return sharp(Buffer.from(svg)).jpeg().toBuffer();
}

/** A link that opens no page, or a name that cannot be drawn, gets the product's own card. */
export const shareCard = get(
  '/m/:slug/opengraph-image',
  { auth: 'public' },
  async ({ sql, files, origin, params }) => {
    const therapist = await sql.one<CardFacts & { avatar_url: string | null }>`
      select full_name, zone, gender, verified_certs, avatar_url from massagistas_por_link where slug = ${params.slug}`;
    if (!therapist || !canOutline(therapist.full_name ?? ''))
      return Response.redirect(`${origin}/cartao.png`);

    const avatar = therapist.avatar_url ? readAvatar(files, therapist.avatar_url) : null;
    // As a stream it is drawn after the transaction, which every other request waits for.
    return new Response(
      new ReadableStream({
        async start(stream) {
          stream.enqueue(await draw(therapist, avatar));
          stream.close();
        },
      }),
      { headers: { 'content-type': 'image/jpeg' } },
    );
  },
);
