import { FlashList } from '@shopify/flash-list';
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import { EmptyHint } from '@/ui/data/EmptyHint';
import { SectionTitle } from '@/ui/SectionTitle';
import { BareScreen, WITH_INPUTS } from '@/ui/screen/BareScreen';
import { SCREEN_GUTTER } from '@/ui/screen/recuo';
import { TopBar } from '@/ui/screen/TopBar';
import { useRefrescar } from '@/ui/screen/useRefrescar';
import { Text } from '@/ui/Text';
import { RESPIRO_INFERIOR_PT } from '@/ui/theme/scales';
import { DEGRAUS } from '../kit/degraus';
import { quandoLido } from '../kit/quandoLido';
import { useRelogioDoAdmin } from '../kit/useRelogioDoAdmin';
import { CartaoDaConta } from './CartaoDaConta';
import { type GrupoDeContas, linhasDosUtilizadores, semResultados } from './lista';
import { TopoDasContas } from './TopoDasContas';
import { useAcoesDasContas } from './useAcoesDasContas';
import { useContas } from './useContas';

export function AdminUtilizadores() {
  const params = useLocalSearchParams<{ porta?: string }>();
  const [porta, setPorta] = useState(DEGRAUS.find((degrau) => degrau === params.porta) ?? null);
  const [procura, setProcura] = useState('');
  const filtro = { porta, procura };
  const contas = useContas(filtro);
  const { todas, reply } = contas;
  const acoes = useAcoesDasContas(contas.revalidate);
  const refreshControl = useRefrescar(contas);
  const agora = useRelogioDoAdmin();

  return (
    <BareScreen>
      <TopBar title="Utilizadores" />
      <FlashList
        data={reply && linhasDosUtilizadores(reply, filtro)}
        keyExtractor={({ id }) => id}
        getItemType={(linha) => ('titulo' in linha ? 'grupo' : 'conta')}
        renderItem={({ item }) =>
          'titulo' in item ? (
            cabecalhoDoGrupo(item)
          ) : (
            <CartaoDaConta user={item} acoes={acoes} agora={agora} />
          )
        }
        ListHeaderComponent={
          <TopoDasContas
            todas={todas}
            reply={reply}
            filtro={filtro}
            onProcura={setProcura}
            onPorta={setPorta}
          />
        }
        ListEmptyComponent={
          <View>
            {quandoLido(contas.leitura, () => (
              <EmptyHint icon="pessoa" {...semResultados(filtro)} />
            ))}
          </View>
        }
        // Following a card to its new place would scroll the search field away while typing.
        maintainVisibleContentPosition={{ disabled: true }}
        contentContainerStyle={{ paddingHorizontal: SCREEN_GUTTER, paddingBottom: RESPIRO_INFERIOR_PT }}
        {...WITH_INPUTS}
        refreshControl={refreshControl}
      />
    </BareScreen>
  );
}

function cabecalhoDoGrupo({ titulo, contagem, dica }: GrupoDeContas) {
  return (
    <View className="pt-4 pb-3">
      <SectionTitle hint={dica} right={<Text className="font-medium text-muted text-sm">{contagem}</Text>}>
        {titulo}
      </SectionTitle>
    </View>
  );
}
