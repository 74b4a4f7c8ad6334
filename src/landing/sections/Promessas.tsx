import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { CrachaDidit } from '@/ui/badges/didit';
import { Seal } from '@/ui/icons/landingIcons';
import { Reveal } from '@/ui/motion/Reveal';
import { InfoCard } from '../cards/InfoCard';
import { Coluna, useCompacto } from '../kit/Coluna';
import { Abertura } from '../kit/titulos';
import { RostosEmOrbita } from '../orbit/RostosEmOrbita';

const VALUE_CARDS = [
  { icon: 'pin', key: 'local' },
  { icon: 'shield', key: 'seguro' },
  { icon: 'tag', key: 'preco' },
  { icon: 'stars', key: 'reviews' },
] as const;

const TRUST_CARDS = [
  { icon: 'shield', key: 'identity', linhaInteira: true },
  { icon: 'badge', key: 'certificate', linhaInteira: false },
  { icon: 'lock', key: 'payment', linhaInteira: false },
  { icon: 'chat', key: 'chat', linhaInteira: true },
] as const;

const MEIA_LINHA_DESDE = 360;

export function Valor() {
  const t = useTranslations('home.value');

  return (
    <Coluna>
      <Abertura de="value" descricao={t('desc')} />
      <Grelha>
        {VALUE_CARDS.map(({ icon, key }, index) => (
          <Promessa
            key={key}
            textos={`value.${key}`}
            kind={key}
            index={index}
            icon={<Seal name={icon} tone="bronze" />}
          />
        ))}
      </Grelha>
    </Coluna>
  );
}

export function Confianca() {
  const t = useTranslations('home.trust');

  return (
    <Coluna>
      <Abertura de="trust" tone="accent" />
      <Grelha>
        {TRUST_CARDS.map(({ icon, key, linhaInteira }, index) => (
          <Promessa
            key={key}
            textos={`trust.${key}`}
            kind={key}
            index={index}
            icon={<Seal name={icon} />}
            linhaInteira={linhaInteira}
            tag={t(`${key}.tag`)}
            selo={key === 'identity' && <CrachaDidit frase="verificadoPor" />}
          />
        ))}
      </Grelha>
      <RostosEmOrbita />
    </Coluna>
  );
}

function Grelha({ children }: { children: ReactNode }) {
  return <View className={useCompacto() ? 'mt-7 flex-row flex-wrap gap-3' : 'mt-8 gap-5'}>{children}</View>;
}

interface PromessaProps {
  textos: `value.${(typeof VALUE_CARDS)[number]['key']}` | `trust.${(typeof TRUST_CARDS)[number]['key']}`;
  kind: string;
  index: number;
  icon: ReactNode;
  /** On a compact page, the card has its row to itself. */
  linhaInteira?: boolean;
  tag?: string;
  selo?: ReactNode;
}

function Promessa({ textos, index, linhaInteira, ...card }: PromessaProps) {
  const t = useTranslations('home');
  const compacto = useCompacto();
  // Half a row holds the longest word only at the normal size, and not on the narrowest phones.
  const { fontScale, width } = useWindowDimensions();
  const sozinha = linhaInteira || fontScale > 1 || width < MEIA_LINHA_DESDE;

  return (
    <Reveal delay={90 * index} style={compacto && { flexGrow: 1, flexBasis: sozinha ? '100%' : '45%' }}>
      <InfoCard
        {...card}
        compacto={compacto}
        title={t(`${textos}.title`)}
        body={t(`${textos}.body`)}
        hint={t('explainer.hint')}
        explain={t(`explainer.${textos}.explain`)}
        steps={t.raw(`explainer.${textos}.steps`)}
        ctaLabel={t('explainer.cta')}
        ctaHref="/cliente/procurar"
        closeLabel={t('explainer.close')}
      />
    </Reveal>
  );
}
