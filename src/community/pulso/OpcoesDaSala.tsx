/*
 * Offers the room's menu in a sheet: shrink the chat to a bubble, or change how it looks. Both
 * choices close the sheet before going elsewhere, and whether it is open is the only state kept
 * here. Minimising hands the room to the bubble provider, which lives outside this screen and so
 * outlasts it.
 */
import { router } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useBolhaDoPulso } from '@/core/pulso/BolhaDoPulsoProvider';
import { nomeDaSala, type PulsoSala } from '@/rules/community/salas';
import { Button } from '@/ui/Button';
import { IconButton } from '@/ui/IconButton';
import { Icon } from '@/ui/icons/Icon';
import type { IconName } from '@/ui/icons/icons';
import { Pressable } from '@/ui/Pressable';
import { useGoBack } from '@/ui/screen/useGoBack';
import { Sheet } from '@/ui/sheet/Sheet';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';

export function OpcoesDaSala({ sala }: { sala: PulsoSala }) {
  const t = useTranslations('comunidade');
  const comum = useTranslations('comum');
  const { minimizar } = useBolhaDoPulso();
  const goBack = useGoBack();
  const [aberta, setAberta] = useState(false);
  // The one way to close, shared by the sheet itself, the cancel button and both choices.
  const fechar = () => setAberta(false);

  // The room is handed over before leaving, while this screen still has it. Going back then
  // uncovers whatever was open before the chat.
  function minimizarSala() {
    fechar();
    minimizar(sala);
    goBack();
  }

  function abrirAparencia() {
    // The new screen is pushed on top and the chat stays mounted beneath it. Left open, the sheet
    // would still be there on the way back.
    fechar();
    router.push('/comunidade/aparencia');
  }

  return (
    <>
      <IconButton
        icon="pontos"
        label={t('pulso.maisOpcoes')}
        aria-expanded={aberta}
        onPress={() => setAberta(true)}
      />
      <Sheet visible={aberta} onClose={fechar} title={nomeDaSala(sala, t)} contentClassName="gap-0 px-0 pb-0">
        <OpcaoDoMenu
          icone="conversa"
          titulo={t('pulso.minimizar')}
          nota={t('pulso.minimizarNota')}
          aoTocar={minimizarSala}
        />
        <OpcaoDoMenu
          icone="lapis"
          titulo={t('aparencia.abrir')}
          nota={t('pulso.aparenciaNota')}
          aoTocar={abrirAparencia}
        />
        <View className="mx-5 my-1 h-px bg-line" />
        <Button variant="ghost" label={comum('cancelar')} onPress={fechar} />
      </Sheet>
    </>
  );
}

type OpcaoProps = { icone: IconName; titulo: string; nota: string; aoTocar: () => void };

/**
 * One row of the menu. The whole row takes the tap, not just its title, and closing the sheet is
 * up to the action it receives.
 */
function OpcaoDoMenu({ icone, titulo, nota, aoTocar }: OpcaoProps) {
  const { tokens } = useTheme();

  return (
    <Pressable escala={0.99} onPress={aoTocar} className="min-h-14 flex-row items-center gap-3.5 px-5 py-2.5">
      <Icon name={icone} size={19} color={tokens.primary} />
      <View className="flex-1">
        <Text className="font-semibold text-body">{titulo}</Text>
        <Text className="text-muted text-xs">{nota}</Text>
      </View>
    </Pressable>
  );
}
