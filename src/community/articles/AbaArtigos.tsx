import { router } from 'expo-router';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Cracha, FilaDeCrachas } from '@/ui/badges/Cracha';
import { Card } from '@/ui/Card';
import { EmptyHint } from '@/ui/data/EmptyHint';
import { useAsync } from '@/ui/data/useAsync';
import { whenLoaded } from '@/ui/data/whenLoaded';
import { Text } from '@/ui/Text';
import { CapaDoArtigo } from '../kit/CapaDoArtigo';
import { Convite } from '../kit/Convite';
import { instantePorExtenso } from '../kit/datas';
import { ListaDeCartoes } from '../kit/ListaDeCartoes';
import { useDireito } from '../kit/useDireito';
import type { ArtigoPublico } from '../records';
import { AutorDoArtigo } from './AutorDoArtigo';
import { lerArtigos, lerPodePublicar } from './api';
import { resumoAutomatico } from './leitura';
import { TempoDeLeitura } from './TempoDeLeitura';

export function AbaArtigos() {
  const t = useTranslations('comunidade.artigos');
  const estado = useAsync(lerArtigos);
  const podePublicar = useDireito(lerPodePublicar);

  return whenLoaded(estado, (artigos) => (
    <ListaDeCartoes
      estado={estado}
      data={artigos}
      initialNumToRender={5}
      renderItem={({ item }) => <CartaoDoArtigo artigo={item} />}
      ListHeaderComponent={
        podePublicar ? (
          <Convite icone="etiqueta" texto={t('publicar')} href="/comunidade/artigos/novo" />
        ) : undefined
      }
      ListEmptyComponent={
        <EmptyHint
          icon="etiqueta"
          title={t('vazioTitulo')}
          body={t(podePublicar ? 'vazioPodes' : 'vazioCorpo')}
        />
      }
    />
  ));
}

function CartaoDoArtigo({ artigo }: { artigo: ArtigoPublico }) {
  const { locale } = useLocaleControl();

  return (
    <Card respiro="justo" onPress={() => router.push(`/comunidade/noticias/${artigo.slug}`)}>
      <CapaDoArtigo url={artigo.capa_url} altura={160} />
      <FilaDeCrachas>
        {artigo.categoria ? <Cracha tamanho="sm">{artigo.categoria}</Cracha> : null}
        <TempoDeLeitura data={instantePorExtenso(artigo.publicada_at, locale)} corpo={artigo.corpo} />
      </FilaDeCrachas>
      <Text className="font-display text-lg">{artigo.titulo}</Text>
      <Text numberOfLines={3} className="text-muted text-sm">
        {artigo.resumo || resumoAutomatico(artigo.corpo)}
      </Text>
      <AutorDoArtigo artigo={artigo} retrato={24} />
    </Card>
  );
}
