import { useState } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Caixa } from '@/ui/Caixa';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';

const GARANTIAS = [
  { icone: 'conversa', texto: 'conversas' },
  { icone: 'pin', texto: 'checkin' },
  { icone: 'aviso', texto: 'denuncia' },
  { icone: 'cadeado', texto: 'pagamento' },
] as const;

export function Protecao() {
  const t = useTranslations('perfil');
  const { tokens } = useTheme();
  const [aberta, setAberta] = useState(false);

  return (
    <Caixa espaco="nenhum" respiro="nenhum" recorta>
      <Pressable
        aria-expanded={aberta}
        escala={0.99}
        onPress={() => setAberta(!aberta)}
        className="min-h-13 flex-row items-center gap-3 px-4 py-2 web:rounded-2xl"
      >
        <Icon name="escudo" color={tokens.primary} />
        <Text className="flex-1 font-semibold text-body">{t('protegeTitulo')}</Text>
        <View style={{ transform: [{ rotate: aberta ? '-90deg' : '90deg' }] }}>
          <Icon name="seta" size={16} color={tokens.muted} />
        </View>
      </Pressable>
      {aberta && (
        <View className="gap-3 px-4 pb-4">
          {GARANTIAS.map(({ icone, texto }) => (
            <View key={texto} className="flex-row items-center gap-3.5">
              <Icon name={icone} size={18} color={tokens.primary} />
              <Text className="flex-1 text-sm">{t(`protege.${texto}`)}</Text>
            </View>
          ))}
          <Caixa tom="fundo" espaco="justo" respiro="colado">
            <Text className="font-semibold text-sm">{t('cancelamentoTitulo')}</Text>
            <Text className="text-caption text-muted">{t('cancelamentoCliente')}</Text>
            <Text className="text-caption text-muted">{t('cancelamentoMassagista')}</Text>
          </Caixa>
        </View>
      )}
    </Caixa>
  );
}
