import type { ReactNode } from 'react';
import { View } from 'react-native';
import { avatarUrl } from '@/core/files/bucketUrls';
import { Moldura } from '@/pass/appearance/Moldura';
import { Text } from '@/ui/Text';
import { CrachaDoAutor } from '../kit/CrachaDoAutor';
import type { ArtigoPublico } from '../records';

type Props = { artigo: ArtigoPublico; retrato: number; children?: ReactNode };

export function AutorDoArtigo({ artigo, retrato, children }: Props) {
  return (
    <View className="flex-row flex-wrap items-center gap-x-2">
      <Moldura
        url={avatarUrl(artigo.autor_avatar)}
        nome={artigo.autor_nome}
        molduraId={artigo.autor_moldura}
        size={retrato}
      />
      <Text className="shrink font-semibold text-caption">{artigo.autor_nome}</Text>
      <CrachaDoAutor papel={artigo.papel} daCasa={artigo.autor_da_casa} cargo={artigo.autor_cargo} />
      {children}
    </View>
  );
}
