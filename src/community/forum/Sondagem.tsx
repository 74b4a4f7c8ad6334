import { useState } from 'react';
import { View } from 'react-native';
import { useIntentions } from '@/core/backend/intentions';
import { outcomeOfReply } from '@/core/backend/outcome';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Card } from '@/ui/Card';
import { useOptimisticValue } from '@/ui/data/useOptimisticValue';
import { ErrorText } from '@/ui/form/ErrorText';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import type { SondagemPublica } from '../records';
import { NAO_DEU, SEM_RESPOSTA } from '../requests';
import { votarNaSondagem } from './api';
import { type ContagemDeVotos, comEscolha, percentagemDe } from './contagem';

/** A staff poll. Key it by the poll's id. */
export function Sondagem({ sondagem }: { sondagem: SondagemPublica }) {
  const t = useTranslations('comunidade');
  const { tokens } = useTheme();
  const intencaoDe = useIntentions();
  const raiz = useTranslations();
  const [erro, setErro] = useState<string | null>(null);
  const { value, busy, change } = useOptimisticValue<{
    escolha: number | null;
    contagem: ContagemDeVotos;
  }>({
    escolha: sondagem.meu_voto,
    contagem: { votos: sondagem.votos, total: sondagem.votos_total },
  });
  const { escolha, contagem } = value;
  const comResultados = escolha !== null || sondagem.fechada;

  async function escolher(opcao: number) {
    setErro(null);
    await change({ escolha: opcao, contagem }, async () => {
      const reply = await votarNaSondagem(intencaoDe('voto', String(opcao)), {
        sondagemId: sondagem.id,
        opcao,
      });
      if (reply.ok) return { value: { escolha: opcao, contagem: comEscolha(contagem, escolha, opcao) } };
      setErro(reply.error ?? SEM_RESPOSTA);
      return outcomeOfReply(reply);
    });
  }

  return (
    <Card respiro="justo">
      <View className="flex-row items-center gap-1.5">
        <Icon name="grafico" size={14} color={tokens.primary} />
        <Text className="shrink font-semibold text-2xs text-primary uppercase tracking-wider">
          {t('sondagem.kicker')}
        </Text>
      </View>
      <Text className="font-display text-base">{sondagem.pergunta}</Text>
      {[...sondagem.opcoes.entries()].map(([opcao, texto]) => {
        const minha = opcao === escolha;
        const percentagem = percentagemDe(contagem, opcao);
        return (
          <Pressable
            key={opcao}
            aria-selected={minha}
            disabled={sondagem.fechada || busy}
            escala={0.99}
            onPress={() => escolher(opcao)}
            className={cn('overflow-hidden rounded-xl border', minha ? 'border-primary' : 'border-line')}
          >
            {comResultados && (
              <View
                className={cn('absolute inset-y-0 start-0', minha ? 'bg-primary-tint' : 'bg-surface-2')}
                style={{ width: `${percentagem}%` }}
              />
            )}
            <View className="min-h-10.5 flex-row items-center gap-2 px-3 py-2">
              {minha && <Icon name="vistoCirculo" size={16} color={tokens.primary} />}
              <Text className={cn('flex-1 text-sm', minha && 'font-semibold')}>{texto}</Text>
              {comResultados && (
                <Text className="font-semibold text-muted text-sm tabular-nums">{`${percentagem}%`}</Text>
              )}
            </View>
          </Pressable>
        );
      })}
      <Text className="text-muted text-xs">
        {t('sondagem.votos', { n: contagem.total })}
        {sondagem.fechada && ` · ${t('sondagem.fechada')}`}
      </Text>
      <ErrorText>{erro && raiz.or(erro, NAO_DEU)}</ErrorText>
    </Card>
  );
}
