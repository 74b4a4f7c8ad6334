/*
 * Lists the milestones as cards, each reached or locked, with the next one highlighted. Escada
 * compares the count with each milestone, and Degrau turns the outcome into texts, colours and one
 * label for screen readers. A secret milestone keeps its name and its number hidden until it is
 * reached.
 */
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { MILESTONES, type Milestone, milestoneProgress, PUBLIC_FROM } from '@/rules/pass/milestones';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/icons/Icon';
import { Row } from '@/ui/Row';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';

export function Escada({ count }: { count: number }) {
  // Matched by identity below, so next has to be the very object from MILESTONES; a copy would
  // highlight nothing.
  const { next } = milestoneProgress(count);
  return (
    <View role="list" className="gap-3">
      {MILESTONES.map((marco) => (
        <Degrau key={marco.key} marco={marco} atingido={count >= marco.count} proximo={marco === next} />
      ))}
    </View>
  );
}

/**
 * A milestone is reached at its exact count: with 10 done, one at 10 shows as reached and one at
 * 25 says that it unlocks at 25.
 */
function Degrau({ marco, atingido, proximo }: { marco: Milestone; atingido: boolean; proximo: boolean }) {
  const t = useTranslations('milestones');
  const { tokens } = useTheme();
  // Governs the name, the description and the badge together, since any one of them alone would
  // give the secret away.
  const oculto = marco.secret && !atingido;
  const nome = t(oculto ? 'secretoNome' : `nomes.${marco.key}`);
  // The ordinary text contains the count, so a hidden milestone needs a different one.
  const porAtingir = oculto ? t('secretoDesc') : t('desbloqueiaEm', { count: marco.count });
  const situacao = atingido ? t('atingido') : porAtingir;
  // False for a milestone at any other count; the label's filter and the conditional line both
  // skip it then.
  const publico = marco.count === PUBLIC_FROM && t('publicoDesde');
  // Shared by the icon's tile and the count's badge, so both change together when the milestone is
  // reached.
  const fundo = atingido ? 'bg-primary-tint' : 'bg-surface-2';

  return (
    <View
      accessible
      role="listitem"
      aria-label={[nome, proximo && t('proximoAria'), situacao, publico].filter(Boolean).join(', ')}
    >
      <Card linha destacado={proximo}>
        <View className={cn('size-11 items-center justify-center rounded-xl', fundo)}>
          <Icon
            name={atingido ? 'visto' : 'cadeado'}
            size={20}
            color={atingido ? tokens.primaryInk : tokens.muted}
          />
        </View>
        <Row className="flex-1">
          <View className="shrink grow gap-0.5">
            <Text className={cn('font-semibold text-base', oculto && 'text-muted')}>{nome}</Text>
            <Text className="text-muted text-xs">{situacao}</Text>
            {publico && <Text className="mt-0.5 text-primary-ink text-xs">{publico}</Text>}
          </View>
          <View className="flex-row">
            <View className={cn('min-w-11 items-center rounded-full px-2.5 py-1', fundo)}>
              <Text className={cn('font-bold text-xs', atingido ? 'text-primary-ink' : 'text-muted')}>
                {oculto ? '???' : marco.count}
              </Text>
            </View>
          </View>
        </Row>
      </Card>
    </View>
  );
}
