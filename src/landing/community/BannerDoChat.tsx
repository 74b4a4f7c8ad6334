import { useRouter } from 'expo-router';
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { avatarUrl } from '@/core/files/bucketUrls';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Avatar } from '@/ui/Avatar';
import { Button } from '@/ui/Button';
import { useAsync } from '@/ui/data/useAsync';
import { Reveal } from '@/ui/motion/Reveal';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { Coluna } from '../kit/Coluna';
import { Kicker } from '../kit/titulos';
import { lerUltimaMensagem } from './api';
import { citacao } from './citacao';

const ABA = 'M0 10H34C42 10 42 0 50 0C58 0 58 10 66 10H100Z';

/** The newest chat message, when it is recent. */
export function BannerDoChat() {
  const t = useTranslations();
  const router = useRouter();
  const { tokens } = useTheme();
  const { data: mensagem } = useAsync(lerUltimaMensagem);
  if (!mensagem?.corpo) return null;
  const autor = mensagem.autor_nome || t('comunidade.comentarios.alguem');

  return (
    <Coluna>
      <Reveal>
        <View aria-hidden className="-mb-px">
          <Svg width="100%" height={18} viewBox="0 0 100 10" preserveAspectRatio="none">
            <Path d={ABA} fill={tokens.surface} />
          </Svg>
        </View>
        <View className="items-center gap-4 rounded-b-3xl bg-surface px-6 pt-5 pb-7">
          <Kicker center className="text-bronze-ink">
            {t('chatBanner.agora')}
          </Kicker>
          <Text className="max-w-xl text-center font-display text-lg">{citacao(mensagem.corpo)}</Text>
          <View className="flex-row items-center gap-2">
            <Avatar url={avatarUrl(mensagem.autor_avatar)} name={autor} size={28} />
            <Text className="shrink text-muted text-sm">{autor}</Text>
          </View>
          <View className="min-w-40">
            <Button label={t('tabs.falar')} onPress={() => router.push('/falar')} />
          </View>
        </View>
      </Reveal>
    </Coluna>
  );
}
