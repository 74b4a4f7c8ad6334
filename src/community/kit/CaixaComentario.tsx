import { View } from 'react-native';
import { LIMITES_DA_ESCRITA } from '@/rules/community/limites';
import { Carregando } from '@/ui/data/Carregando';
import { Field } from '@/ui/form/Field';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';

interface CaixaComentarioProps {
  valor: string;
  /** The kind of text, which sets how long it may be. */
  limite: keyof typeof LIMITES_DA_ESCRITA;
  aoEscrever: (texto: string) => void;
  aoEnviar: () => unknown;
  ocupado?: boolean;
  placeholder: string;
  rotuloEnviar: string;
}

/** The box under a conversation. What is sent, and when the box empties, is up to the caller. */
export function CaixaComentario({
  valor,
  limite,
  aoEscrever,
  aoEnviar,
  ocupado = false,
  placeholder,
  rotuloEnviar,
}: CaixaComentarioProps) {
  const { tokens } = useTheme();
  const inativo = ocupado || !valor.trim();

  return (
    <View className="flex-row items-center gap-2">
      <Field
        multiline
        value={valor}
        onChangeText={aoEscrever}
        maxLength={LIMITES_DA_ESCRITA[limite].max}
        placeholder={placeholder}
        aria-label={placeholder}
        className="web:field-sizing-content max-h-27 min-h-11 min-w-0 flex-1 rounded-3xl border-line py-2.75 text-[15px]"
      />
      <Pressable
        aria-label={rotuloEnviar}
        aria-busy={ocupado}
        disabled={inativo}
        onPress={() => aoEnviar()}
        className={cn(
          'size-11 items-center justify-center rounded-full',
          inativo ? 'bg-surface-2 opacity-45' : 'bg-primary',
        )}
      >
        {ocupado ? (
          <Carregando size="small" color={tokens.onPrimary} />
        ) : (
          <Icon name="enviar" size={18} color={inativo ? tokens.muted : tokens.onPrimary} />
        )}
      </Pressable>
    </View>
  );
}
