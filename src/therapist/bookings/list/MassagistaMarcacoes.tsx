import { SectionList, View } from 'react-native';
import { COLUNA_DA_LISTA } from '@/booking/list/ListaDasMarcacoes';
import { AvisoOffline } from '@/booking/offline/AvisoOffline';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useBarraAoRolar } from '@/core/navigation/barra';
import { useInicio } from '@/marketplace/useInicio';
import { caducou } from '@/rules/bookings/windows';
import { saldoDosAjustes } from '@/rules/money/ledger';
import { MINUTE_MS } from '@/rules/time/units';
import { useSectionMove } from '@/ui/activity/useMove';
import { useNow } from '@/ui/activity/useNow';
import { EmptyHint } from '@/ui/data/EmptyHint';
import { whenLoaded } from '@/ui/data/whenLoaded';
import { BareScreen, WITH_INPUTS } from '@/ui/screen/BareScreen';
import { COLUMN } from '@/ui/screen/column';
import { TopBar } from '@/ui/screen/TopBar';
import { useRefrescar } from '@/ui/screen/useRefrescar';
import { Text } from '@/ui/Text';
import { useAcoesDoMassagista } from '../actions/useAcoesDoMassagista';
import { CartaoDoTrabalho } from '../card/CartaoDoTrabalho';
import { LedgerBlock } from '../ledger/LedgerBlock';
import { MarcadorDeAgora, ResumoDeHoje } from './Hoje';
import { seccoesDoMassagista } from './seccoes';
import { useMarcacoes } from './useMarcacoes';

const TITULOS = {
  hoje: 'hoje.titulo',
  porResponder: 'secPorResponder',
  ativas: 'secAtivas',
  historico: 'secHistorico',
} as const;

export function MassagistaMarcacoes() {
  const t = useTranslations('massagistaMarcNativa');
  const barra = useBarraAoRolar();
  const estado = useMarcacoes();
  const refreshControl = useRefrescar(estado);
  const acoes = useAcoesDoMassagista(estado);

  const { rows, ledger } = estado;
  // A load may find that a request has lapsed since the last minute.
  const agoraMs = Math.max(useNow(MINUTE_MS), estado.readAt);
  const { diaEHora } = useInicio(agoraMs);
  const seccoes = seccoesDoMassagista(rows, agoraMs);
  useSectionMove(seccoes);
  const hoje = seccoes.find((seccao) => seccao.key === 'hoje');
  const aceites = rows.filter((m) => m.status === 'accepted' && !caducou(m, agoraMs));

  return (
    <BareScreen wide>
      <TopBar title={t('titulo')} />
      <View style={COLUMN}>
        <AvisoOffline visivel={estado.offline} />
      </View>
      <SectionList
        {...barra}
        sections={seccoes}
        keyExtractor={(item) => item.id}
        stickySectionHeadersEnabled={false}
        {...WITH_INPUTS}
        refreshControl={refreshControl}
        contentContainerStyle={COLUNA_DA_LISTA}
        ItemSeparatorComponent={EntreCartoes}
        ListHeaderComponent={
          hoje || ledger.length > 0 ? (
            <View className="gap-3 pt-3">
              {hoje && <ResumoDeHoje marcacoes={hoje.marcacoes} />}
              {ledger.length > 0 && (
                <LedgerBlock
                  entries={ledger}
                  netCents={saldoDosAjustes(ledger)}
                  marcacoes={rows}
                  quando={diaEHora}
                  onContested={estado.reload}
                />
              )}
            </View>
          ) : undefined
        }
        ListEmptyComponent={
          <View>
            {whenLoaded(estado, () => (
              <EmptyHint icon="calendario" title={t('vazioTitulo')} body={t('vazioCorpo')} />
            ))}
          </View>
        }
        renderSectionHeader={({ section }) => (
          <Text
            role="heading"
            aria-level={2}
            className="pt-5 pb-3 font-semibold text-primary-ink text-xs uppercase tracking-widest"
          >
            {`${t(TITULOS[section.key])} · ${section.marcacoes.length}`}
          </Text>
        )}
        renderItem={({ item }) =>
          item.status === '__now__' ? (
            <MarcadorDeAgora />
          ) : (
            <CartaoDoTrabalho
              m={item}
              extras={estado.extrasDe(item)}
              aceites={aceites}
              agoraMs={agoraMs}
              acoes={acoes}
            />
          )
        }
      />
    </BareScreen>
  );
}

function EntreCartoes() {
  return <View className="h-3" />;
}
