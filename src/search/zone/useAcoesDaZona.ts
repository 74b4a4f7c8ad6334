import { useAuth } from '@/core/auth/AuthProvider';
import { textOfFailure } from '@/core/backend/outcome';
import { useTranslations } from '@/core/i18n/useTranslations';
import { SITE } from '@/marketplace/links';
import { share } from '@/platform/share';
import { useAsync } from '@/ui/data/useAsync';
import { guardarZona, lerChaves } from '../api';
import type { AlertaZona, TabelaDeZonas, ZonaGuardada } from '../records';
import type { MostrarAviso } from '../useAviso';
import { nomeParaProcurar } from './nomeParaProcurar';
import type { ZonaAberta } from './useZonas';

const AVISOS = {
  zonas_guardadas: { juntou: 'flashGuardada', tirou: 'flashRemovida' },
  alertas_zona: { juntou: 'flashAlerta', tirou: 'flashAlertaOff' },
} as const;

export interface AcoesDaZona {
  guardada: boolean;
  alerta: boolean;
  onGuardar: () => void;
  onAlerta: () => void;
  onPartilhar: () => void;
}

/** The keys that the client has in one table. They change only once the backend has agreed. */
function useChaves(tabela: TabelaDeZonas, mostrarAviso: MostrarAviso) {
  const t = useTranslations('globoFolha');
  const raiz = useTranslations();
  const userId = useAuth().user?.id;
  const { data, mutate } = useAsync(async () => (userId ? lerChaves(tabela) : []), [tabela, userId]);
  const chaves = data ?? [];

  async function alternar(linha: ZonaGuardada | AlertaZona) {
    if (!userId) return mostrarAviso(t('flashEntrar'));
    const { chave, nome } = linha;
    const tinha = chaves.includes(chave);
    const desfecho = await guardarZona(tabela, linha, !tinha);
    if (desfecho !== 'done') return mostrarAviso(raiz(textOfFailure(desfecho, 'globoFolha.flashErro')));
    mutate((atuais) => (tinha ? atuais.filter((outra) => outra !== chave) : [...atuais, chave]));
    mostrarAviso(t(AVISOS[tabela][tinha ? 'tirou' : 'juntou'], { nome }));
  }

  return [chaves, alternar] as const;
}

/** Gives the save, alert and share buttons of any open zone. */
export function useAcoesDaZona(mostrarAviso: MostrarAviso) {
  const t = useTranslations('globoFolha');
  const [guardadas, alternarGuardada] = useChaves('zonas_guardadas', mostrarAviso);
  const [alertas, alternarAlerta] = useChaves('alertas_zona', mostrarAviso);

  return ({ zona, est }: ZonaAberta): AcoesDaZona => {
    const { chave, nome, lon, lat } = zona;
    return {
      guardada: guardadas.includes(chave),
      alerta: alertas.includes(chave),
      onGuardar: () => void alternarGuardada({ chave, nome, lon, lat }),
      onAlerta: () => void alternarAlerta({ chave, nome, lon, lat, conhecidas: est.ids }),
      onPartilhar() {
        const url = `${SITE}/cliente/procurar?zona=${encodeURIComponent(nomeParaProcurar(zona))}`;
        void share({ message: t('partilhaTexto', { nome, url }) });
      },
    };
  };
}
