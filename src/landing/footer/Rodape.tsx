import { Image } from 'expo-image';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { settings } from '@/core/settings';
import { openUrl } from '@/platform/linking';
import { useOpenPage } from '@/ui/actions/useOpenPage';
import { LOGO_ASPECT_RATIO, useLogo } from '@/ui/brand/logos';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { TextLink } from '@/ui/TextLink';
import { Coluna } from '../kit/Coluna';
import { Kicker } from '../kit/titulos';
import { useEntrar } from '../useEntrar';
import { MarcaSocial } from './MarcaSocial';
import { REDES_SOCIAIS } from './redesSociais';

const LOGO_HEIGHT = 36;

export function Rodape() {
  const t = useTranslations('home.footer');
  const nav = useTranslations('nav');
  const logo = useLogo();
  const entrar = useEntrar();
  const openPage = useOpenPage();
  const pagina = (path: string) => () => openPage(settings.webOrigin + path);

  return (
    <View className="border-line border-t bg-surface-2">
      <Coluna className="gap-4 py-10">
        <Image
          source={logo}
          accessibilityLabel="Quorela"
          contentFit="contain"
          style={{ height: LOGO_HEIGHT, width: LOGO_HEIGHT * LOGO_ASPECT_RATIO }}
        />
        <Text className="text-muted text-sm">{t('tagline')}</Text>
        <View className="flex-row flex-wrap gap-x-6">
          <TextLink label={t('search')} href="/cliente/procurar" />
          <TextLink label={t('signin')} onPress={entrar} />
          <TextLink label={nav('novidades')} href="/novidades" />
          <TextLink label={t('accessibility')} href="/acessibilidade" />
          <TextLink label={t('terms')} onPress={pagina('/termos')} />
          <TextLink label={t('privacy')} onPress={pagina('/privacidade')} />
          <TextLink label={t('contact')} onPress={pagina('/contactos')} />
        </View>
        {REDES_SOCIAIS.length > 0 && (
          <View className="gap-3">
            <Kicker className="text-muted">{t('follow')}</Kicker>
            <View className="flex-row flex-wrap gap-3">
              {REDES_SOCIAIS.map(({ rede, utilizador, url }) => (
                <Pressable
                  key={rede}
                  role="link"
                  aria-label={`${rede} — ${utilizador}`}
                  onPress={() => void openUrl(url)}
                  className="size-11"
                >
                  <MarcaSocial rede={rede} size={44} />
                </Pressable>
              ))}
            </View>
          </View>
        )}
        <View className="mt-3 border-line border-t pt-5">
          <Text className="text-muted text-xs">© 2026 Quorela</Text>
        </View>
      </Coluna>
    </View>
  );
}
