import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Button } from '@/ui/Button';
import { Caixa } from '@/ui/Caixa';
import { Card } from '@/ui/Card';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import type { Frases } from '../useFrases';
import { LiveFlashMap } from './LiveFlashMap';
import { painelDoSeguimento } from './painel';
import type { Seguimento } from './useSeguimento';

const TINTAS = {
  vivo: { linha: 'font-display text-accent-ink text-xl', detalhe: 'text-accent-ink' },
  destaque: { linha: 'font-semibold text-body text-primary-ink', detalhe: 'text-primary-ink' },
  fundo: { linha: 'font-medium text-body', detalhe: 'text-muted' },
};

interface CartaoDoSeguimentoProps {
  seguimento: Seguimento;
  frases: Frases;
  agora: number;
}

export function CartaoDoSeguimento({
  seguimento,
  frases: { frase, name, inicial },
  agora,
}: CartaoDoSeguimentoProps) {
  const t = useTranslations();
  const { locale } = useLocaleControl();
  const painel = painelDoSeguimento(seguimento, { t, frase, locale, agora });
  if (!painel) return null;

  const { terapeuta, minha } = seguimento.trajeto;
  const tinta = TINTAS[painel.tom];
  // The age of the last position changes by the minute; that the signal is lost is news only once.
  const semSinal = seguimento.fase.estado === 'antiga';

  return (
    <Card>
      <Caixa tom={painel.tom} espaco="justo" respiro="justo">
        <View className="flex-row items-center gap-2">
          {painel.tom === 'vivo' && <View className="size-2 rounded-full bg-accent-ink" />}
          <Text aria-live={semSinal ? undefined : 'polite'} className={cn('flex-1', tinta.linha)}>
            {painel.linha}
          </Text>
        </View>
        {painel.detalhe && (
          <Text aria-live={semSinal ? 'polite' : undefined} className={cn('text-sm', tinta.detalhe)}>
            {painel.detalhe}
          </Text>
        )}
        {painel.botao && (
          <Button variant="secondary" label={painel.botao} onPress={seguimento.usarLocalizacao} />
        )}
      </Caixa>
      {terapeuta && (
        <>
          <LiveFlashMap therapist={terapeuta} mine={minha} inicial={inicial} rotulo={frase('mapaRotulo')} />
          <View className="flex-row flex-wrap gap-x-4 gap-y-1">
            <Legenda cor="bg-primary" texto={name} />
            {minha && <Legenda cor="bg-bronze" texto={frase('you')} />}
          </View>
        </>
      )}
    </Card>
  );
}

function Legenda({ cor, texto }: { cor: string; texto: string }) {
  return (
    <View className="shrink flex-row items-center gap-1.5">
      <View className={cn('size-2.5 rounded-full', cor)} />
      <Text numberOfLines={1} className="shrink text-muted text-xs">
        {texto}
      </Text>
    </View>
  );
}
