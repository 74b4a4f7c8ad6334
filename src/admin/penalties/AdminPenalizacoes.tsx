import { Caixa } from '@/ui/Caixa';
import { EmptyHint } from '@/ui/data/EmptyHint';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { CabecalhoDoAdmin } from '../kit/CabecalhoDoAdmin';
import { EcraDeAdmin } from '../kit/EcraDeAdmin';
import { quandoLido } from '../kit/quandoLido';
import { NBSP } from '../kit/texto';
import { useRelogioDoAdmin } from '../kit/useRelogioDoAdmin';
import { CartaoDaPenalizacao } from './CartaoDaPenalizacao';
import { usePenalizacoes } from './usePenalizacoes';

export function AdminPenalizacoes() {
  const { tokens } = useTheme();
  const { leitura, emCurso, ultimaDecisao, perguntar } = usePenalizacoes();
  const agora = useRelogioDoAdmin();

  return (
    <EcraDeAdmin titulo="Penalizações" leitura={leitura}>
      <CabecalhoDoAdmin titulo="Penalizações contestadas">
        Cada caso é uma penalização de 1{NBSP}% por recusar uma marcação já paga, que a pessoa contesta. Até
        decidires, fica em espera: não é descontada. Anular retira-a; Manter desconta-a do próximo pagamento.
        Nos dois casos, enviamos-lhe um aviso da decisão.
      </CabecalhoDoAdmin>
      {ultimaDecisao ? (
        <Caixa tom="destaque" linha>
          <Icon name="visto" size={18} color={tokens.primaryInk} />
          <Text aria-live="polite" className="flex-1 font-medium text-primary-ink text-sm">
            {ultimaDecisao}
          </Text>
        </Caixa>
      ) : null}
      {quandoLido(leitura, (items) =>
        items.length === 0 ? (
          <EmptyHint
            icon="visto"
            title="Sem penalizações contestadas"
            body="Não há contestações por analisar. Está tudo tratado."
          />
        ) : (
          items.map((item) => (
            <CartaoDaPenalizacao
              key={item.id}
              item={item}
              agora={agora}
              emCurso={emCurso.actionsOf(item.id)}
              onDecidir={(resolution) => perguntar(item, resolution)}
            />
          ))
        ),
      )}
    </EcraDeAdmin>
  );
}
