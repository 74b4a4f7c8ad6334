/*
 * Shows the panel of corrections that opens under an account's card. It offers a fresh identity
 * check to therapists who are not yet approved, and then the changes of role. It sends nothing
 * itself: each press goes to `acoes`, which talks to the server, and the spinners come from the
 * list of actions running for this id.
 */
import { View } from 'react-native';
import { FRASE_DO_BLOQUEIO } from '@/rules/therapist/sentences/papel';
import { Button } from '@/ui/Button';
import { Caixa } from '@/ui/Caixa';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import { nomeDe } from './conta';
import type { AdminUtilizadorItem } from './replies';
import type { AcoesDasContas } from './useAcoesDasContas';

export function OpcoesDaConta({ user, acoes }: { user: AdminUtilizadorItem; acoes: AcoesDasContas }) {
  const nome = nomeDe(user);
  const emCurso = acoes.emCurso(user.id);
  // `para` is the role that the account would end up with, where null means that it has to choose
  // again. `as const` keeps each `acao` a literal, as `corrigirPapel` requires.
  const correcoes = [
    { acao: 'makeClient', para: 'cliente', label: 'Passar a cliente', rotulo: `Passar ${nome} a cliente` },
    {
      acao: 'makeMassagista',
      para: 'massagista',
      label: 'Passar a massagista',
      rotulo: `Passar ${nome} a massagista`,
    },
    {
      acao: 'resetRole',
      para: null,
      label: 'Voltar a perguntar',
      rotulo: `Fazer ${nome} voltar a escolher o papel`,
    },
  ] as const;

  // A blocked role shows its reason in place of the buttons. Otherwise the change that would alter
  // nothing is dropped: a client sees "Passar a massagista" and "Voltar a perguntar", while an
  // account with no role sees the first two, since null equals null. Only the reset has a null
  // `para`, and so the danger style.
  return (
    <Caixa tom="fundo" espaco="justo" respiro="justo">
      {user.role === 'massagista' && user.kycStatus !== 'approved' && (
        <View className="gap-2 pb-2">
          <Button
            variant="secondary"
            label="Perguntar à Didit"
            rotulo={`Perguntar à Didit pela identidade de ${nome}`}
            loading={emCurso.includes('resyncKyc')}
            onPress={() => acoes.perguntarADidit(user)}
          />
          <Text className="text-muted text-xs">
            A Didit avisa-nos por webhook quando decide, mas esse aviso já se perdeu uma vez e uma massagista
            ficou 9 dias aprovada sem nós sabermos. Isto vai perguntar diretamente e corrigir o estado.
          </Text>
        </View>
      )}
      <SectionTitle variant="overline" hint="Só para quem escolheu a ponta errada no registo.">
        Corrigir papel
      </SectionTitle>
      {user.bloqueioDoPapel ? (
        <Text className="text-sm">{FRASE_DO_BLOQUEIO[user.bloqueioDoPapel]}</Text>
      ) : (
        correcoes
          .filter(({ para }) => para !== user.role)
          .map(({ acao, para, ...textos }) => (
            <Button
              key={acao}
              {...textos}
              variant={para ? 'secondary' : 'danger'}
              loading={emCurso.includes(acao)}
              onPress={() => acoes.corrigirPapel(user, acao)}
            />
          ))
      )}
    </Caixa>
  );
}
