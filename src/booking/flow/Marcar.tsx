import { useLocalSearchParams, useRouter } from 'expo-router';
import { useTranslations } from '@/core/i18n/useTranslations';
import { DeclararGenero } from '@/marketplace/audience/DeclararGenero';
import { Button } from '@/ui/Button';
import { EmptyHint } from '@/ui/data/EmptyHint';
import { type AsyncState, useAsync } from '@/ui/data/useAsync';
import { whenLoaded } from '@/ui/data/whenLoaded';
import { Screen } from '@/ui/screen/Screen';
import { TopBar } from '@/ui/screen/TopBar';
import { MarcarPeloDia } from '../picker/MarcarPeloDia';
import { agruparServicos } from '../picker/vagas';
import { lerDadosDaMarcacao } from './api';
import { Confirmacao } from './Confirmacao';
import { FormularioDoPedido } from './FormularioDoPedido';
import type { DadosDaMarcacao } from './pedido';
import { QuemAtende } from './QuemAtende';
import { usePedido } from './usePedido';
import type { Abertura } from './useRascunho';

type Parametros = Abertura & { id: string };

/** The route stays mounted inside its tab, and each press that leads here opens it anew. */
export function Marcar() {
  const parametros = useLocalSearchParams<Parametros>();
  return <Visita key={JSON.stringify(parametros)} parametros={parametros} />;
}

function Visita({ parametros }: { parametros: Parametros }) {
  const t = useTranslations();
  const router = useRouter();
  const estado = useAsync(() => lerDadosDaMarcacao(parametros.id), [parametros.id]);
  const topo = <TopBar title={t('marcarNativa.titulo')} />;

  if (estado.data?.services.length)
    return <Pedido parametros={parametros} dados={estado.data} estado={estado} />;

  return (
    <Screen cabecalho={topo} aoRefrescar={estado.refresh} aRefrescar={estado.refreshing}>
      {whenLoaded(estado, ({ m }) => (
        <>
          {m ? (
            <EmptyHint
              icon="calendario"
              title={t('booking.noServices.title')}
              body={t('booking.noServices.body')}
            />
          ) : (
            <EmptyHint icon="procurar" title={t('perfil.naoEncontrado')} />
          )}
          <Button label={t('booking.noServices.action')} onPress={() => router.push('/cliente/procurar')} />
        </>
      ))}
    </Screen>
  );
}

interface PedidoProps {
  parametros: Parametros;
  dados: DadosDaMarcacao;
  estado: AsyncState<DadosDaMarcacao>;
}

function Pedido({ parametros: { id, ...abertura }, dados, estado }: PedidoProps) {
  const t = useTranslations('marcarNativa');
  const { textos, confirmacao, partida, escolher, alterar, formulario, genero } = usePedido(
    id,
    abertura,
    dados,
    estado.revalidate,
  );
  const { service, duration, date } = partida;

  if (confirmacao) return <Confirmacao {...confirmacao} textos={textos} />;

  if (formulario) {
    return (
      <>
        <FormularioDoPedido
          formulario={formulario}
          m={dados.m}
          pagasDepois={textos.pagasDepois}
          recarga={estado}
          onAlterar={alterar}
        />
        <DeclararGenero {...genero} />
      </>
    );
  }

  return (
    <Screen scroll={false} cabecalho={<TopBar title={t('titulo')} />}>
      {dados.m && <QuemAtende m={dados.m} size={40} />}
      <MarcarPeloDia
        grupos={agruparServicos(dados.services)}
        windows={dados.windows}
        busyList={dados.busyList}
        nome={textos.primeiroNome}
        preferido={service && duration ? { service, duration: Number(duration) } : null}
        diaPedido={date ?? null}
        tema={dados.m?.calendar_theme ?? null}
        onEscolher={escolher}
      />
    </Screen>
  );
}
