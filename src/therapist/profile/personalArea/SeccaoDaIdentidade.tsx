import { useTranslations } from '@/core/i18n/useTranslations';
import type { KycStatus } from '@/rules/records/massagista';
import { Button } from '@/ui/Button';
import { CrachaDidit, TextoComDidit } from '@/ui/badges/didit';
import { Card } from '@/ui/Card';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import { PontoDeAncora } from '../PontoDeAncora';
import type { EstadoDaAreaPessoal } from './useAreaPessoal';

function textosDe(kycStatus: KycStatus) {
  if (kycStatus === 'expired') return { estado: 'expirado', botao: 'restart' } as const;
  if (kycStatus === 'declined') return { estado: 'recusado', botao: 'retry' } as const;
  return { estado: kycStatus === 'pending' ? 'pendente' : 'todo', botao: 'verify' } as const;
}

export function SeccaoDaIdentidade({ area, kycStatus }: { area: EstadoDaAreaPessoal; kycStatus: KycStatus }) {
  const t = useTranslations('massagistaHome');
  const { estado, botao } = textosDe(kycStatus);

  return (
    <PontoDeAncora ancoras={area.ancoras} nome="kyc">
      <SectionTitle>{t('steps.kyc')}</SectionTitle>
      <Card>
        {kycStatus === 'approved' ? (
          <CrachaDidit frase="verificadoPor" />
        ) : (
          <>
            <Text className="text-body">{t(`kyc.${estado}`)}</Text>
            <TextoComDidit texto={t('kyc.privacidade')} className="text-caption text-muted" />
            <Button
              calmo
              label={t(`kyc.${botao}`)}
              loading={area.ocupado.has('kyc')}
              onPress={area.verificarIdentidade}
            />
          </>
        )}
      </Card>
    </PontoDeAncora>
  );
}
