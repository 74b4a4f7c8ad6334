/** The tax tools that the road unlocks. */
export const FERRAMENTAS = ['csv', 'despesas', 'resumo', 'recibo'] as const;
export type Ferramenta = (typeof FERRAMENTAS)[number];

/** @public */
export const FERRAMENTAS_DO_PERFIL = ['chegadas', 'galeria', 'lembretes'] as const;
export type FerramentaDoPerfil = (typeof FERRAMENTAS_DO_PERFIL)[number];

export type MolduraId =
  'simples' | 'teal' | 'salva' | 'bronze' | 'prata' | 'aurora' | 'ouro' | 'platina' | 'diamante';

export type PeleId = 'simples' | 'creme' | 'teal' | 'salva' | 'dourada' | 'platinada' | 'diamantina';

export type Premio =
  | { tipo: 'ferramenta'; id: Ferramenta }
  | { tipo: 'perfil'; id: FerramentaDoPerfil }
  | { tipo: 'moldura'; id: MolduraId }
  | { tipo: 'pele'; id: PeleId }
  | { tipo: 'vale'; centimos: number }
  | { tipo: 'sessaoZero' }
  | { tipo: 'comissao'; bps: number };

export type PremioTipo = Premio['tipo'];

/** One stop of a road. Without rewards it is only passed by. */
export type MarcoDaEstrada = { nivel: number; premios: readonly Premio[] };

/** "aberto" also stands for a reached level that has nothing to open. */
export type EstadoDoMarco = 'trancado' | 'aberto' | 'porAbrir';

/** The levels, or the client's steps, whose rewards were opened. */
export type Resgatados = ReadonlySet<number>;
