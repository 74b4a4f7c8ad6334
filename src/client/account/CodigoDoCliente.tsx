import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { deviceOs } from '@/platform/device';
import { Card } from '@/ui/Card';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';

const MONOESPACADA = deviceOs === 'ios' ? 'Menlo' : 'monospace';

export function CodigoDoCliente({ codigo }: { codigo: string }) {
  const t = useTranslations('proposta');

  return (
    <Card respiro="justo">
      <SectionTitle variant="overline">{t('meuCodigo')}</SectionTitle>
      <View
        accessible
        role="img"
        // Blanks make a screen reader spell the code instead of reading it as a word.
        aria-label={`${t('meuCodigo')}: ${[...codigo].join(' ')}`}
        className="items-center rounded-xl bg-primary-tint py-3"
      >
        <Text
          selectable
          className="text-3xl text-primary-ink"
          style={{ fontFamily: MONOESPACADA, fontWeight: '700', letterSpacing: 8 }}
        >
          {codigo}
        </Text>
      </View>
      <Text className="text-caption text-muted">{t('meuCodigoAjuda')}</Text>
    </Card>
  );
}
