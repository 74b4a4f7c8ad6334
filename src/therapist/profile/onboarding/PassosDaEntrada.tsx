import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import {
  type EstadoDaEntrada,
  type IdDoPasso,
  passosDaEntrada,
  type ResumoDaEntrada,
} from '@/rules/therapist/passosDaEntrada';
import { Button } from '@/ui/Button';
import { Card } from '@/ui/Card';
import { Chevron } from '@/ui/icons/Chevron';
import { Pressable } from '@/ui/Pressable';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { MarcadorDoPasso } from './MarcadorDoPasso';

const LINHA = 'min-h-11 flex-row items-center gap-3 px-3.25';

interface PassosDaEntradaProps {
  estado: EstadoDaEntrada;
  aoTocar: (passo: IdDoPasso, marcarVai: ResumoDaEntrada['marcarVai']) => void;
  /** The step whose action is running. */
  ocupado?: IdDoPasso | null;
}

/** What a new therapist still has to do. Draws nothing once clients can find and book them. */
export function PassosDaEntrada({ estado, aoTocar, ocupado = null }: PassosDaEntradaProps) {
  const t = useTranslations('passosDaEntrada');
  const { tokens } = useTheme();
  const { passos, proximo, faltam, marcarVai, mostrar } = passosDaEntrada(estado);
  if (!mostrar) return null;

  return (
    <Card>
      <SectionTitle hint={proximo ? undefined : t('corpoAnalise')}>
        {proximo ? t('titulo', { n: faltam }) : t('tituloAnalise')}
      </SectionTitle>

      <View className="gap-1">
        {passos.map(({ id, estado: situacao }, index) => {
          const tocar = () => aoTocar(id, marcarVai);
          const cabeca = (
            <>
              <MarcadorDoPasso estado={id === proximo ? 'proximo' : situacao} numero={index + 1} />
              <Text className={cn('flex-1 text-body', id === proximo ? 'font-semibold' : 'font-medium')}>
                {t(`passo.${id}.titulo`)}
              </Text>
            </>
          );

          if (id === proximo) {
            const paraOHorario = id === 'marcar' && marcarVai === 'horario';
            return (
              <View key={id} className="gap-3 rounded-tile border border-primary/35 bg-primary-tint p-3">
                <View className="flex-row items-center gap-3">{cabeca}</View>
                <Text className="text-sm">{t(`passo.${id}.corpo`)}</Text>
                <Button
                  label={t(paraOHorario ? 'passo.marcar.botaoHorario' : `passo.${id}.botao`)}
                  disabled={ocupado === id}
                  onPress={tocar}
                />
              </View>
            );
          }

          if (situacao === 'porFazer') {
            return (
              <Pressable key={id} escala={0.99} onPress={tocar} className={LINHA}>
                {cabeca}
                <Chevron size={16} color={tokens.muted} />
              </Pressable>
            );
          }

          return (
            <View key={id} className={LINHA}>
              {cabeca}
              <Text
                className={cn(
                  'font-semibold text-caption',
                  situacao === 'feito' ? 'text-accent-ink' : 'text-bronze-ink',
                )}
              >
                {t(situacao)}
              </Text>
            </View>
          );
        })}
      </View>

      <Text className="text-caption text-muted">{t('nota')}</Text>
    </Card>
  );
}
