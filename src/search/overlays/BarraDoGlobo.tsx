import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import type { EntradaDoIndice } from '@/globe/zones/indiceDeProcura';
import { useLiveAnnouncement } from '@/platform/accessibility/screenReader';
import { Field } from '@/ui/form/Field';
import { Icon } from '@/ui/icons/Icon';
import { Pressable, type PressableProps } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { emLinha } from '../zone/frases';
import { SOMBRA_DE_LISTA, VIDRO } from './vidro';

export interface BarraDoGloboProps {
  texto: string;
  sugestoes: readonly EntradaDoIndice[];
  onTexto: (texto: string) => void;
  onProcurar: () => void;
  onEscolher: (entrada: EntradaDoIndice) => void;
  /** For the field and for each suggestion: in a browser, a press or the tab key moves the focus there. */
  onFoco: () => void;
  onSair: () => void;
}

function Sugestao({ entrada, ...toque }: PressableProps & { entrada: EntradaDoIndice }) {
  const t = useTranslations('globoFolha');
  const { nome, tipo, pai, pessoas } = entrada;
  return (
    <Pressable {...toque} escala={1} className="min-h-11 flex-row items-center gap-3 px-4">
      <Text numberOfLines={1} className="flex-1 font-semibold text-sm">
        {nome}
      </Text>
      <Text className="text-muted text-xs">
        {emLinha(t(`tipo.${tipo}`), tipo === 'concelho' ? pai : pessoas)}
      </Text>
    </Pressable>
  );
}

export function BarraDoGlobo({
  texto,
  sugestoes,
  onTexto,
  onProcurar,
  onEscolher,
  onFoco,
  onSair,
}: BarraDoGloboProps) {
  const t = useTranslations('globoProcura');
  const { tokens } = useTheme();
  useLiveAnnouncement(sugestoes[0]?.nome);

  return (
    <View className="absolute inset-x-3 top-3 gap-1.5">
      <View>
        <Field
          value={texto}
          aria-label={t('procurarAria')}
          placeholder={t('procurar')}
          enterKeyHint="search"
          autoCorrect={false}
          onChangeText={onTexto}
          onSubmitEditing={onProcurar}
          onFocus={onFoco}
          onBlur={onSair}
          className={cn(VIDRO, 'h-11 min-h-11 rounded-full px-9.5 text-[15px]')}
        />
        <View pointerEvents="none" className="absolute inset-y-0 start-3.5 justify-center">
          <Icon name="procurar" size={18} color={tokens.muted} />
        </View>
      </View>
      {sugestoes.length > 0 && (
        <View
          role="list"
          aria-live="polite"
          className="overflow-hidden rounded-2xl border border-line bg-surface"
          style={SOMBRA_DE_LISTA}
        >
          {sugestoes.map((entrada, k) => (
            <View
              key={`${entrada.tipo}|${entrada.pai}|${entrada.nome}`}
              role="listitem"
              className={cn(k > 0 && 'border-line border-t')}
            >
              <Sugestao
                entrada={entrada}
                onPress={() => onEscolher(entrada)}
                onFocus={onFoco}
                onBlur={onSair}
              />
            </View>
          ))}
        </View>
      )}
    </View>
  );
}
