import type { CertType } from '@/rules/certificates/selos';
import { type Gender, isGender } from '@/rules/records/massagista';

/** The wash of a search card's glass, by the therapist's gender. */
export const TINTA_DA_PROCURA: Record<Gender, { dominante: string; acento: string }> = {
  masculino: { dominante: 'rgba(13,89,82,0.10)', acento: 'rgba(246,186,146,0.16)' },
  feminino: { dominante: 'rgba(214,143,104,0.14)', acento: 'rgba(78,188,175,0.13)' },
};

/** The share card's five layers, as CSS gradients, and its two solid colours. */
type Paleta = Record<
  'base' | 'brilho' | 'vidroTopo' | 'lustro' | 'fundoSombra' | 'ancora' | 'seloTexto',
  string
>;

const vidroTopo = (alpha: number) =>
  `radial-gradient(circle at 10% 4%, rgba(255,255,255,${alpha}) 0%, rgba(255,255,255,0.05) 28%, rgba(255,255,255,0) 58%)`;

const ACABAMENTO = {
  lustro:
    'linear-gradient(116deg, rgba(255,255,255,0) 20%, rgba(255,255,255,0.10) 33%, rgba(255,255,255,0.02) 41%, rgba(255,255,255,0) 52%)',
  fundoSombra: 'linear-gradient(180deg, rgba(0,0,0,0) 58%, rgba(0,0,0,0.10) 82%, rgba(0,0,0,0.20) 100%)',
};

export const PALETA_PARTILHA: Record<Gender | 'neutro', Paleta> = {
  masculino: {
    base: 'linear-gradient(118deg, #084a45 0%, #0d5952 42%, #12665e 100%)',
    brilho:
      'radial-gradient(circle at 99% 60%, rgba(246,186,146,0.97) 0%, rgba(233,168,127,0.82) 13%, rgba(214,143,104,0.60) 26%, rgba(185,121,92,0.36) 39%, rgba(150,101,78,0.15) 52%, rgba(150,101,78,0) 66%)',
    vidroTopo: vidroTopo(0.17),
    ...ACABAMENTO,
    ancora: '#084a45',
    seloTexto: '#0c4a45',
  },
  feminino: {
    base: 'linear-gradient(118deg, #8a4a2f 0%, #b56a48 38%, #d68f68 68%, #e9ae89 100%)',
    brilho:
      'radial-gradient(circle at 100% 62%, rgba(78,188,175,0.96) 0%, rgba(58,166,154,0.80) 11%, rgba(40,141,131,0.58) 22%, rgba(27,116,108,0.35) 32%, rgba(17,96,90,0.14) 43%, rgba(17,96,90,0) 54%)',
    vidroTopo: vidroTopo(0.16),
    ...ACABAMENTO,
    ancora: '#8a4a2f',
    seloTexto: '#7d4a2f',
  },
  neutro: {
    base: 'linear-gradient(118deg, #084a45 0%, #0d5952 40%, #136b62 100%)',
    brilho:
      'radial-gradient(circle at 94% 50%, rgba(246,186,146,0.95) 0%, rgba(233,168,127,0.80) 15%, rgba(214,143,104,0.58) 30%, rgba(185,121,92,0.35) 44%, rgba(150,101,78,0.14) 59%, rgba(150,101,78,0) 74%)',
    vidroTopo: vidroTopo(0.17),
    ...ACABAMENTO,
    ancora: '#084a45',
    seloTexto: '#0c4a45',
  },
};

export const SELO_VERDE = { fundo: '#e6f1ee', texto: '#0c4a45', ponto: '#11605a' };

/** The share card's training seal. */
export const SELO_FORMACAO: Record<
  CertType,
  { rotulo: string; fundo: string; texto: string; ponto: string }
> = {
  terapeuta: { rotulo: 'Cédula profissional', fundo: '#f8edd9', texto: '#6b5310', ponto: '#cf9a36' },
  ensino_superior: { rotulo: 'Ensino superior', ...SELO_VERDE },
  especializacao: { rotulo: 'Especialização', ...SELO_VERDE },
  dgert: { rotulo: 'DGERT/IEFP', ...SELO_VERDE },
  formacao: { rotulo: 'Formação', fundo: '#f6e9e1', texto: '#8a5436', ponto: '#b9795c' },
};

export function paletaDoPerfil(gender?: string | null): Paleta {
  return PALETA_PARTILHA[isGender(gender) ? gender : 'neutro'];
}

/** @public WCAG 2 level AA, for normal text. */
export const CONTRASTE_MINIMO = 4.5;

/** @public The WCAG 2 contrast ratio of "#rrggbb" against white. */
export function contrasteComBranco(colour: string): number {
  const linear = (offset: number) => {
    const channel = Number.parseInt(colour.slice(offset, offset + 2), 16) / 255;
    return channel <= 0.03928 ? channel / 12.92 : ((channel + 0.055) / 1.055) ** 2.4;
  };
  const luminance = 0.2126 * linear(1) + 0.7152 * linear(3) + 0.0722 * linear(5);
  return 1.05 / (luminance + 0.05);
}
