/*
 * Draws the landing page's card for the beta. The signed-in user's registration is read once per
 * user id, and what it holds decides the rest: whether a countdown appears, where the store badge
 * leads and whether a sign-up button stands beside it. Without a registration, as for a signed-out
 * visitor or while the read is pending, the card keeps its badge and text, and the badge leads to
 * the beta page.
 */
import { useRouter } from 'expo-router';
import { View } from 'react-native';
import { useAuth } from '@/core/auth/AuthProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { BETA_LINK_ADESAO, diasQueFaltam } from '@/core/release/beta';
import { SAMPLES } from '@/core/settings';
import { openUrl } from '@/platform/linking';
import { useAsync } from '@/ui/data/useAsync';
import { Icon } from '@/ui/icons/Icon';
import { filled, path } from '@/ui/icons/icons';
import { Pressable } from '@/ui/Pressable';
import { softShadow } from '@/ui/surfaces/softShadow';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import marcas from '../generated/brandMarks.json';
import { HeroPetals } from '../hero/HeroPetals';
import { Aguada } from '../kit/fundos';
import { lerInscricao } from './api';
import { Halos, PontoAoVivo } from './luzes';

/**
 * Built once as the module loads, so renders of the badge share one icon definition.
 */
const MARCA_DA_LOJA = filled(path(marcas.googlePlay));

/** The landing page's invitation to the closed test. */
export function CartaoGooglePlay() {
  const t = useTranslations('beta');
  const router = useRouter();
  const { name, tokens } = useTheme();
  const userId = useAuth().user?.id;
  // With no user id, or with SAMPLES on, this resolves to null and no request is made. The id is
  // the dependency, so signing in or changing account reads again.
  const { data: inscricao } = useAsync(async () => (userId && !SAMPLES ? lerInscricao() : null), [userId]);
  const abrirBeta = () => router.push('/beta');

  // The badge opens the opt-in link for an invited user and the beta page for anyone else. The
  // second button waits for a loaded registration with inscrito false, so it doesn't flash up
  // before the answer is known.
  return (
    <View className="overflow-hidden rounded-3xl border border-line" style={softShadow(name === 'dark')}>
      <Aguada cores={[tokens.primaryTint, tokens.surface]} />
      <HeroPetals />
      <View className="z-6 gap-3 p-6">
        <View className="flex-row items-center gap-2 self-start rounded-full border border-bronze/33 bg-bronze/10 px-3 py-1">
          <PontoAoVivo />
          <Text className="font-bold text-2xs text-bronze-ink uppercase tracking-widest">{t('emBeta')}</Text>
        </View>
        <Text className="font-display text-xl">{t('titulo')}</Text>
        {inscricao && <Contagem dias={diasQueFaltam(inscricao.inicio)} />}
        <View className="mt-2 flex-row flex-wrap items-center gap-5">
          <CrachaDaLoja
            label={t('naLoja')}
            onPress={inscricao?.convidado ? () => void openUrl(BETA_LINK_ADESAO) : abrirBeta}
          />
          {inscricao && !inscricao.inscrito && (
            <Pressable
              redondo={false}
              onPress={abrirBeta}
              className="min-h-11 justify-center overflow-hidden rounded-full border border-primary/40 bg-surface px-4"
            >
              <Text className="font-semibold text-primary-ink text-sm">{t('botao')}</Text>
            </Pressable>
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * Null means there is no count to give, and the help text stands alone. Zero is still a number:
 * with dias = 0 the count is shown, followed by the 'depois' text.
 */
function Contagem({ dias }: { dias: number | null }) {
  const t = useTranslations('beta');

  return (
    <View className="gap-1">
      {dias !== null && <Text className="font-display text-2xl">{t('faltam', { n: dias })}</Text>}
      <Text className="text-muted text-sm">{t(dias === null ? 'contadorAjuda' : 'depois')}</Text>
    </View>
  );
}

/** The store's badge, in Portuguese for every language. */
function CrachaDaLoja({ label, onPress }: { label: string; onPress: () => void }) {
  // The badge has a fixed width and height, so its two lines ignore the system's font scaling;
  // enlarged text would outgrow the box. Halos comes first in order to be painted behind the
  // button.
  return (
    <View>
      <Halos />
      <Pressable
        role="link"
        aria-label={label}
        onPress={onPress}
        className="h-11 w-[113.696px] flex-row items-center justify-center gap-1.5 rounded-lg bg-black"
      >
        <Icon def={MARCA_DA_LOJA} size={18} color="#ffffff" />
        <View>
          <Text allowFontScaling={false} className="text-[7px] text-white leading-[9px]">
            DISPONÍVEL NO
          </Text>
          <Text allowFontScaling={false} className="font-semibold text-white text-xs">
            Google Play
          </Text>
        </View>
      </Pressable>
    </View>
  );
}
