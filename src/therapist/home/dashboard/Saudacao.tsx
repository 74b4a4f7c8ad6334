import { View } from 'react-native';
import { useAuth } from '@/core/auth/AuthProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { CertBadges } from '@/marketplace/certificates/CertBadges';
import { Cracha, FilaDeCrachas } from '@/ui/badges/Cracha';
import { Text } from '@/ui/Text';
import { type DadosDoPainel, nomeDaSaudacao } from './painel';

export function Saudacao({ dados, visivel }: { dados: DadosDoPainel; visivel: boolean }) {
  const t = useTranslations('massagistaHome');
  const { user } = useAuth();

  return (
    <View className="gap-2">
      <Text role="heading" aria-level={2} className="font-display text-headline">
        {t('ola', { nome: nomeDaSaudacao(dados.full_name, user) })}
      </Text>
      <FilaDeCrachas>
        {visivel && (
          <Cracha tom="feito" icone="visto">
            {t('visivel')}
          </Cracha>
        )}
        <CertBadges verified={dados.verifiedCerts} />
      </FilaDeCrachas>
    </View>
  );
}
