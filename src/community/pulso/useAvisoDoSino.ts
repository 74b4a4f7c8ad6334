import { useEffect, useState } from 'react';
import { textOfFailure } from '@/core/backend/outcome';
import { useTranslations } from '@/core/i18n/useTranslations';
import { nomeDaSala, type PulsoSala } from '@/rules/community/salas';
import { depoisDe } from '@/ui/activity/depoisDe';
import { telemovelAceitaAvisos } from './telemovelAceitaAvisos';
import { useSinos } from './useSinos';

export type Aviso = {
  texto: string;
  /** It hides by itself. */
  passa?: boolean;
  /** It offers the system settings. */
  definicoes?: boolean;
};

const AVISO_PASSA_MS = 4000;

/** Switches bells from the tab, and holds the notice that tells how it went. */
export function useAvisoDoSino() {
  const t = useTranslations('comunidade');
  const raiz = useTranslations();
  const { temSino, alternar } = useSinos();
  const [aviso, setAviso] = useState<Aviso | null>(null);

  useEffect(() => {
    if (!aviso?.passa) return;
    return depoisDe(AVISO_PASSA_MS, () => setAviso(null));
  }, [aviso]);

  async function tocarNoSino(canal: PulsoSala) {
    const estavaLigado = temSino(canal);
    const aceita = estavaLigado || (await telemovelAceitaAvisos());
    const desfecho = await alternar(canal);
    const sala = nomeDaSala(canal, t);

    if (desfecho !== 'done')
      setAviso({ texto: raiz(textOfFailure(desfecho, 'comunidade.pulso.sinoFalhou'), { sala }) });
    else if (!aceita) setAviso({ texto: t('pulso.sinoSemPermissao', { sala }), definicoes: true });
    else
      setAviso({
        texto: t(estavaLigado ? 'pulso.sinoDesligado' : 'pulso.sinoLigado', { sala }),
        passa: true,
      });
  }

  return { temSino, tocarNoSino, aviso, fecharAviso: () => setAviso(null) };
}
