import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Button } from '@/ui/Button';
import { Reveal } from '@/ui/motion/Reveal';
import { Hairline } from '@/ui/surfaces/Hairline';
import { Text } from '@/ui/Text';
import { Coluna, useCompacto } from '../kit/Coluna';
import { Abertura } from '../kit/titulos';
import { useEntrar } from '../useEntrar';

const HOW_STEPS = ['step1', 'step2', 'step3'] as const;

export function ComoFunciona() {
  const t = useTranslations('home.how');
  const entrar = useEntrar();
  const compacto = useCompacto();

  return (
    <View className="bg-surface-2/54">
      <Hairline />
      <Coluna className="gap-8 py-14">
        <Abertura de="how" />
        <View className={compacto ? 'gap-6' : 'flex-row gap-8'}>
          {HOW_STEPS.map((step, index) => (
            <Reveal key={step} delay={100 * index} style={!compacto && { flex: 1 }}>
              <View className={compacto ? 'flex-row gap-4' : 'gap-2'}>
                <Text className="min-w-10 shrink-0 font-display text-[48px] text-primary/70 leading-[56px]">
                  {index + 1}
                </Text>
                <View className="shrink gap-1">
                  <Text role="heading" aria-level={3} className="font-display text-xl">
                    {t(`${step}.title`)}
                  </Text>
                  <Text className="text-body text-muted">{t(`${step}.body`)}</Text>
                </View>
              </View>
            </Reveal>
          ))}
        </View>
        <Reveal style={!compacto && { alignSelf: 'flex-start' }}>
          <Button label={t('cta')} onPress={entrar} />
        </Reveal>
      </Coluna>
    </View>
  );
}
