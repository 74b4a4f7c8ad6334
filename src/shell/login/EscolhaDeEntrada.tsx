import { router } from 'expo-router';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { destinoDepoisDoLogin } from '@/core/navigation/destinos';
import { Button } from '@/ui/Button';
import { Card } from '@/ui/Card';
import { Reveal } from '@/ui/motion/Reveal';
import { Text } from '@/ui/Text';
import type { Papel } from '../bar/separadores';

const ENTRADAS = [
  {
    papel: 'massagista',
    titulo: 'entrarComoMassagista',
    linha: 'subtitleMassagista',
    variant: 'primary',
    delay: 180,
  },
  {
    papel: 'cliente',
    titulo: 'entrarComoCliente',
    linha: 'subtitleCliente',
    variant: 'secondary',
    delay: 270,
  },
] as const;

/** A therapist books massages too, so on signing in they choose which area to enter. */
export function EscolhaDeEntrada({ next, aoTocar }: { next?: string; aoTocar: (papel: Papel) => void }) {
  const t = useTranslations('auth.login');
  const nativo = useTranslations('nativeAuth');

  return (
    <View className="gap-4">
      <Reveal delay={90} style={{ gap: 4 }}>
        <Text role="heading" className="text-center font-display-bold text-2xl">
          {nativo('welcomeBack')}
        </Text>
        <Text className="text-center text-base text-muted">{nativo('bootPrompt')}</Text>
      </Reveal>
      {ENTRADAS.map(({ papel, titulo, linha, variant, delay }) => (
        <Reveal key={papel} delay={delay}>
          <Card>
            <View className="gap-1">
              <Text className="font-display text-lg">{t(titulo)}</Text>
              <Text className="text-muted text-sm">{t(linha)}</Text>
            </View>
            <Button
              label={t(titulo)}
              variant={variant}
              onPressIn={() => aoTocar(papel)}
              onPress={() => router.replace(destinoDepoisDoLogin(next, papel))}
            />
          </Card>
        </Reveal>
      ))}
    </View>
  );
}
