/** The emotes that one may react with. */
export const IDS_DE_EMOTE = [
  'boa',
  'ondas',
  'lotus',
  'pedras',
  'vela',
  'oleo',
  'taca',
  'chavena',
  'flor',
  'sino',
  'ideia',
  'eucalipto',
  'sol',
  'lua',
  'calma',
] as const;

export type EmoteId = (typeof IDS_DE_EMOTE)[number];
