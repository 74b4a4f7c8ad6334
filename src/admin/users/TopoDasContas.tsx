/*
 * Draws what stands above the list of accounts: the totals, the warnings about the data, the
 * search field and the choice of door. It is fully controlled: the filter comes in as a prop, and
 * typing or choosing only calls back. Two replies feed it, the full one for the totals and the
 * controls, and the current one for the warnings.
 */
import { View } from 'react-native';
import { Caixa } from '@/ui/Caixa';
import { ErrorText } from '@/ui/form/ErrorText';
import { FichaDeEscolha } from '@/ui/form/FichaDeEscolha';
import { Field } from '@/ui/form/Field';
import { Text } from '@/ui/Text';
import { CabecalhoDoAdmin } from '../kit/CabecalhoDoAdmin';
import type { Degrau, PortaDoFunil } from '../kit/degraus';
import { type Filtro, resumoDasContas } from './lista';
import { type AdminUtilizadoresReply, TETO_DE_CONTAS } from './replies';

interface TopoDasContasProps {
  /** All that was sent: a search changes nothing above its own field, which would move while one types. */
  todas: AdminUtilizadoresReply | null;
  /**
   * The reply on show, which may be the answer to a search. Its failures and its cut are the ones
   * reported.
   */
  reply: AdminUtilizadoresReply | null;
  filtro: Filtro;
  onProcura: (procura: string) => void;
  onPorta: (porta: Degrau | null) => void;
}

export function TopoDasContas({ todas, reply, filtro, onProcura, onPorta }: TopoDasContasProps) {
  // `falhas` may be missing from a reply, and the reply itself is null before the first read. Both
  // count as no failure.
  const falhas = reply?.falhas ?? [];

  // The field and the doors depend on `todas`, not on `reply`: a search that finds nobody must not
  // remove the field in which it was typed. They are left out only while nothing has been read or
  // when there are no accounts at all.
  return (
    <View className="gap-4 pt-6 pb-2">
      <CabecalhoDoAdmin titulo="Contas e onde cada uma está">
        {todas && resumoDasContas(todas.users, filtro)}
      </CabecalhoDoAdmin>
      {falhas.length > 0 && (
        <Caixa tom="perigo">
          <ErrorText>
            {[
              'Estes números estão incompletos — uma leitura falhou:',
              ...falhas.map((falha) => `· ${falha}`),
              'Não decidas nada com base neste ecrã até recarregar sem erro.',
            ].join('\n')}
          </ErrorText>
        </Caixa>
      )}
      {todas && todas.users.length > 0 && (
        <>
          <Field
            aria-label="Procurar conta por nome ou email"
            placeholder="Procurar por nome ou email…"
            autoCapitalize="none"
            autoCorrect={false}
            returnKeyType="search"
            value={filtro.procura}
            onChangeText={onProcura}
          />
          <Portas portas={todas.portas} porta={filtro.porta} onPorta={onPorta} />
        </>
      )}
      {reply?.truncado && (
        <Caixa tom="ouro">
          <Text className="text-sm">
            A lista bateu no teto de {TETO_DE_CONTAS} contas — há contas que não estão aqui e os totais estão
            em baixo.
          </Text>
        </Caixa>
      )}
    </View>
  );
}

type PortasProps = { portas: PortaDoFunil[]; porta: Degrau | null } & Pick<TopoDasContasProps, 'onPorta'>;

function Portas({ portas, porta, onPorta }: PortasProps) {
  if (portas.length === 0) return null;
  return (
    <View
      role="radiogroup"
      aria-label="Mostrar a porta onde estão parados"
      className="flex-row flex-wrap gap-2"
    >
      <FichaDeEscolha rotulo="Todos" escolhida={!porta} onEscolher={() => onPorta(null)} />
      {portas.map(({ degrau, nome, pessoas }) => (
        <FichaDeEscolha
          key={degrau}
          rotulo={`${nome} ${pessoas}`}
          rotuloLeitor={`${nome}: ${pessoas}`}
          escolhida={degrau === porta}
          onEscolher={() => onPorta(degrau)}
        />
      ))}
    </View>
  );
}
