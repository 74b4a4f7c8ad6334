import { View } from 'react-native';
import { useIntentions } from '@/core/backend/intentions';
import { useTranslations } from '@/core/i18n/useTranslations';
import { showAlert } from '@/platform/alert';
import { useOptimisticValue } from '@/ui/data/useOptimisticValue';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { useRowState } from '@/ui/screen/useRowState';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import type { AlvoDeVoto } from '../requests';
import { votar } from './api';

interface VotoProps {
  alvoTipo: AlvoDeVoto;
  alvoId: string;
  votos: number;
  jaVotei: boolean;
  podeVotar?: boolean;
}

const LINHA = 'h-8 flex-row items-center gap-1.5 self-start';

/** A topic that was read before the press landed brings the old count, which changes nothing. */
export function Voto({ alvoTipo, alvoId, votos, jaVotei, podeVotar = true }: VotoProps) {
  const t = useTranslations();
  const { tokens } = useTheme();
  const [guardado, guardar] = useRowState(`voto:${alvoId}`, { meu: jaVotei, n: votos });
  const [intencaoDe] = useRowState(`intencao:${alvoId}`, useIntentions());
  const { value, busy, change } = useOptimisticValue(guardado);
  const { meu, n } = value;
  const aceso = meu && podeVotar;

  async function alternar() {
    const voto = { meu: !meu, n: meu ? n - 1 : n + 1 };
    const intencao = intencaoDe('voto', String(voto.meu));
    const fim = await change(voto, async () => {
      const desfecho = await votar(intencao, { alvoTipo, alvoId });
      if (desfecho === 'done') guardar(() => voto);
      else if (typeof desfecho === 'object') guardar(() => desfecho.value);
      return desfecho;
    });
    if (fim === 'unknown') showAlert(t('comum.semResposta'));
  }

  const quantos = t('comunidade.sondagem.votos', { n });
  const conteudo = (
    <>
      <Icon name="polegarCima" size={15} color={aceso ? tokens.accentInk : tokens.muted} />
      <Text className={cn('font-semibold text-caption', aceso ? 'text-accent-ink' : 'text-muted')}>{n}</Text>
    </>
  );

  if (!podeVotar) {
    return (
      <View accessible role="img" aria-label={quantos} className={LINHA}>
        {conteudo}
      </View>
    );
  }
  return (
    <Pressable
      aria-label={`${t('comunidade.votar')}, ${quantos}`}
      aria-selected={meu}
      disabled={busy}
      hitSlop={6}
      semBrilho
      onPress={alternar}
      className={cn(
        LINHA,
        'rounded-full border px-3',
        meu ? 'border-accent/30 bg-accent-tint' : 'border-line-input/30',
      )}
    >
      {conteudo}
    </Pressable>
  );
}
