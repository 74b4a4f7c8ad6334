import { useState } from 'react';
import { View } from 'react-native';
import { tituloDoMes } from '@/booking/agenda/datas';
import { celulasVisiveis, indiceDoMes, mesDoIndice, montarMes } from '@/booking/agenda/mes';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { bcp47 } from '@/rules/locales';
import { CHAVES_DOS_DIAS } from '@/rules/time/calendario';
import { IconButton } from '@/ui/IconButton';
import { Chevron } from '@/ui/icons/Chevron';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { dataComDiaDaSemana } from '../datas';

// A little under a seventh, or rounding could push Sunday on to the next row.
const COLUNA = { width: '14.28%' } as const;

interface CalendarioProps {
  valor: string;
  hoje: string;
  onEscolher: (ymd: string) => void;
}

/** A month of days up to `hoje`. It opens on the month of `valor`. */
export function Calendario(props: CalendarioProps) {
  const t = useTranslations('calendario');
  const { locale } = useLocaleControl();
  const [indice, setIndice] = useState(indiceDoMes(props.valor));
  const { ano, mes } = mesDoIndice(indice);
  const celulas = celulasVisiveis(montarMes(ano, mes, {}));
  const antesDoDiaUm = celulas.findIndex((celula) => celula.dia > 0);
  const titulo = tituloDoMes(indice, bcp47(locale));

  return (
    <View className="gap-2">
      <View className="flex-row items-center gap-2">
        <IconButton label={t('mesAnterior')} onPress={() => setIndice(indice - 1)} className="size-11">
          <Chevron back size={18} />
        </IconButton>
        <Text aria-live="polite" className="flex-1 text-center font-display text-base">
          {titulo}
        </Text>
        <IconButton
          label={t('mesSeguinte')}
          disabled={indice >= indiceDoMes(props.hoje)}
          onPress={() => setIndice(indice + 1)}
          className="size-11"
        >
          <Chevron size={18} />
        </IconButton>
      </View>
      <View aria-hidden className="flex-row">
        {CHAVES_DOS_DIAS.map((dia) => (
          <Text key={dia} className="text-center font-medium text-muted text-xs" style={COLUNA}>
            {t(`diasCurtos.${dia}`)}
          </Text>
        ))}
      </View>
      <View className="flex-row flex-wrap">
        {CHAVES_DOS_DIAS.slice(0, antesDoDiaUm).map((dia) => (
          <View key={dia} style={COLUNA} />
        ))}
        {celulas.map(({ ymd, dia }) => dia > 0 && <Dia key={ymd} ymd={ymd} dia={dia} {...props} />)}
      </View>
    </View>
  );
}

function Dia({ ymd, dia, valor, hoje, onEscolher }: CalendarioProps & { ymd: string; dia: number }) {
  const t = useTranslations('massagistaFiscalidade.despesas');
  const { locale } = useLocaleControl();
  const data = dataComDiaDaSemana(ymd, locale);
  const escolhido = ymd === valor;
  const futuro = ymd > hoje;

  return (
    <Pressable
      aria-label={ymd === hoje ? t('dataHojeRotulo', { data }) : data}
      aria-selected={escolhido}
      disabled={futuro}
      redondo
      onPress={() => onEscolher(ymd)}
      className="h-11 items-center justify-center"
      style={COLUNA}
    >
      <View
        className={cn(
          'size-10 items-center justify-center rounded-full',
          escolhido ? 'bg-primary' : ymd === hoje && 'border-[1.5px] border-primary',
        )}
      >
        <Text
          className={cn(
            'text-body tabular-nums',
            escolhido && 'font-semibold text-on-primary',
            futuro && 'text-muted opacity-45',
          )}
        >
          {dia}
        </Text>
      </View>
    </Pressable>
  );
}
