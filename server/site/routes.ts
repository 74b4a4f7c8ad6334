import { html } from 'hono/html';
import { page } from '../kit/page';
import { get } from '../kit/route';
import { PAGES } from './pages';

const textPages = PAGES.map(({ path, title, sections }) =>
  get(path, { auth: 'public' }, () =>
    page(
      title,
      html`<aside>Texto de exemplo do servidor local, sem valor legal.</aside>
        ${sections.map(([heading, text]) => html`<h2>${heading}</h2><p>${text}</p>`)}`,
    ),
  ),
);

// The hosted site draws a card for each therapist; here one picture stands for them all.
const shareCard = get('/m/:slug/opengraph-image', { auth: 'public' }, ({ origin }) =>
  Response.redirect(`${origin}/cartao.png`),
);

export const routes = [...textPages, shareCard];
