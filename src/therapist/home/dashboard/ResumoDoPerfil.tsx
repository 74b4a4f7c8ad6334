import { useRouter } from 'expo-router';
import { View } from 'react-native';
import { avatarUrl } from '@/core/files/bucketUrls';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useComissaoAtual, useOpcaoDeRecebimento } from '@/marketplace/money/dinheiroDoPerfil';
import { formatPriceRange } from '@/rules/money/prices';
import { Avatar } from '@/ui/Avatar';
import { Button } from '@/ui/Button';
import { Cracha, FilaDeCrachas } from '@/ui/badges/Cracha';
import { Caixa } from '@/ui/Caixa';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import { CartaoQueAbre, Seguir } from './CartaoQueAbre';
import { type DadosDoPainel, textoDoLiquido } from './painel';

export function ResumoDoPerfil({ dados }: { dados: DadosDoPainel }) {
  const t = useTranslations();
  const opcao = useOpcaoDeRecebimento();
  const bps = useComissaoAtual();
  const { headline, priceMin, priceMax } = dados;
  const editar = t('massagistaHome.perfil.editar');

  return (
    <CartaoQueAbre rotulo={editar} href="/massagista">
      <View className="flex-row items-center gap-3">
        <Avatar url={avatarUrl(dados.avatar_url)} name={dados.full_name} />
        <View className="flex-1 gap-1.5">
          {headline ? <Text className="font-semibold text-body">{headline}</Text> : null}
          {priceMin !== null && priceMax !== null && (
            <FilaDeCrachas>
              <Cracha tom="confirmado">{formatPriceRange(priceMin, priceMax)}</Cracha>
              <Text className="text-gold-ink text-xs">
                {t('dinheiro.ficaContigoAprox', { valor: textoDoLiquido(priceMin, priceMax, opcao, bps) })}
              </Text>
            </FilaDeCrachas>
          )}
        </View>
      </View>
      <Text numberOfLines={3} className="text-muted text-sm">
        {dados.bio}
      </Text>
      <Seguir texto={editar} />
    </CartaoQueAbre>
  );
}

export function CompletarPerfil() {
  const t = useTranslations('massagistaHome.perfil');
  const router = useRouter();

  return (
    <Caixa tom="destaque">
      <SectionTitle>{t('completaTitle')}</SectionTitle>
      <Text className="text-sm">{t('completaBody')}</Text>
      <Button calmo label={t('completaCta')} onPress={() => router.push('/massagista')} />
    </Caixa>
  );
}
