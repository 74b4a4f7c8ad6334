import { useState } from 'react';
import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { CERT_TYPES, type CertType } from '@/rules/certificates/selos';
import type { ServiceSlug } from '@/rules/services/catalogue';
import { serviceLabel } from '@/rules/services/textos';
import { ChipRail, useChipRef } from '@/ui/form/ChipRail';
import { Pressable } from '@/ui/Pressable';
import { Sheet } from '@/ui/sheet/Sheet';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { ChevronAbaixo } from './ChevronAbaixo';
import { VIDRO } from './vidro';

interface ChipProps {
  texto: string;
  rotulo?: string;
  escolhido: boolean;
  abreLista?: boolean;
  onPress: () => void;
}

function Chip({ texto, rotulo, escolhido, abreLista, onPress }: ChipProps) {
  const { tokens } = useTheme();
  const ref = useChipRef(escolhido);
  return (
    <Pressable
      ref={ref}
      aria-label={rotulo}
      aria-selected={escolhido}
      hitSlop={{ top: 4, bottom: 4 }}
      semBrilho
      onPress={onPress}
      className={cn(
        'h-9 flex-row items-center gap-1 rounded-full px-3.5',
        VIDRO,
        escolhido && 'border-primary bg-primary',
      )}
    >
      <Text className={cn('font-semibold text-caption', escolhido && 'text-on-primary')}>{texto}</Text>
      {abreLista && <ChevronAbaixo color={escolhido ? tokens.onPrimary : tokens.muted} />}
    </Pressable>
  );
}

interface EscolhaDoCertificado {
  cert: CertType | null;
  /** The certificates that someone on the globe holds. */
  certs: readonly CertType[];
  onCert: (tipo: CertType | null) => void;
}

function ChipDoCertificado({ cert, certs, onCert }: EscolhaDoCertificado) {
  const t = useTranslations();
  const [aEscolher, setAEscolher] = useState(false);
  const titulo = t('procura.filters.certificado');
  const nomeDe = (tipo: CertType | null) =>
    t(tipo ? `massagistaCert.types.${tipo}.label` : 'procura.cert.todos');
  const opcoes = [null, ...CERT_TYPES.filter((tipo) => tipo === cert || certs.includes(tipo))];

  return (
    <>
      <Chip
        abreLista
        texto={cert ? nomeDe(cert) : titulo}
        rotulo={`${titulo}: ${nomeDe(cert)}`}
        escolhido={cert !== null}
        onPress={() => setAEscolher(true)}
      />
      <Sheet
        visible={aEscolher}
        title={titulo}
        contentClassName="gap-1 px-3"
        onClose={() => setAEscolher(false)}
      >
        {opcoes.map((tipo) => (
          <Pressable
            key={tipo ?? 'todos'}
            aria-selected={tipo === cert}
            escala={0.98}
            onPress={() => {
              onCert(tipo);
              setAEscolher(false);
            }}
            className={cn(
              'min-h-12 justify-center overflow-hidden rounded-tile px-3',
              tipo === cert && 'bg-primary-tint',
            )}
          >
            <Text className={cn('text-body', tipo === cert && 'font-bold text-primary-ink')}>
              {nomeDe(tipo)}
            </Text>
          </Pressable>
        ))}
      </Sheet>
    </>
  );
}

interface ChipsDoGloboProps extends EscolhaDoCertificado {
  servicos: readonly ServiceSlug[];
  ativo: ServiceSlug | null;
  onEscolher: (slug: ServiceSlug | null) => void;
}

export function ChipsDoGlobo({ servicos, ativo, onEscolher, ...certificado }: ChipsDoGloboProps) {
  const t = useTranslations('globoProcura');
  const { locale } = useLocaleControl();
  // A service chosen elsewhere keeps its chip even when nobody on the globe offers it.
  const slugs = ativo && !servicos.includes(ativo) ? [ativo, ...servicos] : servicos;

  return (
    <View role="group" aria-label={t('tiposAria')} className="absolute inset-x-3 top-15">
      <ChipRail gutter={12} className="gap-1.5 pt-1 pb-1.5">
        <ChipDoCertificado {...certificado} />
        <View className="h-5 w-px bg-line-strong" />
        <Chip texto={t('todas')} escolhido={ativo === null} onPress={() => onEscolher(null)} />
        {slugs.map((slug) => (
          <Chip
            key={slug}
            texto={serviceLabel(slug, locale)}
            escolhido={slug === ativo}
            onPress={() => onEscolher(slug)}
          />
        ))}
      </ChipRail>
    </View>
  );
}
