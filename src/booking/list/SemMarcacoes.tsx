import { useRouter } from 'expo-router';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Button } from '@/ui/Button';
import { EmptyHint } from '@/ui/data/EmptyHint';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { MarcaDagua } from '@/ui/surfaces/MarcaDagua';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';

export function SemMarcacoes() {
  const t = useTranslations();
  const router = useRouter();
  const { name, tokens } = useTheme();

  return (
    <View className="gap-3">
      <View className="pointer-events-none absolute inset-x-0 top-10 items-center opacity-55">
        <MarcaDagua largura={210} cor={tokens.bronze} opacidade={name === 'dark' ? 0.1 : 0.08} />
      </View>
      <View className="mb-5">
        <EmptyHint icon="calendario" title={t('marcacoes.vazio.titulo')} body={t('marcacoes.vazio.body')} />
      </View>
      <Button label={t('clienteExtra.saved.emptyAction')} onPress={() => router.push('/cliente/procurar')} />
      <Pressable
        onPress={() => router.push('/cliente/relampago')}
        className="min-h-11.5 flex-row items-center justify-center gap-2"
      >
        <Icon name="relampago" size={16} color={tokens.gold} />
        <Text className="font-semibold text-body text-gold-ink">
          {t('clienteHome.caminhos.relampago.title')}
        </Text>
      </Pressable>
    </View>
  );
}
