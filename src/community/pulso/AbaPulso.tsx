/*
 * Lays out the live chat: room picker and bell at the top, messages in the middle, composer at the
 * foot. AbaPulso settles which room is open, and Sala loads its messages and shares them with the
 * list and the composer, which asks for a reload after sending. Reading is open to everyone who
 * gets here, while writing, reacting and the bell need a signed-in user.
 */
import { useFocusEffect } from 'expo-router';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAuth } from '@/core/auth/AuthProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useAlturaDaBarraGlobal } from '@/core/navigation/barra';
import { useBolhaDoPulso } from '@/core/pulso/BolhaDoPulsoProvider';
import { SAMPLES } from '@/core/settings';
import { CANAL_PROFISSIONAL, type PulsoSala } from '@/rules/community/salas';
import { Carregando } from '@/ui/data/Carregando';
import { whenLoaded } from '@/ui/data/whenLoaded';
import { useEspacoDoTeclado } from '@/ui/keyboard/useEspacoDoTeclado';
import { CanaisDoPulso } from '@/ui/pulso/CanaisDoPulso';
import { Text } from '@/ui/Text';
import { FixedText } from '@/ui/theme/textScale';
import { AvisoDePreco } from './AvisoDePreco';
import { CompositorDaSala } from './CompositorDaSala';
import { ListaDeMensagens } from './ListaDeMensagens';
import { OpcoesDaSala } from './OpcoesDaSala';
import { AvisoDoSino, BotaoDoSino } from './Sino';
import { useAvisoDoSino } from './useAvisoDoSino';
import { useMensagens } from './useMensagens';
import { useSala } from './useSala';

/** The live chat. It reads the parameter `sala` of the screen that holds it. */
export function AbaPulso() {
  const { sala, setSala, podeProfissional } = useSala();
  // Runs abriu each time the screen gains focus. The function has to keep its identity between
  // renders, or the effect would run again while the screen is still in focus.
  useFocusEffect(useBolhaDoPulso().abriu);

  // Until a room is known there is only the spinner. Keeping the rest in Sala lets its hooks count
  // on a room, since hooks can't be called after a conditional return.
  if (!sala) return <Carregando className="mt-16" />;
  return <Sala sala={sala} aoTrocar={setSala} podeProfissional={podeProfissional} />;
}

type SalaProps = { sala: PulsoSala; aoTrocar: (sala: PulsoSala) => void; podeProfissional: boolean };

function Sala({ sala, aoTrocar, podeProfissional }: SalaProps) {
  const t = useTranslations('comunidade.pulso');
  // Sample mode counts as signed in, so the composer and the bell can be seen without an account.
  const autenticado = useAuth().user !== null || SAMPLES;
  const mensagens = useMensagens(sala);
  const { temSino, tocarNoSino, aviso, fecharAviso } = useAvisoDoSino();
  const paddingBottom = useEspacoPorBaixo();

  // Sala stays mounted when the room changes, and so does its bell notice. Closing it first keeps
  // a notice about one room from showing over the next.
  function trocar(nova: PulsoSala) {
    fecharAviso();
    aoTrocar(nova);
  }

  // Signed-out readers get a picker without the bell props, not with inert ones. The price notice
  // is keyed by room, so it starts folded again after each change, and the professional channel
  // has none. The composer's reload is the same revalidate that belongs to the list above it.
  return (
    <View className="flex-1 web:min-h-fit">
      <FixedText>
        <View className="z-10 gap-2 px-5 pb-1">
          <View className="z-10 flex-row items-center gap-2">
            <View className="flex-1">
              <CanaisDoPulso
                canal={sala}
                aoTrocar={trocar}
                podeProfissional={podeProfissional}
                {...(autenticado && { temSino, alternarSino: tocarNoSino })}
              />
            </View>
            {autenticado && (
              <BotaoDoSino sala={sala} ligado={temSino(sala)} aoTocar={() => tocarNoSino(sala)} />
            )}
            <OpcoesDaSala sala={sala} />
          </View>
          {aviso && <AvisoDoSino aviso={aviso} aoFechar={fecharAviso} />}
          {sala !== CANAL_PROFISSIONAL && <AvisoDePreco key={sala} />}
        </View>
      </FixedText>
      <View className="flex-1 web:min-h-fit">
        {whenLoaded(mensagens, (lidas) => (
          <ListaDeMensagens mensagens={lidas} podeReagir={autenticado} />
        ))}
      </View>
      <View className="border-line border-t px-5 pt-2.5" style={{ paddingBottom }}>
        {autenticado ? (
          <CompositorDaSala sala={sala} aoEnviar={mensagens.revalidate} />
        ) : (
          <Text className="py-2 text-center text-muted text-sm">{t('entraParaEscrever')}</Text>
        )}
      </View>
    </View>
  );
}

/** What keeps the composer above the keyboard or, in the hub, above the floating bar. */
function useEspacoPorBaixo(): number {
  const { bottom } = useSafeAreaInsets();
  const teclado = useEspacoDoTeclado();
  const barra = useAlturaDaBarraGlobal();
  // With a keyboard of 300 and a bottom inset of 34 this gives 346. With the keyboard closed and a
  // bar of 80 it gives 92. With neither, the 12 alone would fall short of the inset, so the larger
  // value, 34, wins.
  return Math.max(bottom, (teclado ? bottom + teclado : barra) + 12);
}
