/*
 * Shows a banner when the store has a newer version, and remembers which version the user closed.
 * Two answers have to arrive before anything is drawn: the latest version, and the dismissal kept
 * in storage. The close button exists only where semDispensa is off.
 */
import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { abrirNaLoja } from '@/core/release/abrirNaLoja';
import { useVersaoNova } from '@/core/release/useVersaoNova';
import { appStore } from '@/platform/appStore';
import { storage } from '@/platform/storage';
import { Button } from '@/ui/Button';
import { Caixa } from '@/ui/Caixa';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';

/**
 * What is stored is the version that was closed, not a yes or no. Closing the banner for 1.4.0
 * hides that one, and 1.5.0 brings it back.
 */
const CHAVE_DA_DISPENSA = 'quorela.versao_dispensada';
/**
 * A suffix for translation keys: on Apple's store the body is read from corpoIos and the button
 * from atualizarIos, elsewhere from corpo and atualizar. Both forms must exist in the catalogue.
 */
const LOJA = appStore === 'apple' ? 'Ios' : '';

/** Announces a newer version in the store. `semDispensa` shows it even to someone who closed it elsewhere. */
export function FaixaVersaoNova({ semDispensa = false }: { semDispensa?: boolean }) {
  const t = useTranslations('versaoNova');
  const { tokens } = useTheme();
  const { ultima, haAtualizacao } = useVersaoNova();
  // Undefined until storage has answered, so that a closed banner never flashes.
  const [dispensada, setDispensada] = useState<string | null>();

  // Read again at each focus, so that a dismissal made on another screen counts here too. The
  // callback must keep its identity, or the effect would run again after every render.
  useFocusEffect(
    useCallback(() => {
      void storage.getItem(CHAVE_DA_DISPENSA).then(setDispensada);
    }, []),
  );

  // Even with semDispensa the banner waits for storage. A null answer differs from undefined: it
  // is an answer, and lets the banner show.
  if (dispensada === undefined || !haAtualizacao || !ultima) return null;
  if (!semDispensa && dispensada === ultima) return null;

  const dispensar = () => {
    // The state goes first, so the banner closes at once without waiting for the write.
    setDispensada(ultima);
    void storage.setItem(CHAVE_DA_DISPENSA, ultima);
  };

  return (
    <Caixa tom="destaque">
      <View className="flex-row items-start gap-3">
        <Icon name="atualizar" size={20} color={tokens.primaryInk} />
        <View className="flex-1 gap-1">
          <Text className="font-display text-base text-primary-ink">{t('titulo')}</Text>
          <Text className="text-sm">{t(`corpo${LOJA}`, { versao: ultima })}</Text>
        </View>
        {!semDispensa && (
          <Pressable aria-label={t('agoraNao')} hitSlop={10} onPress={dispensar} className="rounded-full p-1">
            <Icon name="fechar" size={16} color={tokens.muted} />
          </Pressable>
        )}
      </View>
      <Button calmo label={t(`atualizar${LOJA}`)} onPress={abrirNaLoja} />
    </Caixa>
  );
}
