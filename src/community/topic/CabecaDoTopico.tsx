import { View } from 'react-native';
import { avatarUrl } from '@/core/files/bucketUrls';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Cracha } from '@/ui/badges/Cracha';
import { Text } from '@/ui/Text';
import type { ComunidadeTopicoPublico } from '../records';
import { Assinatura } from './Assinatura';
import { Voto } from './Voto';

export function CabecaDoTopico({
  topico,
  podeVotar,
}: {
  topico: ComunidadeTopicoPublico;
  podeVotar: boolean;
}) {
  const t = useTranslations('comunidade');
  const autor = topico.anonimo
    ? { nome: t('anonimo') }
    : {
        nome: topico.autor_nome,
        avatarUrl: avatarUrl(topico.autor_avatar),
        molduraId: topico.autor_moldura,
        daCasa: topico.autor_da_casa,
        cargo: topico.autor_cargo,
      };

  return (
    <View className="gap-3">
      {topico.canal === 'profissional' && (
        <Cracha tom="premium" tamanho="sm">
          {t('perguntas.canalProfissional')}
        </Cracha>
      )}
      <Text role="heading" aria-level={2} className="font-display-bold text-title">
        {topico.titulo}
      </Text>
      <Assinatura {...autor} papel={topico.papel} quando={topico.created_at} />
      <Text className="text-base">{topico.corpo}</Text>
      <Voto
        alvoTipo="topico"
        alvoId={topico.id}
        votos={topico.votos_n ?? 0}
        jaVotei={!!topico.ja_votei}
        podeVotar={podeVotar}
      />
    </View>
  );
}
