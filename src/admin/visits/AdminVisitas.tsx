/*
 * Shows the admin how many people reached the site, how many went on to sign up, and from where
 * and to which page they came. One read feeds the whole screen: its reply is spread into the
 * totals, and its lists go to the daily view and to two tables of the same shape. The heading and
 * the closing note stand outside the part that needs the data.
 */
import { View } from 'react-native';
import { Card } from '@/ui/Card';
import { useAsync } from '@/ui/data/useAsync';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import { CabecalhoDoAdmin } from '../kit/CabecalhoDoAdmin';
import { EcraDeAdmin } from '../kit/EcraDeAdmin';
import { quandoLido } from '../kit/quandoLido';
import { lerVisitas } from './api';
import { DiaADia } from './DiaADia';
import { type AdminVisitasReply, type ContagemDeVisitas, DIAS_DAS_CHEGADAS } from './replies';

export function AdminVisitas() {
  // The same reading goes to the screen's frame and to `quandoLido`, so both follow one request.
  const leitura = useAsync(lerVisitas);

  // Zero pages is taken as no data yet, and one card of explanation replaces the totals, the days
  // and the tables.
  return (
    <EcraDeAdmin titulo="Admin" leitura={leitura}>
      <CabecalhoDoAdmin titulo="Chegadas">
        Quantas pessoas chegam ao site — incluindo as que se vão embora sem criar conta, que o contador de
        utilizadores nunca vê. Últimos {DIAS_DAS_CHEGADAS} dias. Sem cookies e sem nada que identifique
        alguém: só contagens.
      </CabecalhoDoAdmin>
      {quandoLido(leitura, (visitas) =>
        visitas.totalPaginas ? (
          <>
            <Totais {...visitas} />
            {/* The only tab stop here, without which a keyboard could not scroll the page. */}
            <View role="group" aria-label="Dia a dia" tabIndex={0} className="gap-3">
              <SectionTitle>Dia a dia</SectionTitle>
              <DiaADia dias={visitas.dias} />
            </View>
            <Tabela titulo="De onde vêm" linhas={visitas.origens} />
            <Tabela titulo="Onde chegam" linhas={visitas.caminhos} />
          </>
        ) : (
          <Card>
            <Text className="text-muted text-sm">
              Ainda não há nada para mostrar. Os primeiros números aparecem à medida que as pessoas forem
              chegando.
            </Text>
          </Card>
        ),
      )}
      <Text className="text-muted text-xs">
        Robôs não contam — incluindo o facebookexternalhit, que visita o link sempre que alguém o partilha. Se
        contasse, cada publicação inventava visitas que nunca existiram.
      </Text>
    </EcraDeAdmin>
  );
}

/**
 * Three of the counts default to zero, so a reply without them shows 0 rather than a blank.
 */
function Totais({
  totalChegadas = 0,
  totalPaginas,
  totalRegistos = 0,
  chegaramAoLogin = 0,
}: AdminVisitasReply) {
  // Without arrivals there is nothing to divide by, so the result is false and no note is shown.
  // With 40 arrivals and 3 accounts, 7.5 rounds to "8% de quem chegou".
  const conversao =
    totalChegadas > 0 && `${Math.round((100 * totalRegistos) / totalChegadas)}% de quem chegou`;
  // `nota` is optional: the middle figure has none, and the last loses its own when there were no
  // arrivals.
  const totais = [
    { rotulo: 'Chegaram', valor: totalChegadas, nota: `${totalPaginas} páginas` },
    { rotulo: 'Foram ao registo', valor: chegaramAoLogin },
    { rotulo: 'Criaram conta', valor: totalRegistos, nota: conversao },
  ];

  // `accessible` makes each card a single stop for a screen reader, so that the label, number and
  // note are heard together.
  return (
    <View className="flex-row gap-1.5">
      {totais.map(({ rotulo, valor, nota }) => (
        <View key={rotulo} accessible className="flex-1">
          <Card enche espaco="justo" respiro="colado">
            <Text className="text-2xs text-muted tracking-tighter">{rotulo}</Text>
            <Text className="font-display-bold text-2xl tabular-nums">{valor}</Text>
            {nota ? <Text className="text-2xs text-muted">{nota}</Text> : null}
          </Card>
        </View>
      ))}
    </View>
  );
}

/**
 * Each row is a pair of label and count, shown in the order received. The label is also the key,
 * so it must not repeat within a table. Long labels are cut to one line, which keeps the count
 * visible beside them, and an empty list says "Nada ainda." rather than leaving a bare card.
 */
function Tabela({ titulo, linhas }: { titulo: string; linhas: ContagemDeVisitas[] }) {
  return (
    <View className="gap-3">
      <SectionTitle>{titulo}</SectionTitle>
      <Card respiro="justo">
        {linhas.length === 0 && <Text className="text-muted text-sm">Nada ainda.</Text>}
        {linhas.map(([rotulo, n]) => (
          <View key={rotulo} accessible className="flex-row gap-3">
            <Text numberOfLines={1} className="flex-1 text-muted text-sm">
              {rotulo}
            </Text>
            <Text className="font-semibold text-sm tabular-nums">{n}</Text>
          </View>
        ))}
      </Card>
    </View>
  );
}
