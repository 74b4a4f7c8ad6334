import { useState } from 'react';
import { type Intention, useIntentions } from '@/core/backend/intentions';
import type { MessageKey } from '@/core/i18n/keys';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useBusy } from '@/ui/data/useBusy';
import type { PassePostReply } from '../replies';
import type { RecemAberto } from '../road/Estrada';
import type { RecompensaAberta } from './Recompensa';

interface Abertura {
  /** As the server last told them. */
  estado: { resgatados: readonly number[]; porAbrir: readonly number[] };
  /** `abrirMarco` or `abrirDegrau`. */
  enviar: (intencao: Intention, nivel: number) => Promise<PassePostReply>;
  /** A silent reload, awaited after a refusal and asked for when the popup closes. */
  recarregar: () => unknown;
}

/** The opening of rewards on a path screen, from the press to the closing of the popup. */
export function useAbertura({ estado, enviar, recarregar }: Abertura) {
  const t = useTranslations();
  const [, umDeCadaVez] = useBusy();
  const intencaoDe = useIntentions();
  const [abertosAqui, setAbertosAqui] = useState<number[]>([]);
  const [aAbrir, setAAbrir] = useState<number | null>(null);
  // They may be open by now. Only asking again brings a voucher's code, so they wait here whatever a reload says.
  const [emDuvida, setEmDuvida] = useState<number[]>([]);
  const [erro, setErro] = useState<{ nivel: number; chave: MessageKey } | null>(null);
  const [recompensa, setRecompensa] = useState<RecompensaAberta | null>(null);
  const [recemAberto, setRecemAberto] = useState<RecemAberto | null>(null);

  const resgatados = new Set([...estado.resgatados, ...abertosAqui].filter((n) => !emDuvida.includes(n)));
  const porAbrir = [...new Set([...emDuvida, ...estado.porAbrir])].filter((n) => !resgatados.has(n));

  async function pedir(nivel: number) {
    setErro(null);
    setAAbrir(nivel);
    const resposta = await enviar(intencaoDe(String(nivel)), nivel);
    setAAbrir(null);
    const semResposta = !resposta.ok && resposta.erro === 'semResposta';
    setEmDuvida((antes) => [...antes.filter((outro) => outro !== nivel), ...(semResposta ? [nivel] : [])]);
    if (resposta.ok) {
      const { premios, codigoDoVale, valeAtivo } = resposta;
      setAbertosAqui((antes) => [...antes, resposta.nivel]);
      setRecompensa({ nivel: resposta.nivel, premios, codigo: codigoDoVale, valeAtivo });
    } else if (semResposta) {
      setErro({ nivel, chave: 'comum.semResposta' });
    } else {
      // What is read again tells a reward that was opened elsewhere from one that is yet to be earned.
      await recarregar();
      setErro({ nivel, chave: resposta.erro === 'falhou' ? 'passe.erro.falhou' : 'passe.erro.naoPode' });
    }
  }

  function abrir(nivel: number | undefined) {
    if (nivel !== undefined) void umDeCadaVez(() => pedir(nivel));
  }

  function fechar() {
    if (!recompensa) return;
    setRecemAberto({ nivel: recompensa.nivel, chave: Date.now() });
    setRecompensa(null);
    recarregar();
  }

  return {
    resgatados,
    porAbrir,
    aAbrir,
    erro: erro && t(resgatados.has(erro.nivel) ? 'passe.erro.jaAberto' : erro.chave),
    recompensa,
    recemAberto,
    abrir,
    abrirPrimeiro: () => abrir(porAbrir[0]),
    fechar,
  };
}
