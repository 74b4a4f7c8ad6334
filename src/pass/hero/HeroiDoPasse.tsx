/*
 * Lays out the hero card that the therapist's and the client's screens share. It knows neither
 * role: Heroi and HeroiDoCliente hand it finished texts, a metal and the bar's props, and use null
 * to leave out what does not apply to them. Top to bottom come the portrait with the titles, the
 * progress bar, the next goal, an optional note and, when something waits, the button that opens
 * it.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { avatarUrl } from '@/core/files/bucketUrls';
import { Avatar } from '@/ui/Avatar';
import { Row } from '@/ui/Row';
import { Text } from '@/ui/Text';
import { alfa } from '@/ui/theme/color';
import type { Metal } from '../appearance/metais';
import { BARRA, DOURADO, NOITE } from '../appearance/noite';
import { Anel } from '../art/Anel';
import { Medalha } from '../art/Medalha';
import { CartaoDaNoite } from '../night/CartaoDaNoite';
import { Luz } from '../night/Luz';
import { KickerDaNoite, TextoNaNoite } from '../night/textos';
import type { PerfilDoPasse } from '../replies';
import { BarraDoHeroi, type BarraDoHeroiProps } from './BarraDoHeroi';
import { BotaoDeAbrir } from './BotaoDeAbrir';

interface HeroiDoPasseProps {
  metal: Metal;
  perfil: PerfilDoPasse;
  /** The number on the medal under the ring. */
  medalha: number | null;
  kicker: string;
  /**
   * A node and not a string, so that a caller can colour part of it.
   */
  titulo: ReactNode;
  subtitulo: string | null;
  chip: string | null;
  /**
   * Spread as it is into BarraDoHeroi.
   */
  barra: BarraDoHeroiProps;
  proximo: string;
  nota: string | null;
  /**
   * Decides whether the button exists. It is compared with 0 because a bare 0 in front of && would
   * itself be rendered, and React Native rejects text outside a Text.
   */
  porAbrir: number;
  /**
   * Already holds the count, so it has to be built from the same number as porAbrir.
   */
  rotuloAbrir: string;
  aAbrir: boolean;
  aoAbrir: () => void;
}

/**
 * Shared by the outer view, which casts the shadow, and the card inside it. If they differed, the
 * backing colour or the shadow would not follow the card's corners.
 */
const RAIO = 28;

/**
 * The avatar fills the ring exactly: 100 less a thickness of 8 on both sides is 84. The medal is
 * pulled up by a negative margin so that it overlaps the ring's lower edge.
 */
function Retrato({ metal, perfil, medalha }: Pick<HeroiDoPasseProps, 'metal' | 'perfil' | 'medalha'>) {
  return (
    <View className="items-center">
      <Anel metal={metal} tamanho={100} espessura={8}>
        <Avatar url={avatarUrl(perfil.avatar)} name={perfil.nome} size={84} />
      </Anel>
      {medalha !== null && (
        <View className="-mt-5">
          <Medalha metal={metal} nivel={medalha} tamanho={32} />
        </View>
      )}
    </View>
  );
}

/**
 * Border and background use the same gold, the background at 14% so that the text stays readable
 * on the dark card.
 */
function ChipDourado({ children }: { children: string }) {
  return (
    <View
      className="mt-1 rounded-full border px-2.5 py-1"
      style={{ borderColor: DOURADO.halo, backgroundColor: alfa(DOURADO.halo, 0.14) }}
    >
      <Text className="font-semibold text-xs" style={{ color: DOURADO.texto }}>
        {children}
      </Text>
    </View>
  );
}

/** The card that opens both path screens: where one stands, what comes next, and what waits to be opened. */
export function HeroiDoPasse(props: HeroiDoPasseProps) {
  const { metal, perfil, medalha, kicker, titulo, subtitulo, chip, barra, proximo, nota } = props;

  return (
    <View
      style={{ borderRadius: RAIO, backgroundColor: NOITE.b, boxShadow: '0 14px 22px rgba(4,26,23,0.4)' }}
    >
      <CartaoDaNoite metal={metal} raio={RAIO} borda={1.6} recuo={0.1}>
        <Luz cor="#ffffff" opacidade={0.1} x={8} y={-8} raio={70} />
        <Luz cor={DOURADO.halo} opacidade={0.2} x={100} y={0} raio={65} />
        <Luz cor={BARRA.de} opacidade={0.16} x={0} y={105} raio={60} />

        <View className="p-5">
          <Row className="gap-4">
            <Retrato metal={metal} perfil={perfil} medalha={medalha} />
            <View className="min-w-0 shrink grow items-start gap-1">
              <KickerDaNoite>{kicker}</KickerDaNoite>
              <TextoNaNoite role="heading" aria-level={2} className="font-display text-xl">
                {titulo}
              </TextoNaNoite>
              {subtitulo && (
                <TextoNaNoite tom="suave" className="text-sm">
                  {subtitulo}
                </TextoNaNoite>
              )}
              {chip && <ChipDourado>{chip}</ChipDourado>}
            </View>
          </Row>

          <BarraDoHeroi {...barra} />
          <TextoNaNoite tom="suave" className="mt-2 text-sm leading-relaxed">
            {proximo}
          </TextoNaNoite>
          {nota && (
            <TextoNaNoite tom="suave" className="mt-1.5 text-xs leading-relaxed">
              {nota}
            </TextoNaNoite>
          )}
          {props.porAbrir > 0 && (
            <BotaoDeAbrir rotulo={props.rotuloAbrir} aAbrir={props.aAbrir} aoAbrir={props.aoAbrir} />
          )}
        </View>
      </CartaoDaNoite>
    </View>
  );
}
