import type { PulsoSala } from '@/core/pulso/salas';

/** What the server says of the author on every community row. An anonymous row has only `papel`. */
export type AutorDaComunidade = {
  autor_nome: string | null;
  /** A path in the avatars bucket, or a whole address. */
  autor_avatar: string | null;
  autor_moldura: string | null;
  autor_pele: string | null;
  /** The house account's title. */
  autor_cargo: string | null;
  autor_slug: string | null;
  papel: 'cliente' | 'massagista';
};

type ComReacoes = { reacoes: Record<string, number> | null; minhas_reacoes: string[] | null };
type ComVotos = { votos_n: number | null; ja_votei: boolean | null };

export type PulsoMensagemPublica = AutorDaComunidade &
  ComReacoes & {
    id: string;
    canal: PulsoSala;
    corpo: string;
    created_at: string;
    da_casa: boolean;
    sou_o_autor: boolean;
  };

/** Asks for a notification whenever the room gets a message. */
export type PulsoSino = { user_id: string; canal: PulsoSala };

/** Everybody reads both; only verified therapists write in the second. */
export const CANAIS = ['aberta', 'profissional'] as const;
export type ComunidadeCanal = (typeof CANAIS)[number];

export const TIPOS_DE_TOPICO = ['pergunta', 'dica', 'desabafo'] as const;
export type TopicoTipo = (typeof TIPOS_DE_TOPICO)[number];

type DoForum = ComVotos & {
  id: string;
  autor_id: string | null;
  corpo: string;
  anonimo: boolean;
  sou_o_autor: boolean;
  created_at: string;
};

export type ComunidadeTopicoPublico = Omit<AutorDaComunidade, 'autor_slug'> &
  DoForum & {
    canal: ComunidadeCanal;
    tipo: TopicoTipo;
    titulo: string;
    autor_da_casa: boolean;
    respostas_n: number;
    resposta_aceite_id: string | null;
    ultima_atividade_at: string;
  };

export type ComunidadeRespostaPublica = AutorDaComunidade & DoForum & { topico_id: string; da_casa: boolean };

export type SondagemPublica = {
  id: string;
  canal: ComunidadeCanal;
  pergunta: string;
  opcoes: string[];
  /** By option index. */
  votos: number[];
  votos_total: number;
  meu_voto: number | null;
  fechada: boolean;
};

export type ArtigoPublico = Omit<AutorDaComunidade, 'autor_pele' | 'papel'> & {
  id: string;
  slug: string;
  titulo: string;
  resumo: string | null;
  corpo: string;
  capa_url: string | null;
  categoria: string | null;
  publicada_at: string | null;
  autor_da_casa: boolean;
};

export type NoticiaComentarioPublico = Omit<AutorDaComunidade, 'autor_cargo'> &
  ComReacoes & {
    id: string;
    noticia_id: string;
    corpo: string;
    created_at: string;
    editado_at: string | null;
    responde_a: string | null;
    meu: boolean;
  };
