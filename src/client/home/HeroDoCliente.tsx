import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { useAuth } from '@/core/auth/AuthProvider';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { SITE } from '@/marketplace/links';
import { formatDate } from '@/rules/intl';
import { isGender } from '@/rules/records/massagista';
import { primeiroNome } from '@/rules/text/nomes';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { alfa } from '@/ui/theme/color';
import { CartaoDoCliente } from './CartaoDoCliente';
import type { DadosDoPainel } from './painel';

/** The same in both themes: white text stands on it. */
const VEU = '#06231f';

/** The greeting, and the client's card over its lower edge. */
export function HeroDoCliente({ dados }: { dados: DadosDoPainel | null }) {
  const t = useTranslations();
  const { locale } = useLocaleControl();
  const { user } = useAuth();
  const { full_name, name } = user?.user_metadata ?? {};
  const perfil = dados?.perfil;
  // The mailbox's name is for whoever has no other, which only the profile can tell.
  const nome = primeiroNome(perfil?.full_name, full_name, name, perfil && user?.email?.split('@')[0]);

  return (
    <View>
      <View
        className={cn('min-h-62.5 justify-end gap-1.5 overflow-hidden rounded-sheet p-6', perfil && 'pb-16')}
        style={{ backgroundColor: VEU }}
      >
        <Image
          source={{ uri: `${SITE}/hero.jpg` }}
          accessibilityLabel=""
          contentFit="cover"
          transition={200}
          style={StyleSheet.absoluteFill}
        />
        <LinearGradient
          colors={[alfa(VEU, 0.15), alfa(VEU, 0.66), alfa(VEU, 0.9)]}
          style={StyleSheet.absoluteFill}
        />
        <Text className="font-semibold text-white text-xs uppercase tracking-widest">
          {t('clienteHome.kicker')}
        </Text>
        <Text role="heading" className="font-display-bold text-3xl text-white">
          {nome ? t('clienteHome.ola', { nome }) : '\u00a0'}
        </Text>
        <Text className="text-sm text-white/90">{t('clienteHome.intro')}</Text>
      </View>
      {perfil && (
        <View className="mx-3 -mt-11">
          <CartaoDoCliente
            nome={perfil.full_name || nome}
            avatar={perfil.avatar_url}
            generoLabel={
              isGender(perfil.declared_gender) ? t(`conta.genero.${perfil.declared_gender}`) : null
            }
            nomeConfirmado={!!perfil.name_confirmed_at}
            confiancaGanha={dados.confiancaGanha}
            recebidas={dados.recebidas}
            membroDesde={formatDate(perfil.created_at, locale, { month: 'long', year: 'numeric' })}
            onEditar={() => router.push('/conta')}
          />
        </View>
      )}
    </View>
  );
}
