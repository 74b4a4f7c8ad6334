import { avatarUrl } from '@/core/files/bucketUrls';
import { useTranslations } from '@/core/i18n/useTranslations';
import type { Estatisticas } from '@/globe/zones/estatisticas';
import type { DadosDoGlobo } from '@/globe/zones/massagistaNoGlobo';
import { type PessoaDaZona, pessoasDaZona } from './pessoasDaZona';

export function usePessoasDaZona(
  est: Estatisticas,
  dados: DadosDoGlobo,
  servico: string | null,
): PessoaDaZona[] {
  const t = useTranslations('globoFolha');
  const textos = {
    agora: t('disponivelAgora'),
    hoje: t('hojeCurto'),
    amanha: t('amanha'),
    semNome: t('semNome'),
    diasLongos: t('diasLongos').split(','),
  };
  return pessoasDaZona(est, dados, servico, textos, avatarUrl);
}
