import { router } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import { escolherZona } from '@/client/search/escolhas';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Card } from '@/ui/Card';
import { Field } from '@/ui/form/Field';
import { IconButton } from '@/ui/IconButton';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';

export function CaixaDaProcura() {
  const t = useTranslations('clienteHome.search');
  const { tokens } = useTheme();
  const [zona, setZona] = useState('');

  function procurar() {
    escolherZona(zona, 'inicio');
    router.push('/cliente/procurar');
  }

  return (
    <Card respiro="justo">
      <Text aria-hidden className="font-semibold text-muted text-xs uppercase tracking-wider">
        {t('zona')}
      </Text>
      <View className="flex-row items-center gap-2">
        <Field
          aria-label={t('zona')}
          placeholder={t('zonaPlaceholder')}
          returnKeyType="search"
          autoCorrect={false}
          value={zona}
          onChangeText={setZona}
          onSubmitEditing={procurar}
          className="min-w-0 flex-1 rounded-full"
        />
        <IconButton
          icon="procurar"
          iconSize={20}
          color={tokens.onPrimary}
          label={t('procurar')}
          tato="medio"
          className="size-12 border-primary bg-primary"
          onPress={procurar}
        />
      </View>
    </Card>
  );
}
