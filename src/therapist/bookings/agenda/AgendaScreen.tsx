import { useRouter } from 'expo-router';
import { View } from 'react-native';
import { AgendaViva } from '@/booking/agenda/AgendaViva';
import { tituloDoDia } from '@/booking/agenda/datas';
import { indiceDoMes } from '@/booking/agenda/mes';
import { useAuth } from '@/core/auth/AuthProvider';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useOpcaoDeRecebimento } from '@/marketplace/money/dinheiroDoPerfil';
import { diaFechado } from '@/rules/slots/horario';
import { MINUTE_MS } from '@/rules/time/units';
import { useNow } from '@/ui/activity/useNow';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { Carregando } from '@/ui/data/Carregando';
import { ScreenError } from '@/ui/data/ScreenError';
import { useAsync } from '@/ui/data/useAsync';
import { BareScreen } from '@/ui/screen/BareScreen';
import { HeaderFrame } from '@/ui/screen/HeaderFrame';
import { Screen } from '@/ui/screen/Screen';
import { type DadosDaAgenda, montarAgenda } from './agenda';
import { lerAgendaDoMassagista } from './api';
import { DiaDaAgenda } from './DiaDaAgenda';
import { FaixaASeguir } from './FaixaASeguir';

export function AgendaScreen() {
  const userId = useAuth().user?.id;
  const { data, error, reload } = useAsync((again) => lerAgendaDoMassagista(userId, again), [userId]);

  if (error) {
    return (
      <Screen>
        <ScreenError onRetry={reload} />
      </Screen>
    );
  }

  return (
    <BareScreen>
      <HeaderFrame>
        <BrandHeader />
      </HeaderFrame>
      <View className="flex-1 justify-center px-5 pt-3 pb-24 web:min-h-fit">
        {data ? <AgendaDoMassagista dados={data} /> : <Carregando />}
      </View>
    </BareScreen>
  );
}

function AgendaDoMassagista({ dados }: { dados: DadosDaAgenda }) {
  const router = useRouter();
  const { locale } = useLocaleControl();
  const agenda = montarAgenda(dados, useNow(MINUTE_MS));
  const comum = {
    opcao: useOpcaoDeRecebimento(),
    onAbrirMarcacoes: () => router.push('/massagista/marcacoes'),
    onDefinirDisponibilidade: () => router.push('/massagista/disponibilidade'),
  };

  return (
    <AgendaViva
      // A new month moves the start, and what is open may lie before it.
      key={agenda.desde}
      primeiroMes={indiceDoMes(agenda.desde)}
      contagens={agenda.contagens}
      atencao={agenda.atencao}
      diaFechado={(dia) => !!agenda.janelas && diaFechado(dia, agenda.janelas)}
      tituloDia={(dia) => tituloDoDia(dia, locale)}
      renderDia={(dia) => <DiaDaAgenda {...comum} dia={dia} agenda={agenda} />}
      porBaixo={
        <FaixaASeguir
          {...comum}
          proxima={agenda.proxima}
          porResponder={agenda.porResponder}
          porConfirmar={agenda.porConfirmar}
          semDisponibilidade={agenda.janelas?.size === 0}
          agoraMs={agenda.agoraMs}
        />
      }
    />
  );
}
