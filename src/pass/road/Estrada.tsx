import { useState } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { avatarUrl } from '@/core/files/bucketUrls';
import { useTranslations } from '@/core/i18n/useTranslations';
import type { MarcoDaEstrada, Resgatados } from '@/rules/pass/premios';
import type { PremioLabel } from '../usePremioLabel';
import { type ConfigDaEstrada, configDoMassagista } from './config';
import { Entra } from './Entra';
import { alturaDoEnchimento, centrosDosMarcos, encaixe, fimDaPista, temPremios } from './geometria';
import { Paragem } from './Paragem';
import { Passagem } from './Passagem';
import { PilulaDoNivel, Pista, useEnchimento } from './Pista';
import { useRevelacao } from './useRevelacao';

/** The stop opened last. A fresh `chave` makes it pop. */
export type RecemAberto = { nivel: number; chave: number };

interface EstradaProps {
  marcos: readonly MarcoDaEstrada[];
  /** The level or step reached, and how far it is from there to the next. */
  nivel: number;
  pct: number;
  /** The number in the pill on the fill. */
  dentro: number;
  /** All the points, to say how many a level still needs. */
  total: number;
  resgatados: Resgatados;
  avatar: string | null;
  nome: string;
  /** While a level is being opened, no stop can be pressed. */
  aAbrir: number | null;
  aoAbrir: (nivel: number) => void;
  labelDe: PremioLabel;
  /** The therapist's unless given. */
  config?: ConfigDaEstrada;
  recemAberto?: RecemAberto | null;
  /** The page's scroll offset. Without it every stop enters at once. */
  rolagem?: SharedValue<number>;
}

const PASSO_DA_ENTRADA_MS = 90;

/** The long vertical path of levels. It draws what it is given and opens nothing itself. */
export function Estrada(props: EstradaProps) {
  const { marcos, nivel, pct, total, resgatados, recemAberto } = props;
  const t = useTranslations('passe');
  const config = props.config ?? configDoMassagista(t, { nivel, total, resgatados });
  const perfil = { nome: props.nome, avatar: avatarUrl(props.avatar) };

  const [largura, setLargura] = useState(0);
  const [alturas, setAlturas] = useState<ReadonlyMap<number, number>>(new Map());
  const { estrada, profundidade, aoDispor } = useRevelacao(props.rolagem);
  const centros = largura > 0 ? centrosDosMarcos(marcos, alturas) : null;
  const enchimento = useEnchimento(centros && alturaDoEnchimento(centros, nivel, pct));

  // A browser lays out a screen that another one covers at no size: what was measured before still holds.
  function medirEstrada({ nativeEvent: { layout } }: LayoutChangeEvent) {
    if (layout.width === 0) return;
    setLargura(layout.width);
    aoDispor();
  }

  function medirParagem(marco: number, altura: number) {
    if (altura > 0)
      setAlturas((antes) => (antes.get(marco) === altura ? antes : new Map(antes).set(marco, altura)));
  }

  return (
    <View ref={estrada} testID="estrada" onLayout={medirEstrada} className="w-full">
      {centros && <Pista comprimento={fimDaPista(centros)} enchimento={enchimento} />}
      {largura > 0 &&
        marcos.map((marco, i) =>
          temPremios(marco) ? (
            <View
              key={marco.nivel}
              pointerEvents="box-none"
              style={{ marginTop: -encaixe(marcos, i) }}
              onLayout={(event) => medirParagem(marco.nivel, event.nativeEvent.layout.height)}
            >
              <Entra
                ativo={(centros?.get(marco.nivel) ?? Number.POSITIVE_INFINITY) <= profundidade}
                atraso={(i % 3) * PASSO_DA_ENTRADA_MS}
              >
                <Paragem
                  marco={marco}
                  config={config}
                  largura={largura}
                  perfil={perfil}
                  labelDe={props.labelDe}
                  chave={recemAberto?.nivel === marco.nivel ? recemAberto.chave : 0}
                  ocupada={props.aAbrir !== null}
                  aoAbrir={props.aoAbrir}
                />
              </Entra>
            </View>
          ) : (
            <Passagem key={marco.nivel} nivel={marco.nivel} atingido={nivel >= marco.nivel} />
          ),
        )}
      {centros && <PilulaDoNivel numero={props.dentro} enchimento={enchimento} />}
    </View>
  );
}
