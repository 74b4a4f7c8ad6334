import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { CERTS_POR_ESCALAO, SELOS } from '@/rules/certificates/selos';
import { Sheet } from '@/ui/sheet/Sheet';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { SeloDoCertificado } from './SeloDoCertificado';

/** Explains all five seals, whichever the therapist holds, so that a client can compare them. */
export function AjudaDosSelos({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const t = useTranslations('massagistaCert');
  const { tokens } = useTheme();

  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      scrimCloses={false}
      maxHeight={0.85}
      title={t('ajuda.titulo')}
      subtitle={t('ajuda.intro')}
      closeLabel={t('ajuda.fechar')}
      footer={<Text className="border-line border-t pt-3 text-muted text-xs">{t('ajuda.nota')}</Text>}
    >
      {CERTS_POR_ESCALAO.map((type) => (
        <View key={type} className="flex-row gap-3">
          <View
            className="mt-1.5 size-2.5 rounded-full"
            style={{ backgroundColor: tokens[SELOS[type].cor] }}
          />
          <View className="flex-1 items-start gap-1">
            <SeloDoCertificado type={type} pequeno />
            <Text className="text-muted text-sm">{t(`types.${type}.desc`)}</Text>
          </View>
        </View>
      ))}
    </Sheet>
  );
}
