import { type ReactNode, useDeferredValue, useRef, useState } from 'react';
import { type LayoutChangeEvent, PixelRatio, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  Easing,
  interpolate,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { inertState } from '@/platform/accessibility/inertState';
import { comMaiuscula } from '@/rules/text/comMaiuscula';
import { somarDias, ymdLocal } from '@/rules/time/calendario';
import { useAoVoltar } from '@/ui/activity/useAoVoltar';
import { useClock } from '@/ui/activity/useClock';
import { useColumnWidth } from '@/ui/screen/column';
import { SCREEN_GUTTER } from '@/ui/screen/recuo';
import { FixedText } from '@/ui/theme/textScale';
import type { CoresDoPapel } from '../picker/temas';
import { Cabecalho } from './Cabecalho';
import { Cascata } from './CascataDoDia';
import { useCiclosDoAmbiente } from './day/ambiente';
import { PainelDoDia } from './day/PainelDoDia';
import type { VistaMedivel } from './day/PortaDoDia';
import type { RotuloDoDia } from './day/porta';
import { useDiaAberto } from './day/useDiaAberto';
import { ARGOLAS_ACIMA, type Medidas, medidasDaPorta, partidaDoPainel } from './geometria';
import { type Contagens, indiceDoMes } from './mes';
import { FerragemDaAgenda } from './sheet/FerragemDaAgenda';
import { FilaDosDias } from './sheet/FilaDosDias';
import { LegendaDaAgenda } from './sheet/LegendaDaAgenda';
import { Semanas } from './sheet/Semanas';
import { FolhasQueViram } from './turn/FolhasQueViram';
import { useViragem } from './turn/useViragem';

interface AgendaVivaProps {
  /** Pass the same object until the counts change. */
  contagens: Contagens;
  /** The content of an open day; it starts afresh on each day. */
  renderDia: (ymd: string) => ReactNode;
  tituloDia?: (ymd: string) => string;
  /** A caption under the dots of a door. */
  rotuloPorta?: (quantas: number) => string;
  /** Replaces the day and count in what a screen reader says of a door. */
  rotuloDoDia?: RotuloDoDia;
  diaFechado?: (ymd: string) => boolean;
  /** How many items of each day wait for the user. */
  atencao?: Contagens;
  /** Shown under the sheet when there is room. */
  porBaixo?: ReactNode;
  comLegenda?: boolean;
  /** A day that opens by itself: once the agenda is laid out, and on coming back to it with no day open. */
  diaPedido?: string | null;
  /** By its `indiceDoMes`. Nothing leads to an earlier one. */
  primeiroMes?: number;
  fundoDaFolha?: CoresDoPapel;
}

const CHEGADA = { duration: 520, easing: Easing.out(Easing.cubic), reduceMotion: ReduceMotion.Never };
const POR_BAIXO_MIN = 72;
/** In a browser it keeps room for six weeks of the lowest doors, and the screen scrolls if the window has less. */
const ESPACO = 'flex-1 web:min-h-87 web:basis-0';

/** A ring-bound month whose sheets turn and whose days open like doors. It fills its parent. */
export function AgendaViva({
  renderDia,
  tituloDia,
  rotuloPorta,
  porBaixo,
  comLegenda = true,
  diaPedido,
  primeiroMes = -Infinity,
  fundoDaFolha,
  ...dias
}: AgendaVivaProps) {
  const agenda: VistaMedivel = useRef(null);
  const [caixa, setCaixa] = useState<Medidas | null>(null);
  const hoje = useClock((agora) => ymdLocal(new Date(agora)));
  const mesDeHoje = indiceDoMes(hoje);
  const { mesMostrado, viragem, movimento, gesto, aVirar, virar, irParaMes } = useViragem(
    mesDeHoje,
    primeiroMes,
  );
  const { dia, origem, entrada, porta, cascata, abrir, mudarDia, fechar, registarAberta } = useDiaAberto({
    agenda,
    aVirar,
    irParaMes,
  });
  // While a sheet lifts, it covers the month underneath, which can then follow a moment later.
  const mesAdiado = useDeferredValue(mesMostrado);
  const mesDeBaixo = viragem ? mesAdiado : mesMostrado;
  const chegada = useSharedValue(1);
  const ambiente = useCiclosDoAmbiente();

  const janela = useWindowDimensions();
  const coluna = useColumnWidth();
  const tamanho = caixa ?? { width: coluna - 2 * SCREEN_GUTTER, height: janela.height };
  const medidas = medidasDaPorta(tamanho, PixelRatio.roundToNearestPixel);
  const portas = { ...dias, hoje, ...medidas, ...ambiente, porta, rotulo: rotuloPorta };

  const recuo = useAnimatedStyle(() => ({
    opacity: interpolate(entrada.get(), [0, 1], [1, 0], 'clamp'),
    transform: [{ scale: interpolate(entrada.get(), [0, 1], [1, 0.94], 'clamp') }],
  }));

  function aoMedir({ nativeEvent: { layout } }: LayoutChangeEvent) {
    // A browser reports a hidden tab's screen as having no size.
    if (layout.width === 0) return;
    setCaixa({ width: layout.width, height: layout.height });
    if (!caixa) abrirOPedido();
  }

  function abrirOPedido() {
    if (!diaPedido) return;
    irParaMes(indiceDoMes(diaPedido));
    abrir(diaPedido, null);
  }
  useAoVoltar(() => {
    if (!dia) abrirOPedido();
  });

  function voltarAHoje() {
    if (aVirar()) return;
    irParaMes(mesDeHoje);
    chegada.set(0);
    chegada.set(withTiming(1, CHEGADA));
  }

  return (
    <View ref={agenda} testID="agenda-viva" collapsable={false} className={ESPACO} onLayout={aoMedir}>
      <Animated.View {...inertState(dia !== null)} style={[{ flex: 1 }, recuo]}>
        <FixedText>
          <Cabecalho
            mes={mesMostrado}
            ePrimeiro={mesMostrado <= primeiroMes}
            longeDeHoje={mesMostrado !== mesDeHoje}
            onVirar={virar}
            onVoltarAHoje={voltarAHoje}
          />
          <GestureDetector gesture={gesto}>
            <View collapsable={false}>
              <FilaDosDias />
              <View className="mt-1" style={{ paddingTop: ARGOLAS_ACIMA }}>
                <FolhasQueViram
                  movimento={movimento}
                  papel={fundoDaFolha}
                  deCima={viragem && <Semanas {...portas} indice={viragem.deCima} />}
                >
                  <Semanas
                    {...portas}
                    indice={mesDeBaixo}
                    chegada={chegada}
                    diaAberto={dia}
                    onAbrir={abrir}
                    registarAberta={registarAberta}
                  />
                </FolhasQueViram>
                <FerragemDaAgenda largura={tamanho.width} lado={medidas.lado} />
              </View>
              {comLegenda && <LegendaDaAgenda temFechados={dias.diaFechado !== undefined} />}
            </View>
          </GestureDetector>
        </FixedText>
        {porBaixo ? <SeCouber>{porBaixo}</SeCouber> : null}
      </Animated.View>

      {dia && (
        <PainelDoDia
          titulo={comMaiuscula(tituloDia?.(dia) ?? dia)}
          ePrimeiro={indiceDoMes(somarDias(dia, -1)) < primeiroMes}
          partida={partidaDoPainel(origem, caixa)}
          entrada={entrada}
          onMudarDia={mudarDia}
          onFechar={fechar}
        >
          <View key={dia} className="flex-1">
            <Cascata value={cascata}>{renderDia(dia)}</Cascata>
          </View>
        </PainelDoDia>
      )}
    </View>
  );
}

function SeCouber({ children }: { children: ReactNode }) {
  const [cabe, setCabe] = useState(false);

  return (
    <View
      className="mt-3.5 min-h-0 flex-1"
      onLayout={(event) => setCabe(event.nativeEvent.layout.height >= POR_BAIXO_MIN)}
    >
      {cabe && children}
    </View>
  );
}
