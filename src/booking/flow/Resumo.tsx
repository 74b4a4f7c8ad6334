import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import type { ResumoDoPedido } from './pedido';

const LINHA = 'flex-row items-baseline justify-between gap-3';

export function Resumo({ resumo, prazo }: { resumo: ResumoDoPedido; prazo?: string }) {
  const t = useTranslations('marcarNativa');
  const { tokens } = useTheme();

  return (
    <Card>
      <View className="gap-1.5">
        <View className={LINHA}>
          <Text className="shrink font-semibold text-body">{resumo.servico}</Text>
          <Text className="text-body">{`${resumo.preco} €`}</Text>
        </View>
        <Text className="text-muted text-sm">{resumo.quando}</Text>
        <View className="flex-row items-center gap-1.5">
          <Icon name="pin" size={14} color={tokens.muted} />
          <Text numberOfLines={2} className="flex-1 text-muted text-sm">
            {resumo.onde}
          </Text>
        </View>
      </View>

      <View className="gap-1.5 border-line border-t pt-3">
        {resumo.deslocacao > 0 && (
          <View className={LINHA}>
            <Text className="text-muted text-sm">{t('deslocacao')}</Text>
            <Text className="text-sm">{`+${resumo.deslocacao} €`}</Text>
          </View>
        )}
        <View className={LINHA}>
          <Text className="font-semibold text-body">{t('total')}</Text>
          <Text className="font-display-bold text-primary-ink text-xl">{`${resumo.total} €`}</Text>
        </View>
      </View>

      {prazo ? (
        <View className="flex-row items-center gap-2.5 border-line border-t pt-3">
          <Icon name="ampulheta" size={16} color={tokens.bronzeInk} />
          <Text className="flex-1 text-caption text-muted">{prazo}</Text>
        </View>
      ) : null}
    </Card>
  );
}
