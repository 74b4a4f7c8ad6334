import { useState } from 'react';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Caixa } from '@/ui/Caixa';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import { EcraFiscal } from '../EcraFiscal';
import { type DadosDoRecibo, lerRecibos } from './api';
import { FormularioDoRecibo } from './FormularioDoRecibo';
import { ListaDeSessoes, SessaoEscolhida } from './Sessoes';
import type { CamposDoRecibo, SessaoDoRecibo } from './sessaoDoRecibo';

const EM_BRANCO = { nif: '', cliente: '', nifCliente: '', descricao: '' };

/** Gathers one session's data for the receipt that the therapist issues on the tax authority's portal. */
export function Recibo() {
  const t = useTranslations('massagistaFiscalidade.recibo');

  return (
    <EcraFiscal titulo={t('titulo')} ler={lerRecibos}>
      {(dados) => (
        <>
          <Text className="text-body text-muted">{t('desc')}</Text>
          <EscolhaEDados {...dados} />
          <Text className="text-muted text-xs">{t('disclaimer')}</Text>
        </>
      )}
    </EcraFiscal>
  );
}

function EscolhaEDados({ sessoes, total, name }: DadosDoRecibo) {
  const t = useTranslations('massagistaFiscalidade.recibo');
  const [sessao, setSessao] = useState<SessaoDoRecibo | null>(null);
  const [escritos, setEscritos] = useState<Partial<CamposDoRecibo>>({});

  if (sessoes.length === 0) {
    return (
      <Caixa>
        <SectionTitle hint={t('vazio.corpo')}>{t('vazio.titulo')}</SectionTitle>
      </Caixa>
    );
  }
  if (!sessao) return <ListaDeSessoes sessoes={sessoes} total={total} onEscolher={setSessao} />;

  return (
    <>
      <SessaoEscolhida sessao={sessao} onTrocar={() => setSessao(null)} />
      <FormularioDoRecibo
        sessao={sessao}
        campos={{ ...EM_BRANCO, nome: name, ...escritos }}
        onEscrever={(campo, texto) => setEscritos((antes) => ({ ...antes, [campo]: texto }))}
      />
    </>
  );
}
