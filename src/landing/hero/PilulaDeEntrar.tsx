import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { useAuth } from '@/core/auth/AuthProvider';
import { lerNome } from '@/core/auth/lerNome';
import { useTranslations } from '@/core/i18n/useTranslations';
import { primeiroNome } from '@/rules/text/nomes';
import { useAsync } from '@/ui/data/useAsync';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { useEntrar } from '../useEntrar';

/** What the logo, the header's other buttons and the margins take. A long name gives way to them. */
const RESTO_DO_CABECALHO = 272;

export function PilulaDeEntrar() {
  const t = useTranslations('nav');
  const { tokens } = useTheme();
  const { width } = useWindowDimensions();
  const entrar = useEntrar();
  const userId = useAuth().user?.id;
  const { data: nome } = useAsync(async () => userId && primeiroNome(await lerNome(userId)), [userId]);
  const saudacao = nome ? t('ola', { nome }) : t('minhaArea');

  return (
    <Pressable
      redondo={false}
      onPress={entrar}
      className="min-h-9.5 justify-center overflow-hidden rounded-full bg-primary px-3"
      style={{ maxWidth: Math.max(72, width - RESTO_DO_CABECALHO) }}
    >
      <LinearGradient colors={[tokens.primary, tokens.primaryHover]} style={StyleSheet.absoluteFill} />
      <Text numberOfLines={1} className="font-semibold text-caption text-on-primary">
        {userId ? saudacao : t('entrar')}
      </Text>
    </Pressable>
  );
}
