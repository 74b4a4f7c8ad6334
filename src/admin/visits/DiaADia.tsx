/*
 * Draws one row for each day of a visits reply: the date, a bar scaled against the busiest day
 * shown, the arrivals and the registrations. A day without registrations keeps an invisible dot in
 * the last column.
 */
import { View } from 'react-native';
import { Card } from '@/ui/Card';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { diaBarraMes } from '../kit/datas';
import { contar } from '../kit/texto';
import type { AdminVisitasReply } from './replies';

export function DiaADia({ dias }: Pick<AdminVisitasReply, 'dias'>) {
  // The 1 keeps the divisor above zero for an empty list or for days without arrivals. With a peak
  // of 31, a day of 14 arrivals gets a bar about 45% wide.
  const maximo = Math.max(1, ...dias.map(({ chegadas }) => chegadas));

  return (
    <Card respiro="justo">
      {dias.map(({ dia, chegadas, registos }) => (
        <View key={dia} accessible className="flex-row items-center gap-2">
          <Text className="min-w-10 text-muted text-xs tabular-nums">{diaBarraMes(dia)}</Text>
          <View className="flex-1">
            <View
              className="h-2 rounded-full bg-primary/70"
              style={{ width: `${(100 * chegadas) / maximo}%` }}
            />
          </View>
          <Text className="min-w-8 text-right font-semibold text-xs tabular-nums">{chegadas}</Text>
          <Text
            aria-hidden={!registos}
            className={cn('min-w-17 text-xs', registos ? 'text-primary-ink' : 'opacity-0')}
          >
            {registos ? `· ${contar(registos, 'conta')}` : '·'}
          </Text>
        </View>
      ))}
    </Card>
  );
}
