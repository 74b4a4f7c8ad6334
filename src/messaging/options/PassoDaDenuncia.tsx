import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Field } from '@/ui/form/Field';
import { SectionTitle } from '@/ui/SectionTitle';
import { DETALHES_MAX, REPORT_REASONS, type ReportReason } from '../records';
import { BotaoDePerigo, Motivo } from './controlos';

interface PassoDaDenunciaProps {
  busy: boolean;
  erro: ReactNode;
  aoEnviar: (reason: ReportReason, details: string) => unknown;
}

export function PassoDaDenuncia({ busy, erro, aoEnviar }: PassoDaDenunciaProps) {
  const t = useTranslations('mensagens');
  const [motivo, setMotivo] = useState<ReportReason | null>(null);
  const [detalhes, setDetalhes] = useState('');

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
            onPress={() => setMotivo(reason)}
          />
        ))}
      </View>
      <Field
        multiline
        aria-label={t('detalhesPlaceholder')}
        placeholder={t('detalhesPlaceholder')}
        maxLength={DETALHES_MAX}
        value={detalhes}
        onChangeText={setDetalhes}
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
