import { Pressable, View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { MAX_ZONA } from '@/rules/therapist/perfil';
import { Field } from '@/ui/form/Field';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { completarCom, type Lugar } from './lugar';
import { useSugestoes } from './useSugestoes';

interface EscolherLugarProps {
  /** The field's spoken name. */
  rotulo: string;
  valor: string;
  onMuda: (texto: string) => void;
  onEscolhe: (lugar: Lugar) => void;
  marcador: string;
}

/** A field of localities separated by commas, which suggests places for the last one. */
export function EscolherLugar({ rotulo, valor, onMuda, onEscolhe, marcador }: EscolherLugarProps) {
  const t = useTranslations('lugares');
  const { tokens } = useTheme();
  const { sugestoes, aProcurar, sugerirPara, parar } = useSugestoes();

  function digitar(texto: string) {
    onMuda(texto);
    sugerirPara(texto);
  }

  function escolher(lugar: Lugar) {
    onMuda(completarCom(valor, lugar.nome));
    onEscolhe(lugar);
    parar();
  }

  return (
    <View className="gap-1.5">
      <Field
        aria-label={rotulo}
        value={valor}
        onChangeText={digitar}
        maxLength={MAX_ZONA}
        autoCorrect={false}
        placeholder={marcador}
      />
      {aProcurar && sugestoes.length === 0 && <Text className="text-muted text-xs">{t('aProcurar')}</Text>}
      {sugestoes.length > 0 && (
        <View className="overflow-hidden rounded-xl border border-line bg-surface">
          {sugestoes.map((lugar, index) => (
            <Pressable
              key={`${lugar.nomeNorm}:${lugar.osmId ?? index}`}
              role="button"
              onPress={() => escolher(lugar)}
              className={cn(
                'min-h-12 flex-row items-center gap-3 px-3.5 py-2 active:bg-surface-2',
                index > 0 && 'border-line border-t',
              )}
            >
              <Icon name="pin" size={16} color={tokens.muted} />
              <View className="flex-1">
                <Text className="font-medium text-body">{lugar.nome}</Text>
                {lugar.contexto ? <Text className="text-muted text-xs">{lugar.contexto}</Text> : null}
              </View>
            </Pressable>
          ))}
        </View>
      )}
    </View>
  );
}
