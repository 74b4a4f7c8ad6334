import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { type CertType, SELOS } from '@/rules/certificates/selos';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';

const CORES = {
  gold: { pilula: 'border-gold/40 bg-gold/15', tinta: 'ink' },
  primary: { pilula: 'border-primary/30 bg-primary-tint', tinta: 'primaryInk' },
  bronze: { pilula: 'border-bronze/30 bg-bronze-tint', tinta: 'bronzeInk' },
} as const;

/** One certificate's pill, in the colour of its tier. The small one has no check mark. */
export function SeloDoCertificado({ type, pequeno = false }: { type: CertType; pequeno?: boolean }) {
  const t = useTranslations('massagistaCert');
  const { tokens } = useTheme();
  const { pilula, tinta } = CORES[SELOS[type].cor];

  return (
    <View
      className={cn(
        'max-w-full flex-row items-center gap-1.5 rounded-full border px-2.5',
        pequeno ? 'py-0.5' : 'py-1',
        pilula,
      )}
    >
      {!pequeno && <Icon name="visto" size={11} color={tokens[tinta]} />}
      <Text className="shrink font-semibold text-xs" style={{ color: tokens[tinta] }}>
        {t(`types.${type}.label`)}
      </Text>
    </View>
  );
}
