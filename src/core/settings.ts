import { version } from '../../package.json';

// The bundler inlines `process.env.EXPO_PUBLIC_…` only where it is spelled out in full.
// `app.config.ts` checks the values before any build; `.env.example` explains each one.

const withoutTrailingSlash = (address: string) => address.replace(/\/+$/, '');

/** The local backend also serves the web build, so a page with no setting talks to its own origin. */
const localOrigin = globalThis.location?.origin ?? 'http://localhost:4000';

const webOrigin = withoutTrailingSlash(process.env.EXPO_PUBLIC_WEB_ORIGIN || localOrigin);
const appId = process.env.EXPO_PUBLIC_APP_ID || 'com.example.quorela';

export const settings = {
  /** Base of the web API and of the public pages and pictures, with no trailing slash. */
  webOrigin,
  /** `webOrigin` without its scheme, as people read it. It may carry a port. */
  webHost: webOrigin.replace(/^https?:\/\//, ''),
  supabaseUrl: withoutTrailingSlash(process.env.EXPO_PUBLIC_SUPABASE_URL || webOrigin),
  supabaseKey: process.env.EXPO_PUBLIC_SUPABASE_KEY || 'sb_publishable_quorela_local',
  googleWebClientId: process.env.EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID || '',
  googleIosClientId: process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID || '',
  appId,
  appVersion: version,
  contactEmail: process.env.EXPO_PUBLIC_CONTACT_EMAIL || 'ola@quorela.example',
  storePageUrl:
    process.env.EXPO_PUBLIC_STORE_PAGE_URL || `https://play.google.com/store/apps/details?id=${appId}`,
  storeTestingUrl:
    process.env.EXPO_PUBLIC_STORE_TESTING_URL || `https://play.google.com/apps/testing/${appId}`,
  // Apple gives a listing its address, so all that can be known beforehand is a search.
  appStoreUrl: process.env.EXPO_PUBLIC_APP_STORE_URL || 'https://apps.apple.com/pt/search?term=Quorela',
  identityHelpUrl: process.env.EXPO_PUBLIC_IDENTITY_HELP_URL || 'https://didit.me',
  taxPortalUrl: process.env.EXPO_PUBLIC_TAX_PORTAL_URL || 'https://www.portaldasfinancas.gov.pt',
  mapTilesUrl: process.env.EXPO_PUBLIC_MAP_TILES_URL || 'https://tile.openstreetmap.org/{z}/{x}/{y}.png',
  instagramHandle: process.env.EXPO_PUBLIC_INSTAGRAM_HANDLE || 'quorela',
  facebookPage: process.env.EXPO_PUBLIC_FACEBOOK_PAGE || 'Quorela',
  previewEmail: process.env.EXPO_PUBLIC_PREVIEW_EMAIL || 'demo@quorela.example',
  previewName: process.env.EXPO_PUBLIC_PREVIEW_NAME || 'Marta Ribeiro',
} as const;

/** Log how fast the globe draws. */
export const GLOBE_LOG = process.env.EXPO_PUBLIC_GLOBE_LOG === '1';

/** Samples with nobody signed in. */
export const WEB_PREVIEW = process.env.EXPO_PUBLIC_WEB_PREVIEW === '1';

/** Samples with a fixed session. */
export const DEMO = process.env.EXPO_PUBLIC_DEMO === '1';

/** Screens show built-in samples, ask no server for anything, and skip realtime and device work. */
export const SAMPLES = WEB_PREVIEW || DEMO;

/** With `DEMO`: start signed out. */
export const PREVIEW_SEM_SESSAO = process.env.EXPO_PUBLIC_PREVIEW_SEM_SESSAO === '1';

/** Always show the new-terms notice. */
export const PREVIEW_TERMOS = process.env.EXPO_PUBLIC_PREVIEW_TERMOS === '1';

/** Always show the client's invitation to reminders. */
export const PREVIEW_CONVITE = process.env.EXPO_PUBLIC_PREVIEW_CONVITE === '1';

const subida = Number(process.env.EXPO_PUBLIC_PREVIEW_SUBIDA || Number.NaN);

/** The pass level from which the web preview plays a level-up. */
export const PREVIEW_SUBIDA = Number.isFinite(subida) ? subida : null;

function papelDaDemo(pedido: string | undefined) {
  if (pedido === 'nenhum') return null;
  return pedido === 'massagista' ? 'massagista' : 'cliente';
}

/** The role of the demo session. */
export const PREVIEW_PAPEL = papelDaDemo(process.env.EXPO_PUBLIC_PREVIEW_PAPEL);
