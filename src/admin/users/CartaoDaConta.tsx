/*
 * Draws one account as a card in the admin's list: name and pills, a therapist's progress, a line
 * of facts, and the actions that apply. The card holds no state of its own. Which card is open and
 * which requests are running are looked up in `acoes` by the account's id, so a card that is
 * reused for another account shows that account's state. The rest is worked out from `user` on
 * each render.
 */
import { View } from 'react-native';
import { eMassagistaVivo, estaViva, porLembrar, portasDe } from '@/rules/therapist/porLembrar';
import { PASSO_CURTO, PASSOS_ORDEM } from '@/rules/therapist/sentences/portas';
import { situacaoDoMassagista } from '@/rules/therapist/sentences/situacaoDoMassagista';
import { Caixa } from '@/ui/Caixa';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { NomeDaPessoa } from '../kit/NomeDaPessoa';
import { linhaDaConta, linhaDaPerseguicao, nomeDe } from './conta';
import { OpcoesDaConta } from './OpcoesDaConta';
import { Pills } from './Pills';
import type { AdminUtilizadorItem } from './replies';
import type { AcoesDasContas } from './useAcoesDasContas';

type Props = { user: AdminUtilizadorItem; acoes: AcoesDasContas };

/**
 * `agora` is kept out of Props because only the line of facts needs a clock, while Acoes takes
 * Props as they are.
 */
export function CartaoDaConta({ user, acoes, agora }: Props & { agora: number }) {
  const nome = nomeDe(user);
  // Decides two things: whether the progress row appears and, together with `temPagina`, whether
  // the name receives the id of a page to open. Otherwise it receives null.
  const massagista = eMassagistaVivo(user);

  return (
    <Caixa respiro="justo" style={{ marginBottom: 10 }}>
      <View className="flex-row flex-wrap items-center gap-x-2 gap-y-1">
        <NomeDaPessoa
          nome={nome}
          massagistaId={massagista && user.temPagina ? user.id : null}
          rotulo={`${nome}. Abre a página como o cliente a vê`}
        />
        <Pills user={user} />
      </View>
      {massagista && <Entrada user={user} />}
      <Text numberOfLines={2} className="text-muted text-xs">
        {linhaDaConta(user, agora)}
      </Text>
      <Acoes user={user} acoes={acoes} />
    </Caixa>
  );
}

function Entrada({ user }: Pick<Props, 'user'>) {
  const { texto, tom } = situacaoDoMassagista(portasDe(user));
  // The dots tell done from missing by colour alone, so the same state is spelt out here as the
  // label of the whole row, in the order in which the dots are drawn.
  const falado = PASSOS_ORDEM.map(
    (porta) => `${PASSO_CURTO[porta]} ${user.passos[porta] ? 'feito' : 'por fazer'}`,
  );

  return (
    <View className="flex-row gap-2">
      <View accessible role="img" aria-label={falado.join(', ')} className="h-5 flex-row items-center gap-1">
        {PASSOS_ORDEM.map((porta) => (
          <View
            key={porta}
            className={cn(
              'size-2.5 rounded-full border',
              user.passos[porta] ? 'border-accent bg-accent' : 'border-line-input',
            )}
          />
        ))}
      </View>
      <Text className={cn('flex-1 text-sm', tom === 'bom' && 'text-accent-ink')}>{texto}</Text>
    </View>
  );
}

function Acoes({ user, acoes }: Props) {
  const { tokens } = useTheme();
  const temLembrete = porLembrar(user).length > 0;
  // Administrators and accounts that are no longer living get no options, so their role cannot be
  // changed from this card.
  const temOpcoes = estaViva(user) && !user.isAdmin;
  // Without this return, an account with nothing to do would still show the top border and an
  // empty row.
  if (!temLembrete && !temOpcoes) return null;
  // `temOpcoes` is part of the test because the open id outlives a reload: if the account has
  // since lost its options, the panel must not stay open.
  const aberta = temOpcoes && acoes.aberta === user.id;
  const aLembrar = acoes.emCurso(user.id).includes('lembrarPassos');

  // With only the options button showing, the negative margin takes up the space under the row. An
  // open panel or a reminder keeps the normal spacing.
  return (
    <View className={cn('gap-1 border-line border-t', !aberta && !temLembrete && '-mb-4')}>
      {temLembrete && <Text className="pt-2 pb-1 text-muted text-xs">{linhaDaPerseguicao(user)}</Text>}
      <View className="flex-row items-center">
        {temLembrete && (
          <Pressable
            aria-label={`Lembrar ${nomeDe(user)} do que falta`}
            aria-busy={aLembrar}
            disabled={aLembrar}
            onPress={() => acoes.lembrar(user)}
            className={cn(
              'min-h-11 justify-center rounded-full bg-primary-tint px-5',
              aLembrar && 'opacity-60',
            )}
          >
            <Text className="font-semibold text-primary-ink text-sm">
              {aLembrar ? 'A enviar…' : 'Lembrar'}
            </Text>
          </Pressable>
        )}
        {temOpcoes && (
          <Pressable
            aria-label={`Opções de ${nomeDe(user)}`}
            aria-expanded={aberta}
            semBrilho
            onPress={() => acoes.alternar(user.id)}
            className="ms-auto min-h-11 flex-row items-center gap-1 ps-4"
          >
            <Text className="font-medium text-muted text-sm">{aberta ? 'Fechar opções' : 'Opções'}</Text>
            <View style={{ transform: [{ rotate: aberta ? '-90deg' : '90deg' }] }}>
              <Icon name="seta" size={14} color={tokens.muted} />
            </View>
          </Pressable>
        )}
      </View>
      {aberta && <OpcoesDaConta user={user} acoes={acoes} />}
    </View>
  );
}
