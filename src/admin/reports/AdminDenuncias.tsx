import { useState } from 'react';
import { View } from 'react-native';
import { EmptyHint } from '@/ui/data/EmptyHint';
import { FichaDeEscolha } from '@/ui/form/FichaDeEscolha';
import { BareScreen } from '@/ui/screen/BareScreen';
import { ScreenList } from '@/ui/screen/ScreenList';
import { TopBar } from '@/ui/screen/TopBar';
import { CabecalhoDoAdmin } from '../kit/CabecalhoDoAdmin';
import { quandoLido } from '../kit/quandoLido';
import { useRelogioDoAdmin } from '../kit/useRelogioDoAdmin';
import { DenunciaAberta, DenunciaTratada } from './cartoes';
import type { ListaDeDenuncias } from './replies';
import { resumoDasAbertas } from './textos';
import { useDenuncias } from './useDenuncias';

const LISTAS = {
  abertas: {
    nome: 'Por tratar',
    Cartao: DenunciaAberta,
    vazia: { title: 'Sem denúncias por tratar', body: 'Não há casos por analisar. Está tudo tratado.' },
  },
  tratadas: {
    nome: 'Tratadas',
    Cartao: DenunciaTratada,
    vazia: {
      title: 'Ainda nenhuma tratada',
      body: 'Quando fechares uma denúncia, ela aparece aqui, com quem a fechou e quando.',
    },
  },
};

export function AdminDenuncias() {
  const [lista, setLista] = useState<ListaDeDenuncias>('abertas');
  const { leitura, casoDe } = useDenuncias(lista);
  const agora = useRelogioDoAdmin();
  const { nome, Cartao, vazia } = LISTAS[lista];
  const abertas = lista === 'abertas' ? leitura.data?.filter((denuncia) => !casoDe(denuncia).pendente) : null;

  const cabeca = (
    <>
      <CabecalhoDoAdmin
        titulo={abertas ? `${abertas.length || 'Nada'} por tratar` : nome}
        resumo={abertas && resumoDasAbertas(abertas, agora)}
      />
      <View role="radiogroup" aria-label="Que denúncias ver" className="flex-row gap-2">
        {(['abertas', 'tratadas'] as const).map((opcao) => (
          <FichaDeEscolha
            key={opcao}
            rotulo={LISTAS[opcao].nome}
            escolhida={opcao === lista}
            onEscolher={() => setLista(opcao)}
          />
        ))}
      </View>
      {quandoLido(leitura, (denuncias) => denuncias.length === 0 && <EmptyHint icon="visto" {...vazia} />)}
    </>
  );

  return (
    <BareScreen>
      <TopBar title="Denúncias" />
      <ScreenList
        state={leitura}
        header={cabeca}
        data={leitura.data ?? []}
        renderItem={({ item }) => (
          <View className="pt-5">
            <Cartao denuncia={item} caso={casoDe(item)} agora={agora} />
          </View>
        )}
      />
    </BareScreen>
  );
}
