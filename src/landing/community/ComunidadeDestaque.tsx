import { useRouter } from 'expo-router';
import { View } from 'react-native';
import { DiscoAnonimo } from '@/community/kit/DiscoAnonimo';
import { textoDoPapel } from '@/community/kit/textoDoPapel';
import { avatarUrl } from '@/core/files/bucketUrls';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Moldura } from '@/pass/appearance/Moldura';
import { Button } from '@/ui/Button';
import { useAsync } from '@/ui/data/useAsync';
import { Icon } from '@/ui/icons/Icon';
import { Reveal } from '@/ui/motion/Reveal';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { Coluna } from '../kit/Coluna';
import { H2, Kicker } from '../kit/titulos';
import { lerTopicosRecentes, type Topico } from './api';

const RETRATO = 22;

/** The open forum's latest topics. */
export function ComunidadeDestaque() {
  const t = useTranslations();
  const router = useRouter();
  const { data: topicos } = useAsync(lerTopicosRecentes);
  if (!topicos?.length) return null;

  return (
    <Coluna>
      <Reveal>
        <View className="gap-3 rounded-sheet border border-primary/20 bg-surface-2 p-6 sm:p-8">
          <Kicker className="text-xs">{t('comunidade.kicker')}</Kicker>
          <H2>{t('comunidade.titulo')}</H2>
          <Text className="text-base text-muted">{t('home.comunidade.corpo')}</Text>
          <View className="my-3 gap-3">
            {topicos.map((topico) => (
              <CartaoDoTopico key={topico.id} topico={topico} />
            ))}
          </View>
          <View className="gap-3 sm:flex-row">
            <Button label={t('home.comunidade.cta')} onPress={() => router.push('/comunidade')} />
            <Button
              variant="secondary"
              label={t('comunidade.perguntas.nova')}
              onPress={() => router.push('/comunidade/perguntas/nova')}
            />
          </View>
        </View>
      </Reveal>
    </Coluna>
  );
}

function CartaoDoTopico({ topico }: { topico: Topico }) {
  const t = useTranslations('comunidade');
  const router = useRouter();
  const { tokens } = useTheme();
  const nome = topico.autor_nome || t('comentarios.alguem');
  const papel = textoDoPapel(
    { papel: topico.papel, daCasa: topico.autor_da_casa, cargo: topico.autor_cargo },
    t,
  );
  const respondida = !!topico.resposta_aceite_id;

  return (
    <Pressable
      escala={0.99}
      onPress={() => router.push(`/comunidade/perguntas/${topico.id}`)}
      className="gap-3 rounded-2xl border border-line bg-surface p-4"
    >
      <Text className="font-medium text-body">{topico.titulo}</Text>
      <View className="flex-row flex-wrap items-center gap-2">
        <View aria-hidden>
          {topico.anonimo ? (
            <DiscoAnonimo size={RETRATO} />
          ) : (
            <Moldura
              url={avatarUrl(topico.autor_avatar)}
              nome={nome}
              molduraId={topico.autor_moldura}
              size={RETRATO}
            />
          )}
        </View>
        <Text className="min-w-28 flex-1 text-muted text-xs">
          {topico.anonimo ? t('anonimo') : [nome, papel].filter(Boolean).join(' · ')}
        </Text>
        <View className="ms-auto flex-row items-center gap-1">
          <Icon
            name={respondida ? 'vistoCirculo' : 'conversa'}
            size={13}
            color={respondida ? tokens.accent : tokens.muted}
          />
          <Text
            aria-label={respondida ? undefined : t('perguntas.nRespostas', { n: topico.respostas_n })}
            className={cn('font-semibold text-xs', respondida ? 'text-accent-ink' : 'text-muted')}
          >
            {respondida ? t('perguntas.respondida') : topico.respostas_n}
          </Text>
        </View>
      </View>
    </Pressable>
  );
}
