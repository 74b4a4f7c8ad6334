import { useState } from 'react';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from '@/core/i18n/useTranslations';
import { barraEscondida } from '@/core/navigation/barra';
import { Icon } from '../icons/Icon';
import { Pressable } from '../Pressable';
import { Text } from '../Text';
import { useTheme } from '../theme/ThemeProvider';
import { FeedbackSheet } from './FeedbackSheet';

/** Lets anyone report a problem or an idea from the screen they are on: an inline pill, or a floating star. */
export function FeedbackButton({ embutido = false }: { embutido?: boolean }) {
  const t = useTranslations('feedback');
  const [aberta, setAberta] = useState(false);
  // A new key for each opening empties the form, without it changing while the sheet fades away.
  const [aberturas, setAberturas] = useState(0);
  const Trigger = embutido ? Pill : FloatingStar;

  function abrir() {
    setAberturas(aberturas + 1);
    setAberta(true);
  }

  return (
    <>
      <Trigger label={t('abrir')} onPress={abrir} />
      {aberturas > 0 && <FeedbackSheet key={aberturas} visible={aberta} onClose={() => setAberta(false)} />}
    </>
  );
}

type TriggerProps = { label: string; onPress: () => void };

function Pill({ label, onPress }: TriggerProps) {
  const { tokens } = useTheme();

  return (
    <Pressable
      aria-label={label}
      onPress={onPress}
      redondo={false}
      className="min-h-11 flex-row items-center gap-2 self-start overflow-hidden rounded-full border border-gold/50 bg-gold-tint px-4"
    >
      <Icon name="estrela" preenchido size={16} color={tokens.gold} />
      <Text className="font-semibold text-sm">{label}</Text>
    </Pressable>
  );
}

/** Slides away and fades together with the bottom bar. */
function FloatingStar({ label, onPress }: TriggerProps) {
  const { tokens } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const withBar = useAnimatedStyle(() => ({
    opacity: 1 - barraEscondida.get(),
    transform: [{ translateX: 88 * barraEscondida.get() }],
  }));

  return (
    <Animated.View style={[{ position: 'absolute', right: 16, bottom: bottom + 70 }, withBar]}>
      <Pressable
        aria-label={label}
        hitSlop={12}
        onPress={onPress}
        className="size-12 items-center justify-center rounded-full border border-gold bg-gold-tint shadow-md"
      >
        <Icon name="estrela" preenchido size={22} color={tokens.gold} />
      </Pressable>
    </Animated.View>
  );
}
