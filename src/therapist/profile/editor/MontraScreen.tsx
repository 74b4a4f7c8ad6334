/*
 * Loads the therapist's montra and hands it to MontraEditor once it is there. The anchors are made
 * here because the scroll they move belongs to Screen, while the sections they mark are inside the
 * editor.
 */
import { useAuth } from '@/core/auth/AuthProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useAsync } from '@/ui/data/useAsync';
import { whenLoaded } from '@/ui/data/whenLoaded';
import { Screen } from '@/ui/screen/Screen';
import { TopBar } from '@/ui/screen/TopBar';
import { useAncoras } from '../PontoDeAncora';
import type { SecaoDaMontra } from '../rotas';
import { lerMontra } from './api';
import { MontraEditor } from './MontraEditor';
import { useAoVoltarDeFora } from './useAoVoltarDeFora';

/** Where a therapist edits the profile that clients see. */
export function MontraScreen() {
  const t = useTranslations('massagistaPerfil');
  const userId = useAuth().user?.id;
  // The user's id is a dependency, so another account gets its own load.
  const state = useAsync((again) => lerMontra(userId, again), [userId]);
  const ancoras = useAncoras<SecaoDaMontra>();

  // A tab stays mounted, and leaving is meant to drop what was not saved.
  useAoVoltarDeFora(state.reload);

  // A change from the editor is applied to the montra held at that moment, not to the one last
  // drawn, and does nothing while none is loaded.
  return (
    <Screen cabecalho={<TopBar title={t('title')} />} rolo={ancoras.ligarRolo}>
      {whenLoaded(state, (montra) => (
        <MontraEditor
          montra={montra}
          mudarMontra={(mudanca) => state.mutate((atual) => atual && mudanca(atual))}
          ancoras={ancoras}
        />
      ))}
    </Screen>
  );
}
