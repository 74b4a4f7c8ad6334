import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Avatar } from '@/ui/Avatar';
import { Button } from '@/ui/Button';
import { Card } from '@/ui/Card';
import { Row } from '@/ui/Row';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import type { Fotos } from './useFotos';

export function CartaoDaFoto({
  nome,
  fotos: { avatar, aCarregar, changeAvatar },
}: {
  nome: string;
  fotos: Fotos;
}) {
  const t = useTranslations('massagistaPerfil');
  const acao = t(avatar ? 'foto.mudar' : 'foto.carregar');

  return (
    <Card>
      <SectionTitle hint={t('identidade.ajuda')}>{t('identidade.titulo')}</SectionTitle>
      <Row className="gap-4">
        <Avatar url={avatar} name={nome} size={56} />
        <View className="shrink grow">
          <Button
            variant="secondary"
            label={aCarregar ? t('foto.aCarregar') : acao}
            loading={aCarregar}
            onPress={changeAvatar}
          />
        </View>
      </Row>
      <Text className="text-caption text-muted">{t('foto.hint')}</Text>
    </Card>
  );
}
