import { LinearGradient } from 'expo-linear-gradient';
import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { serviceInfo, trocosDe } from '@/rules/services/info';
import { Button } from '@/ui/Button';
import { useAsync } from '@/ui/data/useAsync';
import { whenLoaded } from '@/ui/data/whenLoaded';
import { IconButton } from '@/ui/IconButton';
import { Text } from '@/ui/Text';
import { FolhaDaLanding } from '../kit/FolhaDaLanding';
import { Sombra } from '../kit/fundos';
import { Kicker } from '../kit/titulos';

interface Props {
  visible: boolean;
  onClose: () => void;
  servico: { slug: string; name: string };
  /** The head's gradient, which shows where there is no picture. */
  fundo: readonly [string, string];
  foto: ReactNode;
  comProcura: boolean;
}

export function FolhaDoServico({ visible, onClose, servico, fundo, foto, comProcura }: Props) {
  const t = useTranslations('home.services');
  const router = useRouter();

  function procurar() {
    onClose();
    router.push(`/cliente/procurar?servico=${servico.slug}`);
  }

  return (
    <FolhaDaLanding
      visible={visible}
      onClose={onClose}
      label={servico.name}
      altura={0.62}
      scrimLabel={t('fechar')}
      scrimColor="rgba(0,0,0,0.5)"
    >
      <View className="h-40 justify-end">
        <LinearGradient colors={fundo} style={StyleSheet.absoluteFill} />
        {foto}
        <Sombra altura={90} opacidades={[0.7]} />
        <Text role="heading" aria-level={2} className="px-5 pb-3 font-display-bold text-white text-xl">
          {servico.name}
        </Text>
        <IconButton
          icon="fechar"
          color="#ffffff"
          label={t('fechar')}
          hitSlop={10}
          onPress={onClose}
          className="absolute top-3 right-3 border-0 bg-black/40"
        />
      </View>
      <View className="mt-2 h-1 w-10 self-center rounded-full bg-line" />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerClassName="gap-4 p-5 pb-10">
        <SobreOServico slug={servico.slug} />
        {comProcura && (
          <View className="mt-1">
            <Button calmo label={t('verQuemFaz')} onPress={procurar} />
          </View>
        )}
      </ScrollView>
    </FolhaDaLanding>
  );
}

function SobreOServico({ slug }: { slug: string }) {
  const t = useTranslations('home.services');
  const { locale } = useLocaleControl();
  const info = useAsync(() => serviceInfo(slug, locale), [slug, locale]);

  return whenLoaded(info, ({ sobre, paraQuem }) => (
    <>
      <Bloco titulo={t('oQueE')} texto={sobre} />
      <Bloco titulo={t('paraQuem')} texto={paraQuem} />
    </>
  ));
}

function Bloco({ titulo, texto }: { titulo: string; texto: string }) {
  return (
    <View className="gap-1">
      <Kicker className="text-xs tracking-[1.8px]">{titulo}</Kicker>
      <Text className="text-sm leading-5.5">
        {trocosDe(texto).map((troco) => (
          <Text key={troco.texto} className={troco.forte ? 'font-semibold' : undefined}>
            {troco.texto}
          </Text>
        ))}
      </Text>
    </View>
  );
}
