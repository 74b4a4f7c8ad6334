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

interface HeroDoClienteProps {
  dados: DadosDoPainel | null;
  aCarregar: boolean;
}

/** The greeting, and the client's card over its lower edge. */
export function HeroDoCliente({ dados, aCarregar }: HeroDoClienteProps) {
  const t = useTranslations();
  const { locale } = useLocaleControl();
  const { user } = useAuth();
  const { full_name, name } = user?.user_metadata ?? {};
  // The mailbox's name is for whoever has no other, which is not known until the data arrives.
  const nome = primeiroNome(dados?.nome, full_name, name, !aCarregar && user?.email?.split('@')[0]);

  return (
    <View>
      <View
        className={cn('min-h-62.5 justify-end gap-1.5 overflow-hidden rounded-sheet p-6', dados && 'pb-16')}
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
      {dados && (
        <View className="mx-3 -mt-11">
          <CartaoDoCliente
            nome={dados.nome || nome}
            avatar={dados.avatar}
            generoLabel={isGender(dados.generoDeclarado) ? t(`conta.genero.${dados.generoDeclarado}`) : null}
            nomeConfirmado={dados.nomeConfirmado}
            confiancaGanha={dados.confiancaGanha}
            recebidas={dados.recebidas}
            membroDesde={
              dados.membroDesde && formatDate(dados.membroDesde, locale, { month: 'long', year: 'numeric' })
            }
            onEditar={() => router.push('/conta')}
          />
        </View>
      )}
    </View>
  );
}
