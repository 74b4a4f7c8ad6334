import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useInicio } from '@/marketplace/useInicio';
import { totalEur } from '@/rules/money/charges';
import { Button } from '@/ui/Button';
import { Carregando } from '@/ui/data/Carregando';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { AvaliarForm } from '../review/AvaliarForm';
import { estadoDaAvaliacao, type Marcacao, podeCancelar, porPagar } from './marcacao';
import type { Acoes } from './useAcoes';

export interface AcoesDoCartaoProps {
  marcacao: Marcacao;
  agora: number;
  acoes: Acoes;
}

/** What the client can still do about a booking. */
export function AcoesDoCartao({ marcacao, agora, acoes }: AcoesDoCartaoProps) {
  const t = useTranslations('marcacoes');
  const { diaEHora } = useInicio(agora);
  const { id, price_eur, travel_fee_eur, massagista_nome } = marcacao;
  const avaliacao = estadoDaAvaliacao(marcacao, agora);
  const emCurso = acoes.emCurso(id);
  const aCancelar = emCurso.includes('cancelar');
  const pagar = `${t('grupo.pagar')} · ${totalEur(price_eur, travel_fee_eur)} €`;
  // Every card has the same buttons.
  const rotulo = (acao: string) => `${acao}: ${massagista_nome ?? '—'}, ${diaEHora(marcacao)}`;

  return (
    <>
      {marcacao.fichaPartilhada && (
        <View className="flex-row flex-wrap items-center gap-x-3">
          <Text className="text-primary text-xs">{`✓ ${t('anamnese.partilhada')}`}</Text>
          <Pressable
            aria-label={`${t('anamnese.retirar')} — ${t('anamnese.partilhada')}`}
            disabled={emCurso.includes('retirar')}
            hitSlop={{ top: 14, bottom: 14, left: 8, right: 8 }}
            onPress={() => acoes.retirar(marcacao)}
            className="py-1"
          >
            <Text className="text-muted text-xs underline">{t('anamnese.retirar')}</Text>
          </Pressable>
        </View>
      )}

      {porPagar(marcacao, agora) && (
        <Button
          calmo
          tato="forte"
          label={pagar}
          rotulo={rotulo(pagar)}
          loading={emCurso.includes('pagar')}
          onPress={() => acoes.pagar(marcacao)}
        />
      )}

      {podeCancelar(marcacao, agora) && (
        <Pressable
          aria-label={rotulo(t('cartao.cancelar'))}
          aria-busy={aCancelar}
          disabled={aCancelar}
          tato="forte"
          redondo={false}
          onPress={() => acoes.cancelar(marcacao)}
          className="min-h-11 items-center justify-center overflow-hidden rounded-full border border-line-input"
        >
          {aCancelar ? (
            <Carregando />
          ) : (
            <Text className="font-semibold text-muted text-sm">{t('cartao.cancelar')}</Text>
          )}
        </Pressable>
      )}

      {avaliacao === 'feita' && (
        <Text className="text-caption text-primary-ink">{t('cartao.avaliaste')}</Text>
      )}
      {avaliacao === 'maisTarde' && (
        <Text className="text-muted text-xs">{t('cartao.avaliarMaisTarde')}</Text>
      )}
      {avaliacao === 'aberta' && (
        <AvaliarForm
          bookingId={id}
          prompt={t('cartao.avaliarPrompt', { nome: massagista_nome ?? t('massagistaFallbackArtigo') })}
          aoEnviar={acoes.aoAvaliar}
        />
      )}
    </>
  );
}
