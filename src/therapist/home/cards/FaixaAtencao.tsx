/*
 * Shows a strip with the most pressing matter for the therapist and a button that leads to it, or
 * nothing when there is none. While the screen is active and a user is signed in, a hook reads
 * identity and certificate status, plus the open bookings if the parent gave no counts.
 * `atencaoDe` picks what to say from those, and `Faixa` draws it.
 */
import { useRouter } from 'expo-router';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useAuth } from '@/core/auth/AuthProvider';
import { recover } from '@/core/failures';
import { horaCerta } from '@/core/horaCerta';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useEcraAtivo } from '@/ui/activity/useEcraAtivo';
import { Icon } from '@/ui/icons/Icon';
import type { IconName } from '@/ui/icons/icons';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { lerAbertas } from '../account/api';
import { type ContagensDaConta, contarAbertas } from '../account/conta';
import { lerPortas } from './api';
import { atencaoDe, PORTAS_POR_SABER } from './atencao';

interface FaixaAtencaoProps {
  /** Without them the strip counts the bookings itself. */
  contagens?: ContagensDaConta;
  /** Says nothing of identity and certificates, for when the onboarding steps already do. */
  semPortas?: boolean;
}

export function FaixaAtencao({ contagens, semPortas = false }: FaixaAtencaoProps) {
  const t = useTranslations('massagistaHome');
  const router = useRouter();
  // Bookings are read only when the parent passes no counts. A boolean goes in rather than the
  // object, so a new `contagens` object on each render doesn't restart the reads.
  const { portas, contadas } = useLeiturasDaFaixa(!contagens);
  // `semPortas` swaps the answers for the unknown ones, which leaves only bookings to speak of.
  // Counts from the parent win over those read here.
  const atencao = atencaoDe(t, semPortas ? PORTAS_POR_SABER : portas, contagens ?? contadas);
  if (!atencao) return null;

  // `destino` is split off for the router; the rest are exactly the props of `Faixa`.
  const { destino, ...faixa } = atencao;
  return <Faixa {...faixa} onPress={() => router.push(destino)} />;
}

/** Reads at each new look. A failed or late answer changes nothing. */
function useLeiturasDaFaixa(contar: boolean) {
  const userId = useAuth().user?.id;
  const ativo = useEcraAtivo();
  const [portas, setPortas] = useState(PORTAS_POR_SABER);
  const [contadas, setContadas] = useState<ContagensDaConta>({ porResponder: 0, porConfirmar: 0 });

  useEffect(() => {
    if (!ativo || !userId) return;
    // Belongs to this run of the effect alone. The cleanup clears it, so an answer for an earlier
    // user or an earlier look can't overwrite newer state.
    let atual = true;
    // Merged rather than replaced: `lerPortas` omits what it couldn't read, and the earlier answer
    // for that part stays.
    void lerPortas(userId).then((lidas) => atual && setPortas((antes) => ({ ...antes, ...lidas })));
    // The time is taken when the bookings arrive, so their states are judged at that moment and
    // not at the time of the request.
    if (contar) {
      lerAbertas(userId).then(
        (abertas) => atual && setContadas(contarAbertas(abertas, horaCerta())),
        recover('atencao'),
      );
    }
    return () => {
      atual = false;
    };
  }, [ativo, userId, contar]);

  return { portas, contadas };
}

interface FaixaProps {
  icone: IconName;
  texto: string;
  accao: string;
  onPress: () => void;
}

function Faixa({ icone, texto, accao, onPress }: FaixaProps) {
  const { tokens } = useTheme();

  return (
    <Pressable
      escala={0.99}
      onPress={onPress}
      className="flex-row items-center gap-3 rounded-2xl border border-bronze/35 bg-bronze-tint p-3 ps-4"
    >
      <Icon name={icone} size={18} color={tokens.bronze} />
      <Text className="flex-1 text-sm">{texto}</Text>
      <View className="min-h-9 justify-center rounded-full bg-primary px-4">
        <Text className="font-semibold text-on-primary text-sm">{accao}</Text>
      </View>
    </Pressable>
  );
}
