/*
 * Draws the admin landing page from a single read of the counts. The reading goes to the screen
 * wrapper, its data feeds the queues, and the optional operacao part feeds the numbers, the funnel
 * and the public pages. Links to the other admin pages close the screen and appear even when the
 * read fails.
 */
import { View } from 'react-native';
import { Button } from '@/ui/Button';
import { Caixa } from '@/ui/Caixa';
import { useAsync } from '@/ui/data/useAsync';
import { ErrorText } from '@/ui/form/ErrorText';
import { NavCard } from '@/ui/NavCard';
import { SectionTitle } from '@/ui/SectionTitle';
import { CabecalhoDoAdmin } from '../kit/CabecalhoDoAdmin';
import { EcraDeAdmin } from '../kit/EcraDeAdmin';
import { agrupado, plural } from '../kit/texto';
import { lerContagens } from './api';
import { Filas } from './Filas';
import { Funil } from './Funil';
import { NumerosDaOperacao } from './NumerosDaOperacao';
import { Paginas } from './Paginas';

export function AdminIndex() {
  const leitura = useAsync(lerContagens);
  // error and data are tested together below: the error box, with its retry button, appears only
  // when there is no data to show. A failed read that still has data keeps the numbers on screen.
  // In the same way, the queues count as loading only while there is no data.
  const { data, error, loading } = leitura;
  // Undefined before the first answer and with servers that don't send it. The three operation
  // sections and the credits card then stay out, while the queues still work from the older
  // counts.
  const operacao = data?.operacao;
  // Without data the subtitle reads 'As contas, com o estado de cada uma', so no number is claimed
  // before one is known.
  const contas = data ? `${agrupado(data.totalUsers)} ${plural(data.totalUsers, 'conta')}` : 'As contas';

  return (
    <EcraDeAdmin titulo="Admin" leitura={leitura}>
      <CabecalhoDoAdmin titulo="Operação">
        O que espera por ti, onde as pessoas estão presas, e o que o negócio está mesmo a fazer.
      </CabecalhoDoAdmin>
      {error && !data && (
        <Caixa tom="perigo">
          <ErrorText>Não consegui ler os números. Nada do que vês aqui é zero: é «não sei».</ErrorText>
          <Button variant="secondary" label="Tentar de novo" onPress={leitura.reload} />
        </Caixa>
      )}
      <Filas reply={data} aCarregar={loading && !data} />
      {operacao && (
        <>
          <NumerosDaOperacao numeros={operacao.numeros} />
          <Funil funil={operacao.funil} />
          <Paginas paginas={operacao.paginas} />
        </>
      )}
      <View className="gap-3">
        <SectionTitle variant="overline">Ir ver</SectionTitle>
        <NavCard
          icon="pessoa"
          title="Utilizadores"
          subtitle={`${contas}, com o estado de cada uma`}
          href="/admin/utilizadores"
        />
        <NavCard
          icon="grafico"
          title="Chegadas"
          subtitle="Quem chega ao site, com ou sem conta"
          href="/admin/visitas"
        />
        <NavCard
          icon="conversa"
          title="Feedback"
          subtitle="Erros e ideias enviados pelos utilizadores"
          href="/admin/feedback"
        />
        {operacao?.creditosLigados && (
          <NavCard
            icon="medalha"
            title="Créditos de marco"
            subtitle="Emitir crédito a quem atingiu um marco"
            href="/admin/creditos"
          />
        )}
      </View>
    </EcraDeAdmin>
  );
}
