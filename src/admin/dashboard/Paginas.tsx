/*
 * Sums up the public pages and links to the first few thin ones, so an admin can open them and see
 * what is missing. The sentence under the title comes from painel.
 */
import { Card } from '@/ui/Card';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import { agrupado, plural } from '../kit/texto';
import { Atalho } from './Atalho';
import { fraseDasPaginas } from './painel';
import type { Operacao } from './replies';

const LISTADAS = 3;

export function Paginas({ paginas }: { paginas: Operacao['paginas'] }) {
  // Negative or zero when everything fits: 5 thin pages give 'e mais 2', while 2 give -1 and no
  // line.
  const resto = paginas.magros.length - LISTADAS;

  return (
    <Card respiro="justo">
      <SectionTitle hint={fraseDasPaginas(paginas)}>Páginas públicas</SectionTitle>
      {paginas.magros.slice(0, LISTADAS).map(({ slug, palavras }) => {
        // Shared by the visible text and the spoken label, so the two can't disagree.
        const tamanho = `${agrupado(palavras)} ${plural(palavras, 'palavra')}`;
        return (
          <Atalho key={slug} rotulo={`${slug}, ${tamanho}. Abre a página.`} href={`/m/${slug}`}>
            <Text className="font-medium text-primary-ink text-sm underline">{slug}</Text>
            <Text className="text-muted text-sm"> — {tamanho}</Text>
          </Atalho>
        );
      })}
      {resto > 0 && <Text className="text-caption text-muted">e mais {resto}</Text>}
    </Card>
  );
}
