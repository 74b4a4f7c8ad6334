import type { Row } from '@/rules/records/database';

/** What the server says of the author on every community row. An anonymous row has only `papel`. */
export type AutorDaComunidade = Row<
  'pulso_mensagens_publicas',
  'autor_nome' | 'autor_avatar' | 'autor_moldura' | 'autor_pele' | 'autor_cargo' | 'autor_slug' | 'papel'
>;

export type PulsoMensagemPublica = Row<'pulso_mensagens_publicas'>;

/** Asks for a notification whenever the room gets a message. */
export type PulsoSino = Row<'pulso_sinos'>;

/** Everybody reads both; only verified therapists write in the second. */
export const CANAIS = ['aberta', 'profissional'] as const;
export type ComunidadeCanal = (typeof CANAIS)[number];

export const TIPOS_DE_TOPICO = ['pergunta', 'dica', 'desabafo'] as const;
export type TopicoTipo = (typeof TIPOS_DE_TOPICO)[number];

export type ComunidadeTopicoPublico = Row<'comunidade_topicos_publicos'>;

export type ComunidadeRespostaPublica = Row<'comunidade_respostas_publicas'>;

/** `votos` is by option index. */
export type SondagemPublica = Omit<Row<'sondagens_publicas'>, 'publicada_at'>;

export type ArtigoPublico = Row<'artigos_publicos'>;

export type NoticiaComentarioPublico = Row<'noticia_comentarios_publicos'>;
