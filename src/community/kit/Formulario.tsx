import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Button } from '@/ui/Button';
import { Text } from '@/ui/Text';

export function AberturaDoFormulario({ titulo, intro }: { titulo: string; intro: string }) {
  return (
    <View className="gap-1.5">
      <Text role="heading" aria-level={2} className="font-display-bold text-2xl">
        {titulo}
      </Text>
      <Text className="text-body text-muted">{intro}</Text>
    </View>
  );
}

type PublicarProps = { pronto: boolean; aPublicar: boolean; aoPublicar: () => unknown };

export function BotaoPublicar({ pronto, aPublicar, aoPublicar }: PublicarProps) {
  const t = useTranslations('comunidade.form');
  return (
    <Button
      label={t(aPublicar ? 'aPublicar' : 'publicar')}
      loading={aPublicar}
      disabled={!pronto}
      onPress={aoPublicar}
    />
  );
}
