import { Children, type ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Reveal } from '@/ui/motion/Reveal';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { misturar } from '@/ui/theme/color';
import { withLineBreaks } from '@/ui/theme/lineBreaks';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { trocosEmGradiente } from './gradiente';

interface TituloProps {
  children: ReactNode;
  center?: boolean;
  className?: string;
}

type Tone = 'primary' | 'accent';

/** The eyebrow above a title. */
export function Kicker({
  children,
  tone = 'primary',
  center = false,
  className,
}: TituloProps & { tone?: Tone }) {
  const colour = tone === 'accent' ? 'text-accent-ink' : 'text-primary';
  return (
    <Text
      className={cn(
        'font-semibold text-2xs uppercase tracking-[2px]',
        colour,
        center && 'text-center',
        className,
      )}
    >
      {children}
    </Text>
  );
}

export function H2({ children, center = false, className }: TituloProps) {
  return (
    <Text
      role="heading"
      aria-level={2}
      className={cn('font-display text-3xl', center && 'text-center', className)}
    >
      {children}
    </Text>
  );
}

function GradientEm({ children }: { children: ReactNode }) {
  const { name, tokens } = useTheme();
  const texto = Children.toArray(children)
    .filter((child) => typeof child === 'string')
    .join('');
  // Plain bronze is too pale on the light canvas.
  const fim = name === 'dark' ? tokens.bronze : misturar(tokens.bronze, tokens.bronzeInk, 0.25);

  // Before the words are cut up, as no piece knows of the next.
  const inteiro = String(withLineBreaks(texto, true));
  return trocosEmGradiente(inteiro, tokens.primary, fim).map((troco) => (
    <Text key={troco.inicio} style={{ color: troco.cor }}>
      {troco.texto}
    </Text>
  ));
}

const em = (chunks: ReactNode) => <GradientEm>{chunks}</GradientEm>;

interface AberturaProps {
  de: 'value' | 'services' | 'environments' | 'how' | 'trust' | 'doors';
  descricao?: string;
  tone?: Tone;
  center?: boolean;
}

/** What a section opens with: its kicker, its title and perhaps a sentence. */
export function Abertura({ de, descricao, tone, center }: AberturaProps) {
  const t = useTranslations('home');

  return (
    <Reveal>
      <View className="gap-3">
        <Kicker tone={tone} center={center}>
          {t(`${de}.kicker`)}
        </Kicker>
        <H2 center={center}>{t.rich(`${de}.title`, { em })}</H2>
        {descricao ? <Text className="text-base text-muted">{descricao}</Text> : null}
      </View>
    </Reveal>
  );
}
