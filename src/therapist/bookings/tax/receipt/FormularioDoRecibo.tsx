import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { share } from '@/platform/share';
import { Button } from '@/ui/Button';
import { Card } from '@/ui/Card';
import { TextField } from '@/ui/form/TextField';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { type CamposDoRecibo, type SessaoDoRecibo, textoDoRecibo, textosDaSessao } from './sessaoDoRecibo';

interface FormularioDoReciboProps {
  sessao: SessaoDoRecibo;
  campos: CamposDoRecibo;
  onEscrever: (campo: keyof CamposDoRecibo, texto: string) => void;
}

export function FormularioDoRecibo({ sessao, campos, onEscrever }: FormularioDoReciboProps) {
  const t = useTranslations('massagistaFiscalidade');
  const { locale } = useLocaleControl();
  const { data, descricao, valor } = textosDaSessao(sessao, t, locale);
  const ligar = (campo: keyof CamposDoRecibo) => ({
    value: campos[campo],
    onChangeText: (texto: string) => onEscrever(campo, texto),
  });

  return (
    <>
      <Card respiro="largo">
        <SectionTitle variant="overline" hint={t('recibo.naoERecibo')}>
          {t('recibo.titulo')}
        </SectionTitle>
        <TextField label={t('recibo.teuNome')} autoCapitalize="words" {...ligar('nome')} />
        <TextField label={t('recibo.teuNif')} keyboardType="number-pad" {...ligar('nif')} />
        <TextField label={t('recibo.nomeCliente')} autoCapitalize="words" {...ligar('cliente')} />
        <TextField
          label={t('recibo.nifClienteOpcional')}
          keyboardType="number-pad"
          {...ligar('nifCliente')}
        />
        <TextField label={t('recibo.descricao')} placeholder={descricao} {...ligar('descricao')} />
        <View className="gap-2 border-line border-t pt-3">
          <Dado rotulo={t('recibo.dataServico')} valor={data} />
          <Dado rotulo={t('recibo.valor')} valor={valor} forte />
        </View>
      </Card>
      <Button
        label={t('recibo.partilhar')}
        onPress={() => share({ message: textoDoRecibo(sessao, campos, t, locale) })}
      />
    </>
  );
}

function Dado({ rotulo, valor, forte }: { rotulo: string; valor: string; forte?: boolean }) {
  const { isRtl } = useLocaleControl();

  return (
    <View className="flex-row justify-between gap-4">
      <Text className="text-muted text-sm">{rotulo}</Text>
      {/* A phone mirrors "right" by itself in a right-to-left layout; a browser does not. */}
      <Text className={cn('shrink text-right text-sm', isRtl && 'web:text-left', forte && 'font-semibold')}>
        {valor}
      </Text>
    </View>
  );
}
