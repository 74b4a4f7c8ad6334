import { useId, useState } from 'react';
import { View } from 'react-native';
import Svg, { Circle, Defs, Line, LinearGradient, Path, Stop } from 'react-native-svg';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { isLaidOutRtl } from '@/platform/display/direction';
import { comMaiuscula } from '@/rules/text/comMaiuscula';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { NomesDosDias } from '../charts/NomesDosDias';
import { agendaPorExtenso, diaDePico } from '../charts/semana';
import { Cartao } from './Cartao';
import { curvaDaSemana, GRAFICO } from './curvaDaSemana';

const { altura, topo, base } = GRAFICO;
const GUIAS = [0.33, 0.66].map((fracao) => topo + (base - topo) * fracao);

function Curva({ agenda, largura }: { agenda: readonly number[]; largura: number }) {
  const { tokens } = useTheme();
  const { isRtl } = useLocaleControl();
  const degrade = useId();
  const curva = curvaDaSemana(agenda, largura, isLaidOutRtl(isRtl));
  if (!curva) return null;
  const { x, y } = curva.pico;

  return (
    <Svg width={largura} height={altura}>
      <Defs>
        <LinearGradient id={degrade} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={tokens.bronze} stopOpacity={0.32} />
          <Stop offset="1" stopColor={tokens.bronze} stopOpacity={0.02} />
        </LinearGradient>
      </Defs>
      {GUIAS.map((guia) => (
        <Line key={guia} x1={0} x2={largura} y1={guia} y2={guia} stroke={tokens.line} />
      ))}
      <Line x1={0} x2={largura} y1={base} y2={base} stroke={tokens.lineStrong} />
      <Path d={curva.area} fill={`url(#${degrade})`} />
      <Path d={curva.linha} fill="none" stroke={tokens.bronzeInk} strokeWidth={2.4} strokeLinecap="round" />
      <Line x1={x} x2={x} y1={y} y2={base} stroke={tokens.primary} strokeWidth={1.4} strokeDasharray="3 4" />
      <Circle cx={x} cy={y} r={7} fill={tokens.surface} stroke={tokens.primary} strokeWidth={2.4} />
    </Svg>
  );
}

export function SemanaDaAgenda({ agenda }: { agenda: readonly number[] }) {
  const t = useTranslations('globoProcura');
  const tFolha = useTranslations('globoFolha');
  const [largura, setLargura] = useState(0);
  const diasLongos = tFolha('diasLongos').split(',');
  const pico = diaDePico(agenda);

  return (
    <Cartao titulo={t('semanaTitulo')}>
      <Text className="text-caption text-muted">
        {pico < 0 ? t('semanaVazia') : t('semanaFrase', { dia: comMaiuscula(diasLongos[pico] ?? '') })}
      </Text>
      <View
        accessible
        role="img"
        aria-label={t('semanaAria', { lista: agendaPorExtenso(agenda, diasLongos) })}
        onLayout={({ nativeEvent }) => setLargura(nativeEvent.layout.width)}
        className="mt-2"
        style={{ height: altura }}
      >
        {largura > 0 && <Curva agenda={agenda} largura={largura} />}
      </View>
      <NomesDosDias nomes={tFolha('diasCurtos')} pico={pico} />
    </Cartao>
  );
}
