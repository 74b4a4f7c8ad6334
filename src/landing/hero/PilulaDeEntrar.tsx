import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { useAuth } from '@/core/auth/AuthProvider';
import { lerNome } from '@/core/auth/lerNome';
import { useTranslations } from '@/core/i18n/useTranslations';
import { primeiroNome } from '@/rules/text/nomes';
import { useAsync } from '@/ui/data/useAsync';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { useEntrar } from '../useEntrar';

export function PilulaDeEntrar() {
  const t = useTranslations('nav');
  const { tokens } = useTheme();
  const entrar = useEntrar();
  const userId = useAuth().user?.id;
  const { data: nome } = useAsync(async () => userId && primeiroNome(await lerNome(userId)), [userId]);
  const saudacao = nome ? t('ola', { nome }) : t('minhaArea');

  return (
    <Pressable
      redondo={false}
      hitSlop={{ top: 4, bottom: 4 }}
      onPress={entrar}
      className="min-h-9.5 shrink justify-center overflow-hidden rounded-full bg-primary px-2.5"
    >
      <LinearGradient colors={[tokens.primary, tokens.primaryHover]} style={StyleSheet.absoluteFill} />
      <Text numberOfLines={1} adjustsFontSizeToFit className="font-semibold text-caption text-on-primary">
        {userId ? saudacao : t('entrar')}
      </Text>
    </Pressable>
  );
}
