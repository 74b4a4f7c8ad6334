import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { nomeCompletoValido } from '@/rules/text/nomes';
import { Button } from '@/ui/Button';
import { TextoComDidit } from '@/ui/badges/didit';
import { Card } from '@/ui/Card';
import { TextField } from '@/ui/form/TextField';
import { Text } from '@/ui/Text';

type PassoProps = { aGuardar: boolean; aoVoltar: () => void };

/** A client gives the real name that the therapists of their bookings will see. */
export function ConfirmarNome({
  nomeInicial,
  aoConfirmar,
  ...passo
}: PassoProps & { nomeInicial: string; aoConfirmar: (nome: string) => void }) {
  const t = useTranslations('identidadeCliente');
  const cliente = useTranslations('auth.role.cliente');
  const [nome, setNome] = useState(nomeInicial);
  const [invalido, setInvalido] = useState(false);

  function confirmarNome() {
    if (nomeCompletoValido(nome)) aoConfirmar(nome);
    else setInvalido(true);
  }

  return (
    <Confirmacao
      {...passo}
      titulo={t('nomeTitulo')}
      porque={t('nomePorque')}
      nota={cliente('depois')}
      botao={cliente('continuar')}
      aoConfirmar={confirmarNome}
    >
      <TextField
        label={t('nomeCampo')}
        hint={t('nomeAssim')}
        error={invalido ? t('nomeInvalido') : null}
        value={nome}
        onChangeText={(texto) => {
          setNome(texto);
          setInvalido(false);
        }}
        onSubmitEditing={confirmarNome}
        autoCapitalize="words"
        autoComplete="name"
        textContentType="name"
        enterKeyHint="done"
      />
    </Confirmacao>
  );
}

/** A therapist learns what will be asked of them before taking the role. */
export function ConfirmarMassagista(props: PassoProps & { aoConfirmar: () => void }) {
  const t = useTranslations('auth.role.confirm');

  return (
    <Confirmacao
      {...props}
      titulo={t('title')}
      porque={t('lead')}
      nota={t('permanent')}
      botao={t('confirmButton')}
    >
      <Ponto texto={t('kyc')} />
      <Ponto texto={t('cert')} />
      <Ponto texto={t('pay')} />
    </Confirmacao>
  );
}

function Ponto({ texto }: { texto: string }) {
  return (
    <View className="flex-row items-start gap-2.5">
      <View className="mt-2.25 size-1.5 rounded-full bg-primary" />
      <TextoComDidit texto={texto} className="flex-1 text-body leading-6" />
    </View>
  );
}

type ConfirmacaoProps = PassoProps & {
  titulo: string;
  porque: string;
  nota: string;
  botao: string;
  aoConfirmar: () => void;
  children: ReactNode;
};

function Confirmacao({
  titulo,
  porque,
  nota,
  botao,
  aGuardar,
  aoConfirmar,
  aoVoltar,
  children,
}: ConfirmacaoProps) {
  const t = useTranslations('auth.role.confirm');

  return (
    <Card espaco="largo">
      <Text role="heading" aria-level={2} className="font-display text-lg">
        {titulo}
      </Text>
      <Text className="text-muted text-sm">{porque}</Text>
      {children}
      <Text className="text-caption text-muted">{nota}</Text>
      <View className="gap-1 pt-1">
        <Button label={botao} tato="forte" loading={aGuardar} onPress={aoConfirmar} />
        <Button label={t('back')} variant="ghost" disabled={aGuardar} onPress={aoVoltar} />
      </View>
    </Card>
  );
}
