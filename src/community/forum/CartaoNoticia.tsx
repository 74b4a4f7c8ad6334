import { router } from 'expo-router';
import { useTranslations } from '@/core/i18n/useTranslations';
import { FilaDeCrachas } from '@/ui/badges/Cracha';
import { Card } from '@/ui/Card';
import { Text } from '@/ui/Text';
import { resumoAutomatico } from '../articles/leitura';
import { TempoDeLeitura } from '../articles/TempoDeLeitura';
import { CapaDoArtigo } from '../kit/CapaDoArtigo';
import { SeloVerificado } from '../kit/CrachaDoAutor';
import { instantePorExtenso } from '../kit/datas';
import type { Noticia } from './feed';

/** @public A news item among the topics. The forum lists none at present. */
export function CartaoNoticia({
  item,
  locale,
  selo = false,
}: {
  item: Noticia;
  locale: string;
  selo?: boolean;
}) {
  const t = useTranslations('comunidade');

  return (
    <Card respiro="justo" onPress={() => router.push(`/comunidade/noticias/${item.slug}`)}>
      <CapaDoArtigo url={item.capa_url} altura={140} />
      <FilaDeCrachas>
        <TempoDeLeitura data={instantePorExtenso(item.publicada_at, locale)} corpo={item.corpo} />
        {selo && <SeloVerificado />}
      </FilaDeCrachas>
      <Text className="font-display text-lg">{item.titulo}</Text>
      <Text numberOfLines={3} className="text-muted text-sm">
        {item.resumo || resumoAutomatico(item.corpo, 140)}
      </Text>
      <Text className="font-semibold text-primary text-sm">{`${t('ler')} ›`}</Text>
    </Card>
  );
}
