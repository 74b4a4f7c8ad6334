import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { CERT_TYPES, type CertType } from '@/rules/certificates/selos';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { LIGHT } from '@/ui/theme/tokens';
import { FolhaDaLanding } from '../kit/FolhaDaLanding';
import { Legenda } from './Legenda';

const HERO_CERT_OPTIONS = [null, ...CERT_TYPES];

/** Portuguese qualifications, which keep their own names in every language. */
const ROTULOS: Record<CertType, string> = {
  terapeuta: 'Cédula',
  ensino_superior: 'Ensino superior',
  especializacao: 'Especialização',
  dgert: 'DGERT',
  formacao: 'Formação',
};

interface Props {
  /** Null is any certificate. */
  cert: CertType | null;
  onEscolher: (cert: CertType | null) => void;
}

export function EscolhaDoCertificado({ cert, onEscolher }: Props) {
  const t = useTranslations('home.hero');
  const tGeral = useTranslations();
  const [aberta, setAberta] = useState(false);
  const rotulo = (opcao: CertType | null) => (opcao ? ROTULOS[opcao] : t('qualquer'));

  function escolher(opcao: CertType | null) {
    onEscolher(opcao);
    setAberta(false);
  }

  return (
    <>
      <Pressable
        aria-label={`${t('certificado')}: ${rotulo(cert)}`}
        escala={0.98}
        onPress={() => setAberta(true)}
        className="min-h-11.5 shrink grow-[99] justify-center gap-0.5 rounded-xl px-2"
      >
        <Legenda>{t('certificado')}</Legenda>
        <View className="flex-row items-center gap-1.5">
          <Text numberOfLines={1} className="shrink text-base" style={{ color: LIGHT.ink }}>
            {rotulo(cert)}
          </Text>
          <View style={{ transform: [{ rotate: '90deg' }] }}>
            <Icon name="seta" size={13} color={LIGHT.ink} />
          </View>
        </View>
      </Pressable>
      <FolhaDaLanding
        visible={aberta}
        onClose={() => setAberta(false)}
        label={t('certificado')}
        scrimLabel={tGeral('a11y.fechar')}
        scrimColor="rgba(20,26,23,0.6)"
      >
        <Text
          role="heading"
          aria-level={2}
          className="pt-5 pb-3 text-center font-semibold text-muted text-sm"
        >
          {t('certificado')}
        </Text>
        <ScrollView role="radiogroup" aria-label={t('certificado')} contentContainerClassName="px-4 pb-6">
          {HERO_CERT_OPTIONS.map((opcao) => (
            <Pressable
              key={opcao ?? 'qualquer'}
              role="radio"
              aria-checked={opcao === cert}
              escala={0.99}
              onPress={() => escolher(opcao)}
              className={cn('min-h-12 justify-center rounded-xl px-4', opcao === cert && 'bg-primary-tint')}
            >
              <Text className={cn('text-base', opcao === cert && 'font-semibold text-primary-ink')}>
                {rotulo(opcao)}
              </Text>
            </Pressable>
          ))}
        </ScrollView>
      </FolhaDaLanding>
    </>
  );
}
