import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { CrachaDidit } from '@/ui/badges/didit';
import { Card } from '@/ui/Card';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import { TextLink } from '@/ui/TextLink';
import type { PerfilDaConta } from './conta';

export function MetadeDoMassagista({ perfil }: { perfil: PerfilDaConta }) {
  const t = useTranslations('conta');

  return (
    <Card>
      <SectionTitle variant="overline">{t('metadeMassagista')}</SectionTitle>
      <Campo rotulo={t('campos.nomeCC')}>{perfil.full_name || '—'}</Campo>
      {perfil.gender && <Campo rotulo={t('campos.genero')}>{t(`genero.${perfil.gender}`)}</Campo>}
      <Campo rotulo={t('campos.kyc')}>
        {perfil.kyc_status === 'approved' ? (
          <CrachaDidit frase="verificadoPor" tamanho="sm" />
        ) : (
          t('estados.pendente')
        )}
      </Campo>
      <Campo rotulo={t('campos.pagamentos')}>
        {t(perfil.stripe_onboarded ? 'estados.ok' : 'estados.porLigar')}
      </Campo>
      <Text className="text-muted text-xs">{t('nomeCCNota')}</Text>
      <TextLink label={`${t('irAreaPessoal')} ›`} href="/massagista/area-pessoal" />
    </Card>
  );
}

function Campo({ rotulo, children }: { rotulo: string; children: ReactNode }) {
  return (
    <View className="flex-row items-center justify-between gap-4">
      <Text className="text-muted text-sm">{rotulo}</Text>
      <View className="shrink">
        {typeof children === 'string' ? <Text className="font-medium text-sm">{children}</Text> : children}
      </View>
    </View>
  );
}
