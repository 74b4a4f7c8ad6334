import { avatarUrl } from '@/core/files/bucketUrls';
import type { AutorDaComunidade } from '../records';

type Linha = Omit<AutorDaComunidade, 'autor_cargo'> & { autor_cargo?: string | null; da_casa?: boolean };

/** A row's author as the props of `Bolha`. Nobody is offered a link to their own page. */
export function autorDaBolha(linha: Linha, minha: boolean) {
  return {
    nome: linha.autor_nome,
    avatarUrl: avatarUrl(linha.autor_avatar),
    molduraId: linha.autor_moldura,
    peleId: linha.autor_pele,
    papel: linha.papel,
    daCasa: linha.da_casa,
    cargo: linha.autor_cargo,
    perfilSlug: minha ? null : linha.autor_slug,
  };
}
