import { router } from 'expo-router';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Caixa } from '@/ui/Caixa';
import { Chevron } from '@/ui/icons/Chevron';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';

export function LinhaDeAtencao({ porPagar, porAvaliar }: { porPagar: number; porAvaliar: number }) {
  const t = useTranslations('clienteHome.attention');
  const { tokens } = useTheme();
  const partes = [
    porPagar > 0 && t(porPagar === 1 ? 'porPagarOne' : 'porPagarOther', { count: porPagar }),
    porAvaliar > 0 && t('porAvaliar', { count: porAvaliar }),
  ];

  return (
    <Caixa tom="ouro" linha onPress={() => router.push('/cliente/marcacoes')}>
      <Text className="flex-1 font-semibold text-sm">
        {t('tens', { lista: partes.filter(Boolean).join(t('e')) })}
      </Text>
      <Chevron color={tokens.goldInk} />
    </Caixa>
  );
}
