import { useState } from 'react';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useTranslations } from '@/core/i18n/useTranslations';
import { eur } from '@/rules/money/eur';
import { Button } from '@/ui/Button';
import { Caixa } from '@/ui/Caixa';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useMola } from '../cards/useMola';
import type { DadosDoCheckin } from './checkin';
import type { Checkin } from './useCheckin';

/** The prize that waits, and the choice of the session to spend it on. */
export function PremioDoCheckin({
  sessoes,
  checkin,
}: Pick<DadosDoCheckin, 'sessoes'> & { checkin: Checkin }) {
  const t = useTranslations('checkinDiario');
  const [aEscolher, setAEscolher] = useState(false);
  const entrada = useMola({ damping: 14 });
  const zoom = useAnimatedStyle(() => ({ transform: [{ scale: entrada.get() }] }));

  return (
    <Animated.View style={zoom}>
      <Caixa tom="ouro" respiro="justo">
        <Text className="font-display text-gold-ink text-lg">{`✦ ${t('ganhaste')}`}</Text>
        <Text className="pb-1 text-sm">{t('ganhasteTexto')}</Text>
        {sessoes?.length === 0 && <Text className="text-gold-ink text-sm">{t('semSessoes')}</Text>}
        {!!sessoes?.length && !aEscolher && (
          <Button label={t('escolher')} onPress={() => setAEscolher(true)} />
        )}
        {aEscolher &&
          sessoes?.map((sessao) => (
            <Pressable
              key={sessao.id}
              escala={0.98}
              tato="forte"
              disabled={checkin.ocupado}
              onPress={() => checkin.gastar(sessao)}
              className={cn(
                'min-h-11 flex-row items-center justify-between gap-3 rounded-xl border border-line bg-surface px-3',
                checkin.ocupado && 'opacity-50',
              )}
            >
              <Text className="font-medium text-sm">{sessao.label}</Text>
              <Text className="shrink font-semibold text-primary-ink text-sm">
                {`${t('aplicar')} · ${eur(checkin.valorDe(sessao) / 100)}`}
              </Text>
            </Pressable>
          ))}
      </Caixa>
    </Animated.View>
  );
}
