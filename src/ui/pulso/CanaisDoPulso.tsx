import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { recover } from '@/core/failures';
import { useTranslations } from '@/core/i18n/useTranslations';
import { hapticSelection } from '@/platform/haptics';
import { CANAL_GLOBAL, CANAL_PROFISSIONAL, nomeDaSala, type PulsoSala } from '@/rules/community/salas';
import { READY_LOCALES } from '@/rules/locales';
import { Icon } from '../icons/Icon';
import { Pressable } from '../Pressable';
import { Sheet } from '../sheet/Sheet';
import { Text } from '../Text';
import { useTheme } from '../theme/ThemeProvider';
import { lerMensagensPorSala, type MensagensPorSala } from './api';
import { LinhaDaSala } from './LinhaDaSala';

type Props = {
  canal: PulsoSala;
  aoTrocar: (sala: PulsoSala) => void;
  podeProfissional?: boolean;
  /** The bells show only when both of these are given. */
  temSino?: (sala: PulsoSala) => boolean;
  alternarSino?: (sala: PulsoSala) => void;
};

/** Read afresh at each opening; until they arrive, or if they never do, the previous counts stand. */
function useMensagensPorSala(aberta: boolean): MensagensPorSala {
  const [mensagens, setMensagens] = useState<MensagensPorSala>({});

  useEffect(() => {
    if (!aberta) return;
    let atual = true;
    lerMensagensPorSala().then((lidas) => atual && setMensagens(lidas), recover('pulso'));
    return () => {
      atual = false;
    };
  }, [aberta]);

  return mensagens;
}

/** A pill naming the current chat room, which opens the list of all rooms. */
export function CanaisDoPulso({ canal, aoTrocar, podeProfissional = false, temSino, alternarSino }: Props) {
  const t = useTranslations('comunidade');
  const { tokens } = useTheme();
  const [aberta, setAberta] = useState(false);
  const mensagens = useMensagensPorSala(aberta);
  const nome = nomeDaSala(canal, t);

  const linha = (sala: PulsoSala) => ({
    nome: nomeDaSala(sala, t),
    mensagens: mensagens[sala] ?? 0,
    escolhida: sala === canal,
    sino: temSino && alternarSino && { ligado: temSino(sala), alternar: () => alternarSino(sala) },
    onPress: () => {
      hapticSelection();
      aoTrocar(sala);
      setAberta(false);
    },
  });

  return (
    <>
      <Pressable
        aria-label={t('pulso.salaAtual', { sala: nome })}
        accessibilityHint={t('pulso.trocarSala')}
        aria-expanded={aberta}
        hitSlop={4}
        redondo={false}
        onPress={() => {
          hapticSelection();
          setAberta(true);
        }}
        className="h-9 max-w-full flex-row items-center gap-1.5 self-start overflow-hidden rounded-full border border-line bg-surface px-3"
      >
        <Icon name={canal === CANAL_PROFISSIONAL ? 'folha' : 'globo'} size={15} color={tokens.ink} />
        <Text numberOfLines={1} className="shrink font-semibold text-xs">
          {nome}
        </Text>
        <View className="rotate-90">
          <Icon name="seta" size={12} color={tokens.muted} />
        </View>
      </Pressable>
      <Sheet
        visible={aberta}
        onClose={() => setAberta(false)}
        title={t('pulso.salas')}
        maxHeight={0.72}
        contentClassName="gap-0 px-0"
      >
        <LinhaDaSala {...linha(CANAL_GLOBAL)} icone="globo" nota={t('pulso.globalNota')} />
        {podeProfissional && (
          <LinhaDaSala {...linha(CANAL_PROFISSIONAL)} icone="folha" nota={t('pulso.profissionalNota')} />
        )}
        <View className="mx-5 my-1 h-px bg-line" />
        {READY_LOCALES.map((sala) => (
          <LinhaDaSala key={sala} {...linha(sala)} />
        ))}
      </Sheet>
    </>
  );
}
