import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { IconButton } from '@/ui/IconButton';
import { Chevron } from '@/ui/icons/Chevron';
import { Reveal } from '@/ui/motion/Reveal';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { Coluna } from '../kit/Coluna';
import { FolhaDaLanding } from '../kit/FolhaDaLanding';
import { Passo } from '../kit/Passo';
import { Kicker } from '../kit/titulos';
import { PISO_EUR, SMN_MENSAL } from './piso';

const BARRAS = ['30%', '46%', '38%', '60%', '78%'] as const;
const KICKER = 'text-primary-ink tracking-[1.8px]';

/** Why no service costs less than the floor. */
export function PisoJustoHome() {
  const t = useTranslations('pisoJusto');
  const { tokens } = useTheme();
  const [aberta, setAberta] = useState(false);

  return (
    <Coluna>
      <Reveal>
        <Pressable
          aria-label={t('abrir')}
          escala={0.99}
          onPress={() => setAberta(true)}
          className="overflow-hidden rounded-sheet border border-line bg-surface p-7"
        >
          <Kicker className={KICKER}>{t('kicker')}</Kicker>
          <Text className="mt-2 font-display text-2xl">{t('titulo')}</Text>
          <Text className="mt-3 text-body text-muted leading-6">{t('lead')}</Text>
          <View className="mt-5 flex-row items-center gap-1.5">
            <Text className="font-medium text-primary text-sm">{t('abrir')}</Text>
            <Chevron size={15} color={tokens.primary} />
          </View>
          <Diagrama />
        </Pressable>
      </Reveal>
      <FolhaDoPiso visible={aberta} onClose={() => setAberta(false)} />
    </Coluna>
  );
}

function Diagrama() {
  return (
    <View className="mt-6 h-32 rounded-2xl border border-line bg-surface-2 px-5 pt-4 pb-8">
      <View className="flex-1 flex-row items-end gap-2.5 border-primary border-b">
        {BARRAS.map((height) => (
          <View key={height} className="flex-1 rounded-t-[10px] bg-primary/25" style={{ height }} />
        ))}
      </View>
      <Kicker className="absolute start-5 bottom-3 text-primary-ink tracking-[1.2px]">{`${PISO_EUR} €`}</Kicker>
    </View>
  );
}

function FolhaDoPiso({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const t = useTranslations('pisoJusto');
  const { tokens } = useTheme();
  const razoes = [t('corrida'), t('semRede'), t('smn', { mes: `${SMN_MENSAL} €` })];

  return (
    <FolhaDaLanding
      visible={visible}
      onClose={onClose}
      label={t('titulo')}
      sobe
      scrimCloses={false}
      scrimColor="#0009"
    >
      <View className="flex-row items-start gap-4 px-6 pt-6 pb-4">
        <View className="flex-1 gap-1.5">
          <Kicker className={KICKER}>{t('kicker')}</Kicker>
          <Text role="heading" aria-level={2} className="font-display text-xl">
            {t('titulo')}
          </Text>
        </View>
        <IconButton icon="fechar" iconSize={18} color={tokens.muted} label={t('fechar')} onPress={onClose} />
      </View>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerClassName="gap-4 px-6 pb-10">
        {razoes.map((razao, index) => (
          <Passo key={razao} numero={index + 1}>
            <Text className="text-muted text-sm leading-5.5">{razao}</Text>
          </Passo>
        ))}
        <View className="mt-2 rounded-2xl border border-line bg-surface-2 p-4">
          <Text className="font-medium text-body leading-6">{t('remate')}</Text>
        </View>
      </ScrollView>
    </FolhaDaLanding>
  );
}
