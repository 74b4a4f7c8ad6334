import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Caixa } from '@/ui/Caixa';
import { TopBar } from '@/ui/screen/TopBar';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { bannerOf } from './edicao';
import { PillButton } from './PillButton';
import type { useEdicao } from './useEdicao';

const AVISOS = {
  failed: 'massagistaDispo.erroGuardar',
  unknown: 'comum.semResposta',
  return: 'massagistaDispo.avisoPorGuardar',
} as const;

/** The top bar and the banner under it: a way to save stays in view however far the week is scrolled. */
export function CabecalhoDaSemana({ editor }: { editor: ReturnType<typeof useEdicao> }) {
  const t = useTranslations('massagistaDispo');
  const tTudo = useTranslations();
  const { edicao, dirty, blocked, busy, save, discard } = editor;
  const banner = bannerOf(edicao);
  const failed = banner !== 'return';
  const saveButton = { filled: true, loading: busy, disabled: blocked, onPress: save };

  return (
    <View>
      <TopBar
        title={t('title')}
        right={
          <>
            <Text aria-live="polite" className="font-semibold text-accent-ink text-sm">
              {edicao.justSaved && !dirty && tTudo('massagistaPerfil.acoes.guardado')}
            </Text>
            {dirty && !banner && (
              <PillButton {...saveButton} compact label={t('guardarCurto')} rotulo={t('save')} />
            )}
          </>
        }
      />
      {banner && (
        <View className="px-5 pt-3 pb-1">
          <Caixa tom={failed ? 'perigo' : 'destaque'} espaco="justo">
            <Text aria-live="polite" className={cn('font-medium text-sm', failed && 'text-danger-ink')}>
              {tTudo(AVISOS[banner])}
            </Text>
            <View className="flex-row flex-wrap gap-2">
              <PillButton {...saveButton} label={failed ? tTudo('comum.tentarDeNovo') : t('guardarCurto')} />
              <PillButton label={t('descartar')} disabled={busy} onPress={discard} />
            </View>
          </Caixa>
        </View>
      )}
    </View>
  );
}
