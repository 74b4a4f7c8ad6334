/*
 * Draws one feedback report: type and status badges, time, message, screenshot, author and the
 * buttons that move it to another status. It keeps no state: the parent passes the changes in
 * progress and receives the wanted status through onMudar.
 */
import { View } from 'react-native';
import { diaComAno } from '@/rules/time/emPortugues';
import { Button } from '@/ui/Button';
import { Cracha, FilaDeCrachas } from '@/ui/badges/Cracha';
import { Card } from '@/ui/Card';
import type { IconName } from '@/ui/icons/icons';
import { Text } from '@/ui/Text';
import { hora } from '../kit/datas';
import { estadoDoBotao } from '../kit/estadoDoBotao';
import { NomeDaPessoa } from '../kit/NomeDaPessoa';
import { contextoDe, type RelatoMostrado } from './caixa';
import { PrintDoFeedback } from './PrintDoFeedback';
import type { FeedbackStatus } from './replies';

/**
 * Keyed by plain string, so a kind not listed here is possible; it gets a general label below.
 */
const TIPOS: Record<string, { children: string; icone: IconName }> = {
  bug: { children: 'Erro', icone: 'aviso' },
  ideia: { children: 'Ideia', icone: 'faisca' },
};

/**
 * The status 'visto' is shown as archived, not as seen. Spread straight into the badge, so the
 * keys must be the badge's own prop names.
 */
const ESTADOS = {
  novo: { children: 'Por resolver', tom: 'espera' },
  resolvido: { children: 'Resolvido', tom: 'feito' },
  visto: { children: 'Arquivado', tom: 'neutro' },
} as const;

/**
 * Keyed by the status to move to, not the current one, so 'novo' reads as reopening.
 */
const MUDAR_PARA = { novo: 'Reabrir', resolvido: 'Marcar resolvido', visto: 'Arquivar' };

interface RelatoProps {
  relato: RelatoMostrado;
  /**
   * The target statuses now being sent for this report; each button finds its own state in it.
   */
  emCurso: FeedbackStatus[];
  onMudar: (para: FeedbackStatus) => void;
}

export function Relato({ relato, emCurso, onMudar }: RelatoProps) {
  const { author, created_at, screenshotUrl, status } = relato;
  // The fallback has no icon, only the word 'Feedback', which also ends up in the buttons' spoken
  // labels.
  const tipo = TIPOS[relato.kind] ?? { children: 'Feedback' };
  // An unresolved report can be resolved or archived. One already treated can only be reopened, so
  // going from resolved to archived takes two steps.
  const destinos: FeedbackStatus[] = status === 'novo' ? ['resolvido', 'visto'] : ['novo'];

  // A screenshot has three cases: a URL shows the picture, temPrint without a URL says it couldn't
  // be opened, and neither shows nothing. The author's ID is passed on only for a massagista; for
  // others it is null. Each button's spoken label adds type and author, because the same words
  // repeat on every card.
  return (
    <Card>
      <View className="flex-row flex-wrap items-center justify-between gap-2">
        <FilaDeCrachas>
          <Cracha tamanho="sm" {...tipo} />
          <Cracha tamanho="sm" {...ESTADOS[status]} />
        </FilaDeCrachas>
        <Text className="text-muted text-xs">{`${diaComAno(created_at)}, ${hora(created_at)}`}</Text>
      </View>
      <Text selectable className="text-body">
        {relato.message}
      </Text>
      {screenshotUrl ? (
        <PrintDoFeedback uri={screenshotUrl} autor={author} />
      ) : (
        relato.temPrint && (
          <Text className="text-caption text-muted">Tem um print, mas não foi possível abri-lo.</Text>
        )
      )}
      <View className="flex-row flex-wrap items-center">
        <NomeDaPessoa
          nome={author}
          massagistaId={relato.authorRole === 'massagista' ? relato.authorId : null}
          className="text-caption text-muted"
        />
        <Text className="shrink text-caption text-muted">{contextoDe(relato)}</Text>
      </View>
      <View className="flex-row flex-wrap gap-2.5">
        {destinos.map((para) => (
          <View key={para} className="grow">
            <Button
              variant="secondary"
              tato="forte"
              label={MUDAR_PARA[para]}
              rotulo={`${MUDAR_PARA[para]}: ${tipo.children} de ${author}`}
              {...estadoDoBotao(emCurso, para)}
              onPress={() => onMudar(para)}
            />
          </View>
        ))}
      </View>
    </Card>
  );
}
