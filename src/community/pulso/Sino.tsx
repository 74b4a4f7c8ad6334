/*
 * Holds the two visible parts of a room's notifications: the bell that switches them and the
 * notice that follows. Neither keeps any state; both draw what they are given and report taps, so
 * the owner decides what a tap does.
 */
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { openSettings } from '@/platform/linking';
import { nomeDaSala, type PulsoSala } from '@/rules/community/salas';
import { Caixa } from '@/ui/Caixa';
import { IconButton } from '@/ui/IconButton';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { Accao } from '../kit/Accao';
import { DicaDoBotao } from '../kit/DicaDoBotao';
import type { Aviso } from './useAvisoDoSino';

export function BotaoDoSino({
  sala,
  ligado,
  aoTocar,
}: {
  sala: PulsoSala;
  /**
   * The present state as the owner knows it. A tap doesn't change the drawing until a new value
   * comes in.
   */
  ligado: boolean;
  aoTocar: () => void;
}) {
  const t = useTranslations('comunidade');
  const { tokens } = useTheme();
  // Names what a tap will do, not how things stand: with the bell on, it offers to turn this
  // room's off. The same words are the spoken label and the tip shown on a long press.
  const rotulo = t(ligado ? 'pulso.sinoDesligarSala' : 'pulso.sinoLigarSala', { sala: nomeDaSala(sala, t) });

  return (
    <DicaDoBotao texto={rotulo}>
      {(mostrar) => (
        <IconButton
          role="switch"
          aria-checked={ligado}
          icon="sino"
          label={rotulo}
          color={ligado ? tokens.primary : tokens.muted}
          className={cn(ligado && 'border-primary bg-primary-tint')}
          semTato
          onPress={aoTocar}
          onLongPress={mostrar}
        />
      )}
    </DicaDoBotao>
  );
}

export function AvisoDoSino({ aviso, aoFechar }: { aviso: Aviso; aoFechar: () => void }) {
  const t = useTranslations();
  const { tokens } = useTheme();

  // The link to the system settings appears only when the notice asks for it through definicoes.
  // The text is a live region, so screen readers hear it without moving focus.
  return (
    <Caixa tom="destaque" espaco="justo" respiro="justo" linha>
      <Icon name="sino" size={16} color={tokens.primaryInk} />
      <View className="flex-1 items-start">
        <Text aria-live="polite" className="text-caption">
          {aviso.texto}
        </Text>
        {aviso.definicoes && (
          <Accao rotulo={t('autostart.abrir')} className="text-primary-ink" aoTocar={openSettings} />
        )}
      </View>
      <IconButton
        icon="fechar"
        iconSize={14}
        color={tokens.muted}
        label={t('a11y.fechar')}
        hitSlop={8}
        className="size-7 border-0 bg-transparent"
        onPress={aoFechar}
      />
    </Caixa>
  );
}
