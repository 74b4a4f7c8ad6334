import { useState } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { settings } from '@/core/settings';
import { openUrl } from '@/platform/linking';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/icons/Icon';
import { outline, path } from '@/ui/icons/icons';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';

const SAI_DA_APP = outline(path('M7 17 17 7'), path('M9 7h8v8'));
const DOMINIO_DO_PORTAL = settings.taxPortalUrl.replace(/^https?:\/\/(www\.)?|\/.*$/g, '');
const LIGACAO = 'min-h-11 justify-center self-start';

/** What the platform reports to the tax authority. `bruto` is the year's gross, formatted. */
export function Dac7Compacto({ ano, bruto }: { ano: number; bruto: string }) {
  const t = useTranslations('massagistaFiscalidade.dac7');
  const [aberto, setAberto] = useState(false);

  return (
    <Card respiro="nenhum">
      <Text className="text-sm">{t('linha', { year: ano })}</Text>
      <Pressable aria-expanded={aberto} semBrilho onPress={() => setAberto(!aberto)} className={LIGACAO}>
        <Text className="font-semibold text-primary-ink text-sm">{t(aberto ? 'verMenos' : 'saberMais')}</Text>
      </Pressable>
      {aberto && (
        <View className="gap-2">
          <Text className="text-muted text-sm">
            {t('desc', { year: ano, nextYear: ano + 1, gross: bruto })}
          </Text>
          <LigacaoAoPortal />
        </View>
      )}
    </Card>
  );
}

function LigacaoAoPortal() {
  const t = useTranslations('massagistaFiscalidade.dac7');
  const { tokens } = useTheme();

  return (
    <Pressable
      role="link"
      aria-label={t('link')}
      accessibilityHint={t('linkDica')}
      semBrilho
      onPress={() => openUrl(settings.taxPortalUrl)}
      className={LIGACAO}
    >
      <View className="flex-row items-center gap-1">
        <Text className="shrink font-semibold text-primary-ink text-sm">{t('link')}</Text>
        <Icon def={SAI_DA_APP} size={15} color={tokens.primaryInk} />
      </View>
      <Text className="text-muted text-xs">{DOMINIO_DO_PORTAL}</Text>
    </Pressable>
  );
}
