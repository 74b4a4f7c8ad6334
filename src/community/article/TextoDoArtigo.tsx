import { router } from 'expo-router';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Text } from '@/ui/Text';
import { AutorDoArtigo } from '../articles/AutorDoArtigo';
import { blocosDoCorpo } from '../articles/leitura';
import { TempoDeLeitura } from '../articles/TempoDeLeitura';
import { Accao } from '../kit/Accao';
import { CapaDoArtigo } from '../kit/CapaDoArtigo';
import { fmtHora } from '../kit/datas';
import type { ArtigoPublico } from '../records';

const BLOCOS = {
  entrada: { className: 'text-lead leading-7' },
  titulo: { className: 'mt-3 font-display text-xl', role: 'heading', 'aria-level': 3 },
  paragrafo: { className: 'text-body leading-6' },
} as const;

export function TextoDoArtigo({ artigo }: { artigo: ArtigoPublico }) {
  const t = useTranslations('comunidade');
  const { autor_slug, publicada_at, corpo } = artigo;

  return (
    <View className="gap-3">
      <Text role="heading" aria-level={2} className="font-display-bold text-headline">
        {artigo.titulo}
      </Text>
      <AutorDoArtigo artigo={artigo} retrato={30}>
        {autor_slug ? (
          <Accao
            rotulo={t('verPerfil')}
            className="text-primary"
            aoTocar={() => router.push(`/m/${autor_slug}`)}
          />
        ) : null}
      </AutorDoArtigo>
      <TempoDeLeitura data={publicada_at ? fmtHora(publicada_at) : ''} corpo={corpo} />
      <CapaDoArtigo url={artigo.capa_url} altura={200} raio={20} />
      {[...blocosDoCorpo(corpo).entries()].map(([lugar, bloco]) => (
        <Text key={lugar} {...BLOCOS[bloco.t]}>
          {bloco.texto}
        </Text>
      ))}
    </View>
  );
}
