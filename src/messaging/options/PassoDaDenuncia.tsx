import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Field } from '@/ui/form/Field';
import { SectionTitle } from '@/ui/SectionTitle';
import { DETALHES_MAX, REPORT_REASONS, type ReportReason } from '../records';
import { BotaoDePerigo, Motivo } from './controlos';

export type Denuncia = { motivo: ReportReason | null; detalhes: string };

interface PassoDaDenunciaProps {
  denuncia: Denuncia;
  editar: (mudanca: Partial<Denuncia>) => void;
  busy: boolean;
  erro: ReactNode;
  aoEnviar: (reason: ReportReason, details: string) => unknown;
}

export function PassoDaDenuncia({
  denuncia: { motivo, detalhes },
  editar,
  busy,
  erro,
  aoEnviar,
}: PassoDaDenunciaProps) {
  const t = useTranslations('mensagens');

  return (
    <View className="gap-3">
      <SectionTitle>{t('conversa.escolheMotivo')}</SectionTitle>
      <View role="radiogroup" aria-label={t('conversa.escolheMotivo')}>
        {REPORT_REASONS.map((reason) => (
          <Motivo
            key={reason}
            label={t(`reportReason.${reason}`)}
            checked={reason === motivo}
            disabled={busy}
            onPress={() => editar({ motivo: reason })}
          />
        ))}
      </View>
      <Field
        multiline
        aria-label={t('detalhesPlaceholder')}
        placeholder={t('detalhesPlaceholder')}
        maxLength={DETALHES_MAX}
        value={detalhes}
        onChangeText={(novos) => editar({ detalhes: novos })}
        className="max-h-35 min-h-21"
      />
      {erro}
      <BotaoDePerigo
        label={t('enviarDenuncia')}
        busy={busy}
        disabled={busy || !motivo}
        onPress={() => motivo && aoEnviar(motivo, detalhes.trim())}
      />
    </View>
  );
}
