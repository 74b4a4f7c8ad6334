import { useState } from 'react';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useBusy } from '@/ui/data/useBusy';
import { IconButton } from '@/ui/IconButton';
import { Icon } from '@/ui/icons/Icon';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { guardarFavorito } from './api';

interface BotaoDeGuardarProps {
  id: string;
  userId: string | undefined;
  isFav: boolean;
}

/** The heart. The client's own taps win over what a later reload reads. */
export function BotaoDeGuardar({ id, userId, isFav }: BotaoDeGuardarProps) {
  const t = useTranslations('a11y');
  const { tokens } = useTheme();
  const [escolha, setEscolha] = useState<boolean | null>(null);
  const [busy, run] = useBusy();
  const guardado = escolha ?? isFav;

  async function alternar() {
    if (!userId) return;
    setEscolha(!guardado);
    if (!(await guardarFavorito(userId, id, !guardado))) setEscolha(guardado);
  }

  return (
    <IconButton label={t(guardado ? 'guardado' : 'guardar')} disabled={busy} onPress={() => run(alternar)}>
      <Icon name="coracao" size={18} preenchido={guardado} color={guardado ? tokens.bronze : tokens.muted} />
    </IconButton>
  );
}
