import { Pressable, View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { LogoDidit, useDiditLink } from '@/ui/badges/didit';
import { LandingIcon } from '@/ui/icons/landingIcons';
import { Text } from '@/ui/Text';

export function LinhaDeConfianca() {
  const t = useTranslations();
  const link = useDiditLink();

  return (
    <View className="flex-row flex-wrap items-center gap-x-4 gap-y-2">
      <Pressable
        {...link}
        aria-label={`${t('selos.identidadePor')} Didit`}
        hitSlop={10}
        className="max-w-full flex-row items-center gap-1.5"
      >
        <Garantia icone="shield" texto={t('selos.identidadePor')} />
        <LogoDidit sobreEscuro tocavel={false} />
      </Pressable>
      <Garantia icone="badge" texto={t('selos.certificado')} />
      <Garantia icone="lock" texto={t('home.hero.trustPayment')} />
    </View>
  );
}

function Garantia({ icone, texto }: { icone: string; texto: string }) {
  return (
    <View className="shrink flex-row items-center gap-1.5">
      <LandingIcon name={icone} size={15} color="#ffffff" />
      <Text className="shrink text-white text-xs">{texto}</Text>
    </View>
  );
}
