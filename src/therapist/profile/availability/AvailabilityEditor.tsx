/*
 * Shows a therapist's week as an editable draft: quick fills, a block for each day, a note when no
 * day is active, and the save button. `useEdicao` holds the draft, the saved week and the saving;
 * edits made here are actions sent to its `dispatch`, so this component never changes the week
 * itself. Comparing draft with saved week marks the unsaved days, and `dirty` drives the button.
 * The header receives the same `editor`, so both work on one state.
 */
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Button } from '@/ui/Button';
import { Caixa } from '@/ui/Caixa';
import { Pressable } from '@/ui/Pressable';
import { SectionTitle } from '@/ui/SectionTitle';
import { Screen } from '@/ui/screen/Screen';
import { Text } from '@/ui/Text';
import { TextLink } from '@/ui/TextLink';
import { cn } from '@/ui/theme/classes';
import { CabecalhoDaSemana } from './CabecalhoDaSemana';
import { DayBlock } from './DayBlock';
import { copyDay } from './edicao';
import { clearAll, DAY_KEYS, dayKey, hasActiveDay, presetEveryDay, presetWeekdays } from './semana';
import { useEdicao, type WeekSource } from './useEdicao';

/**
 * Each `preset` is a function that travels inside the action and is not called here. `label` is
 * both the translation key and the React key.
 */
const PRESETS = [
  { label: 'presetWeekdays', preset: presetWeekdays },
  { label: 'presetTodos', preset: presetEveryDay },
  { label: 'clear', preset: clearAll },
] as const;

export function AvailabilityEditor(source: WeekSource) {
  const t = useTranslations('massagistaDispo');
  const tAcoes = useTranslations('massagistaPerfil.acoes');
  const editor = useEdicao(source);
  const { edicao, dispatch, dirty, blocked, busy } = editor;
  const { draft, saved } = edicao;
  // One comparable key for each saved day. The draft is checked against these by position, so both
  // weeks must keep the order of `DAY_KEYS`.
  const savedKeys = saved.map(dayKey);
  // The position of the day whose block may offer copying. At most one block matches it.
  const offered = copyDay(edicao);
  // Taken from the saved week, not the draft, to tell a therapist who is clearing their last day
  // from one whose saved week is already empty.
  const hadDays = hasActiveDay(saved);

  // When the draft has no active day, a saved week with days brings the danger tone and a link
  // towards pausing instead; otherwise a plain note is enough. The button reads `guardado` only
  // while `justSaved` holds and nothing is dirty, so the next edit brings the save label back. It
  // stays disabled when there is nothing to save or the draft is `blocked`.
  return (
    <Screen cabecalho={<CabecalhoDaSemana editor={editor} />}>
      <View className="gap-1.5">
        <Text className="text-body text-muted">{t('desc')}</Text>
        <Text className="text-caption text-muted">{t('fimDaSessao')}</Text>
      </View>

      <View className="-mt-3">
        <View className="min-h-11 flex-row items-center justify-between">
          <SectionTitle variant="overline">{t('fill')}</SectionTitle>
          {edicao.undo && <TextLink label={t('desfazer')} onPress={() => dispatch({ type: 'undo' })} />}
        </View>
        <View className="flex-row flex-wrap gap-1.5">
          {PRESETS.map(({ label, preset }) => (
            <Preset key={label} label={t(label)} onPress={() => dispatch({ type: 'preset', preset })} />
          ))}
        </View>
      </View>

      <Caixa recorta espaco="nenhum" respiro="nenhum">
        {DAY_KEYS.map((key, day) => {
          // `day` is the position counted from 0, which the actions use; `key` names the day for
          // its label. The unsaved mark compares keys and not the history of edits, so a day put
          // back to its saved key loses the mark.
          const slot = draft[day];
          // A position without a slot in the draft draws nothing.
          return (
            slot && (
              <DayBlock
                key={key}
                label={t(`days.${key}`)}
                slot={slot}
                unsaved={dayKey(slot) !== savedKeys[day]}
                last={key === 'sun'}
                canCopy={day === offered}
                onToggle={() => dispatch({ type: 'toggle', day })}
                onStep={(window, side, delta) => dispatch({ type: 'step', day, window, side, delta })}
                onRemove={(window) => dispatch({ type: 'remove', day, window })}
                onSplit={() => dispatch({ type: 'split', day })}
                onAdd={() => dispatch({ type: 'add', day })}
                onCopy={() => dispatch({ type: 'copy', day })}
              />
            )
          );
        })}
      </Caixa>

      {!hasActiveDay(draft) && (
        <Caixa tom={hadDays ? 'perigo' : 'fundo'} respiro="justo">
          <Text className={cn('font-medium text-sm', hadDays && 'text-danger-ink')}>{t('semDias')}</Text>
          {hadDays && (
            <>
              <Text className="text-sm">{t('semDiasPausa')}</Text>
              <TextLink label={t('abrirAreaPessoal')} onPress={editor.openPause} />
            </>
          )}
        </Caixa>
      )}

      <Button
        label={edicao.justSaved && !dirty ? tAcoes('guardado') : t('save')}
        rotulo={busy ? tAcoes('aGuardar') : undefined}
        variant={dirty ? 'primary' : 'secondary'}
        loading={busy}
        disabled={!dirty || blocked}
        onPress={editor.save}
      />
    </Screen>
  );
}

/**
 * Calls `onPress` with no arguments, so the press event does not reach the caller.
 */
function Preset({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <Pressable
      redondo={false}
      onPress={() => onPress()}
      className="min-h-11 grow items-center justify-center overflow-hidden rounded-full border border-line-input bg-surface px-3"
    >
      <Text className="font-medium text-caption">{label}</Text>
    </Pressable>
  );
}
