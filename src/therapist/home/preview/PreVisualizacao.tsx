/*
 * Loads the signed-in therapist's page through `lerVistaDoCliente` and draws it with the client's
 * own `MontraBody`, under the band that tells who can reach it. A refresh runs the same load
 * again.
 */
import { MontraBody } from '@/client/montra/MontraBody';
import { useAuth } from '@/core/auth/AuthProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useAsync } from '@/ui/data/useAsync';
import { whenLoaded } from '@/ui/data/whenLoaded';
import { Screen } from '@/ui/screen/Screen';
import { TopBar } from '@/ui/screen/TopBar';
import { lerVistaDoCliente } from './api';
import { FaixaDoAlcance } from './FaixaDoAlcance';

/** A therapist's own page as clients see it. */
export function PreVisualizacao() {
  const t = useTranslations();
  const userId = useAuth().user?.id;
  // Keyed by the id, so a change of account loads again.
  const carga = useAsync((again) => lerVistaDoCliente(userId, again), [userId]);

  // The name falls back with `||`, not `??`, because `vistaDoCliente` can pass an empty string for
  // a missing name.
  return (
    <Screen
      cabecalho={<TopBar title={t('massagistaPerfil.preview.titulo')} />}
      aoRefrescar={carga.refresh}
      aRefrescar={carga.refreshing}
    >
      {whenLoaded(carga, ({ d, alcance, falta }) => (
        <>
          <FaixaDoAlcance alcance={alcance} falta={falta} />
          <MontraBody d={{ ...d, name: d.name || t('procura.card.fallbackName') }} />
        </>
      ))}
    </Screen>
  );
}
