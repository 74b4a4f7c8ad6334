import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useLiveAnnouncement } from '@/platform/accessibility/screenReader';
import { Button } from '@/ui/Button';
import { Card } from '@/ui/Card';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import type { Partilha } from './usePartilha';

const FALTAS = {
  semPermissao: { texto: 'liveLocation.sharer.denied', botao: 'liveLocation.sharer.darPermissao' },
  desligado: { texto: 'liveLocation.sharer.gpsDesligado', botao: 'liveLocation.sharer.ligarLocalizacao' },
  semPosicao: { texto: 'liveLocation.map.semGps', botao: 'autostart.abrir' },
} as const;

const PONTOS = { sharing: 'bg-accent', semLocalizacao: 'bg-bronze', notSharing: 'bg-line-strong' };

export function CartaoDaPartilha({ partilha, paga }: { partilha: Partilha; paga: boolean }) {
  const t = useTranslations('liveLocation.sharer');
  const tGeral = useTranslations();
  const { partilhar, semPermissao, semGps } = partilha;
  const falta = semPermissao ? 'semPermissao' : semGps;
  const ligada = falta ? 'semLocalizacao' : 'sharing';
  const estado = partilhar ? ligada : 'notSharing';
  const porPagar = !partilhar && !paga;
  useLiveAnnouncement(t(estado));

  return (
    <Card>
      <View className="gap-1">
        <SectionTitle variant="overline">{t('kicker')}</SectionTitle>
        <Text className="font-display text-lg">{t('title')}</Text>
        <Text className="text-muted text-sm">{t('body')}</Text>
      </View>
      <View className="gap-1 rounded-xl bg-surface-2 p-3">
        <View aria-live="polite" className="flex-row items-center gap-2">
          <View className={cn('size-2.5 rounded-full', PONTOS[estado])} />
          <Text className="flex-1 font-semibold text-sm">{t(estado)}</Text>
        </View>
        <Text className="text-muted text-xs">{t(partilhar ? 'foregroundHint' : 'consent')}</Text>
      </View>
      {partilhar && falta && (
        <View className="gap-3 rounded-xl border border-bronze/35 bg-bronze-tint p-3">
          <Text className="text-bronze-ink text-sm">{tGeral(FALTAS[falta].texto)}</Text>
          <Button
            variant="secondary"
            tato="medio"
            label={tGeral(FALTAS[falta].botao)}
            disabled={partilha.aCorrigir}
            onPress={partilha.corrigirLocalizacao}
          />
        </View>
      )}
      <Button
        variant={partilhar ? 'secondary' : 'primary'}
        label={t(partilhar ? 'turnOff' : 'turnOn')}
        loading={partilha.aMudar}
        disabled={porPagar}
        onPress={partilha.toggle}
      />
      {porPagar && (
        <Text className="text-center text-muted text-xs">
          {tGeral('massagistaRelampago.aceite.partilhaDepoisDePagar')}
        </Text>
      )}
    </Card>
  );
}
