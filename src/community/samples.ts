import { INES } from '@/marketplace/demo/massagistas';
import type { AutorDaComunidade } from './records';

// The people of the preview build's community. All are made up.

export const AUTOR_DA_CASA: AutorDaComunidade = {
  autor_nome: 'Duarte Lima',
  autor_avatar: null,
  autor_moldura: 'ouro',
  autor_pele: 'creme',
  autor_cargo: 'CEO',
  autor_slug: 'duarte-lima',
  papel: 'massagista',
};

export const AUTORA_MASSAGISTA: AutorDaComunidade = {
  autor_nome: INES.full_name,
  autor_avatar: null,
  autor_moldura: 'aurora',
  autor_pele: 'salva',
  autor_cargo: null,
  autor_slug: INES.slug,
  papel: 'massagista',
};

export const AUTORA_CLIENTE: AutorDaComunidade = {
  autor_nome: 'Rosa',
  autor_avatar: null,
  autor_moldura: 'salva',
  autor_pele: 'simples',
  autor_cargo: null,
  autor_slug: null,
  papel: 'cliente',
};

export const BOAS_VINDAS = {
  slug: 'bem-vindos-ao-pulso',
  titulo: 'Bem-vindos ao Pulso',
  resumo: 'Um sítio para quem dá e para quem recebe massagens.',
  corpo:
    'Abrimos este espaço para que ninguém fique com uma dúvida por fazer.\n\nConversa nas salas, pergunta no fórum e lê o que os massagistas têm para contar.',
  capa_url: null,
  publicada_at: '2026-08-24T22:00:00Z',
};
