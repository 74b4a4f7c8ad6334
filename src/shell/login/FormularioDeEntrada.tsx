import { useEffect } from 'react';
import { Keyboard, View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { AppleSignInButton } from '@/platform/signIn/appleSignIn';
import { useNow } from '@/ui/activity/useNow';
import { Button } from '@/ui/Button';
import { TextField } from '@/ui/form/TextField';
import { Reveal } from '@/ui/motion/Reveal';
import { Pressable } from '@/ui/Pressable';
import { Hairline } from '@/ui/surfaces/Hairline';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { ErroDeEntrada } from '../ErroDeEntrada';
import { OTP_DIGITOS, useEntrada } from './useEntrada';

type Props = {
  /** Scrolls the page to its end, where the fields and their button stand. */
  mostrarFim?: () => void;
};

export function FormularioDeEntrada({ mostrarFim }: Props) {
  const auth = useTranslations('auth');
  const t = useTranslations('nativeAuth');
  const { name } = useTheme();
  const entrada = useEntrada();
  const { busy, enviado } = entrada;

  useEffect(() => {
    const teclado = Keyboard.addListener('keyboardDidShow', () => mostrarFim?.());
    return () => teclado.remove();
  }, [mostrarFim]);

  return (
    <View className="gap-4" onLayout={() => enviado && !entrada.erro && mostrarFim?.()}>
      <ErroDeEntrada texto={entrada.erro} />
      <Reveal delay={180} style={{ gap: 12 }}>
        <AppleSignInButton dark={name === 'dark'} onPress={entrada.comApple} />
        <Button label={auth('form.google')} loading={busy} onPress={entrada.comGoogle} />
      </Reveal>
      <View className="flex-row items-center gap-3">
        <Hairline style={{ flex: 1 }} />
        <Text className="text-muted text-sm">{t('emailFallback')}</Text>
        <Hairline style={{ flex: 1 }} />
      </View>
      <TextField
        label={t('emailLabel')}
        placeholder={t('emailPlaceholder')}
        value={entrada.email}
        onChangeText={entrada.setEmail}
        onSubmitEditing={entrada.submitEmail}
        // Also while the code is being sent, or it could be checked against another address.
        readOnly={enviado || busy}
        inputMode="email"
        autoCapitalize="none"
        autoComplete="email"
        autoCorrect={false}
        enterKeyHint="send"
        className={enviado ? 'bg-surface-2 text-muted' : undefined}
      />
      {enviado && <BlocoDoCodigo entrada={entrada} />}
      <Button
        variant="secondary"
        label={t(enviado ? 'verify' : 'sendCode')}
        loading={busy}
        disabled={!entrada.completo}
        onPress={entrada.submitEmail}
      />
      <Text className="text-center text-muted text-xs">{auth('login.terms')}</Text>
    </View>
  );
}

function BlocoDoCodigo({ entrada }: { entrada: ReturnType<typeof useEntrada> }) {
  const t = useTranslations('nativeAuth');
  const { segundos, desde } = entrada.espera;
  // A clock that is set back ends the wait too, in place of making it hours long. The server still knows what is left.
  const falta = segundos - Math.floor(Math.abs(useNow() - desde) / 1000);
  const aEsperar = falta > 0;

  return (
    <View className="gap-3">
      <Text aria-live="polite" className="text-muted text-sm">
        {t('checkEmail', { email: entrada.email })}
      </Text>
      <TextField
        label={t('codeLabel', { n: OTP_DIGITOS })}
        placeholder={t('codePlaceholder')}
        value={entrada.codigo}
        onChangeText={entrada.setCodigo}
        onSubmitEditing={entrada.submitEmail}
        maxLength={OTP_DIGITOS}
        inputMode="numeric"
        autoComplete="one-time-code"
        autoFocus
        className="min-h-14 text-center font-semibold text-[22px] tracking-[6px]"
      />
      <Pressable
        disabled={aEsperar || entrada.busy}
        hitSlop={12}
        onPress={entrada.reenviar}
        className="self-center"
      >
        <Text
          className={
            aEsperar ? 'text-muted text-sm tabular-nums' : 'font-medium text-primary text-sm underline'
          }
        >
          {aEsperar ? t('reenviarEm', { n: falta }) : t('reenviar')}
        </Text>
      </Pressable>
      {entrada.reenviado && (
        <Text aria-live="polite" className="text-center text-primary text-sm">
          {t('reenviado')}
        </Text>
      )}
    </View>
  );
}
