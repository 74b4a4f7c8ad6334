/*
 * Draws a card that sums up one promise and opens a sheet with the details. The card keeps two
 * flags of its own, one for the open sheet and one for the pressed look. Props that explain the
 * promise travel on to the sheet as one bundle, with the icon and title used in both places. The
 * sheet's main button closes it and moves to another screen.
 */
import { type Href, useRouter } from 'expo-router';
import { type ReactNode, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Button } from '@/ui/Button';
import { TextoComDidit } from '@/ui/badges/didit';
import { Card } from '@/ui/Card';
import { IconButton } from '@/ui/IconButton';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { FolhaDaLanding } from '../kit/FolhaDaLanding';
import { Passo } from '../kit/Passo';
import { FeatureIllustration } from './FeatureIllustration';
import { SetaDoCartao } from './pecas';

interface Explicacao {
  icon: ReactNode;
  title: string;
  explain: string;
  /** Which illustration the sheet shows. */
  kind?: string;
  /**
   * Shown in this order and numbered from 1. The text is also the React key, so two equal steps in
   * one card would clash.
   */
  steps: string[];
  ctaLabel: string;
  ctaHref: Href;
  closeLabel: string;
}

interface InfoCardProps extends Explicacao {
  body: string;
  hint: string;
  tag?: string;
  /** Shown in place of the tag, in both forms. It may be a link. */
  selo?: ReactNode;
  /**
   * Drops the body and tag from view and tightens the spacing. The body is still read out, as part
   * of the card's label.
   */
  compacto?: boolean;
}

/**
 * Applied to the card, because the pressable is an empty layer on top and shrinking that would
 * show nothing.
 */
const PREMIDO = { transform: [{ scale: 0.99 }], opacity: 0.92 };

/** One promise of the service, which opens a sheet that explains it. */
export function InfoCard({ body, hint, tag, selo, compacto = false, ...explicacao }: InfoCardProps) {
  // Taken from the bundle instead of the parameter list, so that both stay in explicacao and reach
  // the sheet.
  const { icon, title } = explicacao;
  const { tokens } = useTheme();
  const [aberta, setAberta] = useState(false);
  const [premido, setPremido] = useState(false);
  // The tag gives way to a selo and to the compact form. The result can be false, undefined or '',
  // hence the ternary below: React Native fails on a bare '' inside a View.
  const etiqueta = !compacto && !selo && tag;

  // The card has layers: its content, the pressable at z-1 over it, and the selo at z-2, where a
  // link in it can still be pressed. The visible text is hidden from screen readers because the
  // pressable's label says it: title "A", body "B" and tag "C" give "A. B C", and without the tag
  // "A. B".
  return (
    <>
      <Card
        espaco={compacto ? 'normal' : 'amplo'}
        respiro="nenhum"
        enche={compacto}
        style={premido && PREMIDO}
      >
        <View aria-hidden>
          {icon}
          <Text className={cn('font-display', compacto ? 'mt-3 text-body leading-5' : 'mt-4 text-lg')}>
            {title}
          </Text>
          {!compacto && <Text className="mt-2 text-muted text-sm leading-5.5">{body}</Text>}
          {etiqueta ? (
            <Text className="mt-3 font-medium text-2xs text-muted uppercase tracking-[1.5px]">
              {etiqueta}
            </Text>
          ) : null}
        </View>
        {/* It covers the card instead of wrapping it: a link inside a button is out of a screen reader's reach. */}
        <Pressable
          aria-label={[`${title}. ${body}`, etiqueta].filter(Boolean).join(' ')}
          accessibilityHint={hint}
          escala={1}
          onPress={() => setAberta(true)}
          onPressIn={() => setPremido(true)}
          onPressOut={() => setPremido(false)}
          className="absolute inset-0 z-1 rounded-2xl"
        />
        {selo ? <View className="z-2 mt-3 max-w-full self-start">{selo}</View> : null}
        <View aria-hidden className={cn('flex-row items-center gap-1', compacto ? 'mt-auto pt-3' : 'mt-4')}>
          <Text className="shrink font-medium text-primary text-sm">{hint}</Text>
          <SetaDoCartao size={15} color={tokens.primary} />
        </View>
      </Card>
      <FolhaDaExplicacao {...explicacao} visible={aberta} onClose={() => setAberta(false)} />
    </>
  );
}

/**
 * The caller owns the visibility; this sheet just reports through onClose, from its close button,
 * its main button and the surrounding sheet component.
 */
function FolhaDaExplicacao(props: Explicacao & { visible: boolean; onClose: () => void }) {
  const { visible, onClose, icon, title, explain, kind, steps, ctaLabel, ctaHref, closeLabel } = props;
  const router = useRouter();
  const { tokens } = useTheme();

  // Closes before navigating, so the sheet isn't left open over the new screen or still there when
  // the user comes back.
  function seguir() {
    onClose();
    router.push(ctaHref);
  }

  // The close button sits inside the scrolling content, so it scrolls away with the text. The
  // illustration's spacing is part of its condition, so a card without a kind leaves no gap.
  return (
    <FolhaDaLanding
      visible={visible}
      onClose={onClose}
      label={title}
      scrimLabel={closeLabel}
      scrimColor="rgba(20,26,23,0.7)"
      className="border border-line-strong"
    >
      <ScrollView contentContainerClassName="p-6 pb-8">
        <IconButton
          icon="fechar"
          iconSize={18}
          color={tokens.muted}
          label={closeLabel}
          hitSlop={10}
          onPress={onClose}
          className="absolute end-3 top-3 z-10"
        />
        {icon}
        <Text role="heading" aria-level={2} className="mt-4 font-display-bold text-xl">
          {title}
        </Text>
        <Text className="mt-1 font-medium text-accent-ink text-sm">{explain}</Text>
        {kind ? (
          <View className="mt-5">
            <FeatureIllustration kind={kind} />
          </View>
        ) : null}
        <View className="mt-5 mb-6 gap-3.5">
          {steps.map((step, index) => (
            <Passo key={step} numero={index + 1}>
              <TextoComDidit texto={step} className="text-sm leading-5.5" />
            </Passo>
          ))}
        </View>
        <Button label={ctaLabel} onPress={seguir} />
      </ScrollView>
    </FolhaDaLanding>
  );
}
