import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { MORADA_MAX, NOTA_MAX } from '@/rules/bookings/locais';
import { deslocacaoDoPedido } from '@/rules/money/prices';
import { type SessionLocation, seDesloca } from '@/rules/records/booking';
import { ErrorText } from '@/ui/form/ErrorText';
import { Field } from '@/ui/form/Field';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import type { Formulario } from './usePedido';

export function LocalENota({ formulario, taxaDoPerfil }: { formulario: Formulario; taxaDoPerfil: unknown }) {
  const { locais, rascunho, resumo, notaBloqueada, aEnviar, editar } = formulario;
  const t = useTranslations();
  const { tokens } = useTheme();

  return (
    <>
      {locais.map((local) => (
        <LinhaDoLocal
          key={local}
          local={local}
          taxa={deslocacaoDoPedido(resumo.preco, taxaDoPerfil, local)}
          escolhido={local === rascunho.local}
          onPress={() => editar({ local })}
        />
      ))}

      {seDesloca(rascunho.local) && (
        <View className="gap-1.5">
          <Field
            value={rascunho.morada}
            onChangeText={(morada) => editar({ morada })}
            placeholder={t('marcarNativa.moradaPh')}
            aria-label={t('booking.address.label')}
            autoCapitalize="words"
            autoComplete="street-address"
            maxLength={MORADA_MAX}
            readOnly={aEnviar}
          />
          <Text className="text-muted text-xs">
            {t.rich('booking.address.hint', {
              strong: (texto) => <Text className="font-bold">{texto}</Text>,
            })}
          </Text>
        </View>
      )}

      <Field
        multiline
        value={rascunho.nota}
        onChangeText={(nota) => editar({ nota })}
        placeholder={t('marcarNativa.notaPh')}
        aria-label={t('marcarNativa.notaPh')}
        maxLength={NOTA_MAX}
        readOnly={aEnviar}
        className="min-h-20"
      />
      {notaBloqueada && (
        <View className="flex-row items-center gap-2">
          <Icon name="aviso" size={16} color={tokens.danger} />
          <ErrorText className="flex-1">{t('clienteExtra.flash.errContactos')}</ErrorText>
        </View>
      )}
    </>
  );
}

const ICONES = { 'espaco-massagista': 'loja', 'casa-cliente': 'casa', hotel: 'pin' } as const;

interface LinhaDoLocalProps {
  local: SessionLocation;
  taxa: number;
  escolhido: boolean;
  onPress: () => void;
}

function LinhaDoLocal({ local, taxa, escolhido, onPress }: LinhaDoLocalProps) {
  const t = useTranslations('marcarNativa');
  const { tokens } = useTheme();
  const nome = t(`localOpc.${local}`);
  const extra = taxa > 0 ? `+${taxa} €` : null;

  return (
    <Pressable
      aria-label={extra ? `${nome}, ${t('deslocacao')} ${extra}` : nome}
      aria-selected={escolhido}
      escala={0.99}
      onPress={onPress}
      className={cn(
        'min-h-12 flex-row items-center gap-3 overflow-hidden rounded-tile border px-3.5',
        escolhido ? 'border-primary bg-primary-tint' : 'border-line bg-surface',
      )}
    >
      <Icon name={ICONES[local]} size={18} color={escolhido ? tokens.primaryInk : tokens.muted} />
      <Text className={cn('flex-1 text-body', escolhido && 'font-semibold text-primary-ink')}>{nome}</Text>
      {extra && <Text className="font-medium text-muted text-sm">{extra}</Text>}
    </Pressable>
  );
}
