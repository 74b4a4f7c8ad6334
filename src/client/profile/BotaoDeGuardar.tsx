import { useTranslations } from '@/core/i18n/useTranslations';
import { showAlert } from '@/platform/alert';
import { useOptimisticValue } from '@/ui/data/useOptimisticValue';
import { IconButton } from '@/ui/IconButton';
import { Icon } from '@/ui/icons/Icon';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { guardarFavorito } from './api';

interface BotaoDeGuardarProps {
  id: string;
  userId: string | undefined;
  isFav: boolean;
  /** Reads `isFav` again, after each write. */
  reler: () => unknown;
}

/** The heart. */
export function BotaoDeGuardar({ id, userId, isFav, reler }: BotaoDeGuardarProps) {
  const t = useTranslations();
  const { tokens } = useTheme();
  const { value: guardado, busy, change } = useOptimisticValue(isFav);

  async function alternar() {
    if (!userId) return;
    const desfecho = await change(!guardado, () => guardarFavorito(userId, id, !guardado));
    if (desfecho === 'unknown') showAlert(t('comum.semResposta'));
    reler();
  }

  return (
    <IconButton label={t(guardado ? 'a11y.guardado' : 'a11y.guardar')} disabled={busy} onPress={alternar}>
      <Icon name="coracao" size={18} preenchido={guardado} color={guardado ? tokens.bronze : tokens.muted} />
    </IconButton>
  );
}
