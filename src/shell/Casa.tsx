import { View } from 'react-native';
import { useAuth } from '@/core/auth/AuthProvider';
import { Cracha } from '@/ui/badges/Cracha';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { NavCard } from '@/ui/NavCard';
import { Screen } from '@/ui/screen/Screen';
import { Text } from '@/ui/Text';

/** The home of the house account, which has no role area. Only the team reads it, so it is not translated. */
export function Casa() {
  const { user } = useAuth();

  return (
    <Screen>
      <BrandHeader />
      <View className="gap-2">
        <View className="flex-row items-center gap-3">
          <Text role="heading" className="font-display-bold text-2xl">
            A casa
          </Text>
          <Cracha tom="feito" tamanho="sm" style={{ alignSelf: 'center' }}>
            Quorela
          </Cracha>
        </View>
        <Text className="text-body text-muted">
          Esta conta fala pela Quorela. Não tem agenda nem marcações — tem a Comunidade e o admin.
        </Text>
      </View>
      <View className="gap-3">
        <NavCard
          icon="conversa"
          title="Comunidade"
          subtitle="Escrever na Comunidade, publicar e moderar"
          href="/comunidade"
        />
        <NavCard
          icon="escudo"
          title="Admin"
          subtitle="Certificados, denúncias, utilizadores…"
          href="/admin"
        />
        <NavCard
          icon="grafico"
          title="Chegadas"
          subtitle="Quem chega ao site, com ou sem conta"
          href="/admin/visitas"
        />
        <NavCard
          icon="sino"
          title="Novidades"
          subtitle="O que anunciámos, como as pessoas o veem"
          href="/novidades"
        />
        <NavCard icon="pessoa" title="Conta" subtitle={user?.email || 'Definições e sessão'} href="/conta" />
      </View>
    </Screen>
  );
}
