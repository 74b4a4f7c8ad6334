import { Redirect, useLocalSearchParams } from 'expo-router';
import { type ComponentRef, useRef, useState } from 'react';
import { type ScrollView, View } from 'react-native';
import { useAuth } from '@/core/auth/AuthProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { destinoDepoisDoLogin, escolherPapelCom } from '@/core/navigation/destinos';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { Carregando } from '@/ui/data/Carregando';
import { Reveal } from '@/ui/motion/Reveal';
import { Screen } from '@/ui/screen/Screen';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import type { Papel } from '../bar/separadores';
import { Logo } from '../Logo';
import { RoleSilhouette } from '../role/RoleSilhouette';
import { EscolhaDeEntrada } from './EscolhaDeEntrada';
import { FormularioDeEntrada } from './FormularioDeEntrada';
import { RoleChip } from './RoleChip';

/** Signs a visitor in, then sends them on according to who they turn out to be. */
export function Login() {
  const { session, role, contaDaCasa } = useAuth();
  const { next } = useLocalSearchParams<{ next?: string }>();
  const [papel, setPapel] = useState<Papel | null>(null);
  const rolo = useRef<ComponentRef<typeof ScrollView>>(null);

  if (session) {
    if (contaDaCasa) return <Redirect href="/casa" />;
    if (role === 'cliente') return <Redirect href={destinoDepoisDoLogin(next, role)} />;
    if (role === null) return <Redirect href={escolherPapelCom(next, papel ? `pre=${papel}` : undefined)} />;
    if (role === undefined) {
      return (
        <Screen scroll={false}>
          <Carregando className="flex-1" />
        </Screen>
      );
    }
  }

  return (
    <Screen rolo={rolo}>
      <BrandHeader />
      <View className="w-full max-w-120 gap-4 self-center">
        {/* The drawing has empty bands above and below, which its neighbours may use. */}
        <View className="-mb-4">
          <Logo width={session ? 190 : 210} />
          <Reveal style={{ marginTop: -8 }}>
            <RoleSilhouette active={papel} />
          </Reveal>
        </View>
        {session ? (
          <EscolhaDeEntrada next={next} aoTocar={setPapel} />
        ) : (
          <>
            <Apresentacao papel={papel} aoEscolher={setPapel} />
            <FormularioDeEntrada mostrarFim={() => rolo.current?.scrollToEnd()} />
          </>
        )}
      </View>
    </Screen>
  );
}

function Apresentacao({
  papel,
  aoEscolher,
}: {
  papel: Papel | null;
  aoEscolher: (papel: Papel | null) => void;
}) {
  const t = useTranslations('auth');
  const { tokens } = useTheme();
  const chip = (opcao: Papel) => ({
    label: t(`role.${opcao}.title`),
    selected: papel === opcao,
    onPress: () => aoEscolher(papel === opcao ? null : opcao),
  });

  return (
    <>
      <Reveal delay={60}>
        <View
          role="radiogroup"
          aria-label={t('role.title')}
          className="flex-row flex-wrap justify-center gap-3"
        >
          <RoleChip {...chip('cliente')} color={tokens.bronze} ink={tokens.bronzeInk} />
          <RoleChip {...chip('massagista')} color={tokens.primary} ink={tokens.primary} />
        </View>
      </Reveal>
      <Reveal delay={120} style={{ gap: 2 }}>
        <Text role="heading" className="text-center font-display-bold text-headline">
          {t('login.title')}
        </Text>
        <Text className="text-center text-body text-muted">{t('login.subtitle')}</Text>
      </Reveal>
    </>
  );
}
