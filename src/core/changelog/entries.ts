import type { Endereco } from '../navigation/destinos';

export type ChangelogAudience = 'cliente' | 'massagista';
export type ChangelogLang = 'pt' | 'en';

export type ChangelogShot = {
  /** File stem of the pictures, unique within the entry's version. */
  id: string;
  /** Width over height. */
  ratio: number;
  alt: string;
  altEn: string;
  /** The languages in which a picture of the earlier state exists. */
  before?: { ratio: number; langs: readonly ChangelogLang[] };
};

export type ChangelogPoint = {
  /** Absent when the item speaks to everybody. */
  audience?: ChangelogAudience;
  /** Where the change can be seen, in the app and on the web site. */
  link?: { app: Endereco; web: string };
  shot?: ChangelogShot;
};

export type ChangelogEntry = {
  date: string;
  time?: string;
  version?: string;
  title: string;
  titleEn: string;
  items: readonly string[];
  itemsEn: readonly string[];
  /** Extras for the item at the same position. */
  points?: readonly (ChangelogPoint | null)[];
};

/** The release notes, newest first. Never remove one: unseen news are counted by the list's length. */
export const CHANGELOG: readonly ChangelogEntry[] = [
  {
    date: '2026-12-26',
    version: '1.0.0',
    title: 'A Quorela chegou ao teu telemóvel',
    titleEn: 'Quorela has arrived on your phone',
    items: [
      'Encontra massagistas verificados perto de ti, numa lista ou no globo, e marca para tua casa, para o hotel ou para o espaço deles.',
      'Precisas de uma massagem agora? Um pedido relâmpago chega a quem está de sentinela, e vês no mapa quem vem a caminho.',
      'A tua página, os teus preços e os teus horários. Responde a pedidos, acompanha os pagamentos e guarda as despesas para o fim do ano.',
      'Na Comunidade há salas de conversa, perguntas, dicas e artigos.',
      'Tudo em tema claro ou escuro, e na língua que escolheres.',
    ],
    itemsEn: [
      'Find verified therapists near you, in a list or on the globe, and book for your home, your hotel or their own space.',
      'Need a massage now? A flash request reaches whoever is on watch, and the map shows who is on the way.',
      'Your page, your prices and your hours. Answer requests, follow your payments and keep your expenses for the end of the year.',
      'The Community has chat rooms, questions, tips and articles.',
      'All of it in a light or a dark theme, and in the language you choose.',
    ],
    points: [
      { audience: 'cliente', link: { app: '/cliente/procurar', web: '/cliente/procurar' } },
      { audience: 'cliente', link: { app: '/cliente/relampago', web: '/cliente/relampago' } },
      { audience: 'massagista', link: { app: '/massagista/editar', web: '/massagista/editar' } },
      {
        link: { app: '/comunidade', web: '/comunidade' },
        shot: {
          id: 'comunidade',
          ratio: 2 / 3,
          alt: 'Uma conversa na sala Global',
          altEn: 'A conversation in the Global room',
        },
      },
      null,
    ],
  },
];

/** @public Where the web host's download page finds the Android package. */
export const NATIVE_APK_URL = '/downloads/quorela.apk';
/** @public */
export const NATIVE_APK_VERSION = CHANGELOG[0]?.version ?? '';
/** @public */
export const NATIVE_APK_VERSION_CODE = 1310;
/**
 * @public
 * @alias
 */
export const IOS_APP_VERSION = NATIVE_APK_VERSION;
