import { router } from 'expo-router';
import { FlatList, View } from 'react-native';
import { MarcaDeFundo } from '@/client/MarcaDeFundo';
import { useAuth } from '@/core/auth/AuthProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { MassagistaCard } from '@/marketplace/card/MassagistaCard';
import { Button } from '@/ui/Button';
import { EmptyHint } from '@/ui/data/EmptyHint';
import { useAsync } from '@/ui/data/useAsync';
import { whenLoaded } from '@/ui/data/whenLoaded';
import { BareScreen } from '@/ui/screen/BareScreen';
import { COLUMN } from '@/ui/screen/column';
import { TopBar } from '@/ui/screen/TopBar';
import { useRefrescar } from '@/ui/screen/useRefrescar';
import { lerGuardados } from './api';

export function Guardados() {
  const t = useTranslations('clienteHome.guardados');
  const guardados = useAsync(lerGuardados, [useAuth().user?.id]);
  const refreshControl = useRefrescar(guardados);

  return (
    <BareScreen wide>
      <TopBar title={t('title')} />
      <FlatList
        data={guardados.data?.massagistas}
        keyExtractor={(m) => m.id}
        renderItem={({ item }) => (
          <View className="pb-4">
            <MassagistaCard m={item} cover={guardados.data?.covers[item.id]} />
          </View>
        )}
        ListEmptyComponent={
          <View>
            {whenLoaded(guardados, () => (
              <SemGuardados />
            ))}
          </View>
        }
        refreshControl={refreshControl}
        contentContainerClassName="px-5 pt-5 pb-32"
        contentContainerStyle={COLUMN}
      />
    </BareScreen>
  );
}

function SemGuardados() {
  const t = useTranslations();

  return (
    <View className="gap-6">
      <View className="absolute top-6 self-center opacity-55">
        <MarcaDeFundo largura={210} />
      </View>
      <EmptyHint
        icon="coracao"
        title={t('clienteHome.guardados.title')}
        body={t('clienteExtra.saved.emptyBody')}
      />
      <Button label={t('clienteExtra.saved.emptyAction')} onPress={() => router.push('/cliente/procurar')} />
    </View>
  );
}
