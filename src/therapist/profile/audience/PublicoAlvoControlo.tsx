/*
 * Lets a therapist pause bookings, choose whom to accept and switch the search listing on or off,
 * in one card that saves each change by itself. `usePublico` holds the values and writes them, and
 * `leituraDoPublico` turns them into the badge and the text of the search row. The pause switch,
 * the everyone switch and the gender choice all go through `escolher`, because all three set the
 * same `valor`. During a pause only the first row is drawn, so the other choices wait until
 * bookings are accepted again.
 */
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { GenderMark } from '@/marketplace/card/GenderMark';
import { type AcceptsGender, aQuemVolta } from '@/rules/audience/publicoAlvo';
import type { Gender } from '@/rules/records/massagista';
import { Cracha } from '@/ui/badges/Cracha';
import { Card } from '@/ui/Card';
import { Switch } from '@/ui/form/Switch';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { ResultadoDaEscrita } from '../ResultadoDaEscrita';
import { leituraDoPublico, publicoDe, type SinaisDeConfianca } from './publico';
import { usePublico } from './usePublico';

/**
 * Also the order in which the radio buttons are drawn.
 */
const GENEROS: readonly Gender[] = ['feminino', 'masculino'];

interface PublicoAlvoControloProps {
  /** The stored audience. Anything unknown counts as everyone. */
  inicial: string | null;
  /**
   * The audience from before a pause. Null, an unknown value or `fechado` counts as no memory.
   */
  antes?: string | null;
  /**
   * The therapist's choice to be listed. The signals in `confianca` can still keep the page out of
   * the search.
   */
  descobrivel: boolean;
  confianca: SinaisDeConfianca;
  /** Reads the other properties again, after each write. */
  aoGuardar?: () => Promise<unknown>;
}

/** Who may book the therapist, and whether they show in the search. */
export function PublicoAlvoControlo({
  inicial,
  antes = null,
  descobrivel,
  confianca,
  aoGuardar,
}: PublicoAlvoControloProps) {
  const t = useTranslations('massagistaAreaPessoal');
  const { publico, ocupado, outcome, escolher, mostrarNaProcura } = usePublico(
    publicoDe(inicial, antes, descobrivel),
    aoGuardar,
  );
  // Reads the optimistic `publico`, so the badge moves with the switch and does not wait for the
  // write. `confianca` comes from the parent and changes only when the parent passes new values.
  const { estado, tom, procura } = leituraDoPublico(publico, confianca);
  // A pause has no flag of its own: it is the value `fechado`.
  const aAceitar = publico.valor !== 'fechado';
  const todaAGente = publico.valor === 'todos';
  // Where the first switch leads when it is turned on again. With `valor` at `fechado` and `antes`
  // at `feminino`, the row's note names women only and the switch calls `escolher('feminino')`.
  const volta = aQuemVolta(publico.antes);

  // Turning off everyone must choose a gender at once, since no value means "restricted, not yet
  // chosen". It writes `feminino`, and the radio buttons that then appear can change it to
  // `masculino`.
  return (
    <Card>
      <Cracha tom={tom} icone={estado === 'visivel' ? 'visto' : undefined}>
        {t(`visibility.estado.${estado}`)}
      </Cracha>
      <Text className="text-muted text-sm">{t('publico.intro')}</Text>
      <Linha
        titulo={t('publico.aceitar')}
        descricao={t(aAceitar ? 'publico.aceitarDesc' : 'publico.pausaDesc')}
        nota={aAceitar ? undefined : t(`publico.quandoVoltares.${volta}`)}
        value={aAceitar}
        disabled={ocupado}
        onValueChange={(aceitar) => escolher(aceitar ? volta : 'fechado')}
      />
      {aAceitar && (
        <>
          <View className="h-px bg-line" />
          <Linha
            titulo={t('visibility.show')}
            descricao={t(`visibility.${procura}`)}
            value={publico.descobrivel}
            disabled={ocupado}
            onValueChange={mostrarNaProcura}
          />
          <View className="h-px bg-line" />
          <Linha
            titulo={t('publico.todaGente')}
            descricao={t(todaAGente ? 'publico.todaGenteDesc' : 'publico.restritoDesc')}
            value={todaAGente}
            disabled={ocupado}
            onValueChange={(todos) => escolher(todos ? 'todos' : 'feminino')}
          />
          {!todaAGente && <EscolhaDoGenero valor={publico.valor} onEscolher={escolher} />}
        </>
      )}
      <ResultadoDaEscrita outcome={outcome} guardado={t('publico.guardado')} />
    </Card>
  );
}

interface LinhaProps {
  titulo: string;
  descricao: string;
  nota?: string;
  value: boolean;
  disabled: boolean;
  onValueChange: (value: boolean) => void;
}

/**
 * `interruptor` gathers `value`, `disabled` and `onValueChange` and passes them on to `Switch`. A
 * property added to `LinhaProps` would reach the switch too unless it is taken out here. `titulo`
 * is also the switch's accessible name, by which the tests find it.
 */
function Linha({ titulo, descricao, nota, ...interruptor }: LinhaProps) {
  return (
    <View className="flex-row items-center gap-4">
      <View className="flex-1 gap-0.5">
        <Text className="font-semibold text-body">{titulo}</Text>
        <Text className="text-caption text-muted">{descricao}</Text>
        {nota ? <Text className="font-medium text-bronze-ink text-caption">{nota}</Text> : null}
      </View>
      <Switch label={titulo} tato="medio" {...interruptor} />
    </View>
  );
}

/**
 * Pressing the gender already chosen still calls `onEscolher`, but `escolher` ignores a value
 * equal to the current one, so nothing is written.
 */
function EscolhaDoGenero({
  valor,
  onEscolher,
}: {
  valor: AcceptsGender;
  onEscolher: (genero: Gender) => void;
}) {
  const t = useTranslations();
  // Both the visible heading and the accessible name of the radio group.
  const titulo = t('massagistaAreaPessoal.publico.escolhe');

  return (
    <View className="gap-2 rounded-xl bg-surface-2 p-3">
      <Text className="font-medium text-caption text-muted">{titulo}</Text>
      <View role="radiogroup" aria-label={titulo} className="flex-row flex-wrap gap-2">
        {GENEROS.map((genero) => {
          const rotulo = t(`massagistaPerfil.publico.${genero}`);
          return (
            <Pressable
              key={genero}
              role="radio"
              aria-label={rotulo}
              aria-checked={valor === genero}
              onPress={() => onEscolher(genero)}
              className={cn(
                'min-h-11 grow flex-row items-center justify-center gap-2 rounded-full border px-3',
                valor === genero ? 'border-primary bg-primary' : 'border-line-input bg-surface',
              )}
            >
              <GenderMark gender={genero} label={rotulo} size={13} />
              <Text className={cn('font-medium text-sm', valor === genero && 'text-on-primary')}>
                {rotulo}
              </Text>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}
