import { useAuth } from '@/core/auth/AuthProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { abrirMarco } from '@/pass/api';
import { metalDoPatamar } from '@/pass/appearance/metais';
import { useAbertura } from '@/pass/celebration/useAbertura';
import { useSubida } from '@/pass/celebration/useSubida';
import { Heroi } from '@/pass/hero/Heroi';
import { PaginaDaEstrada } from '@/pass/PaginaDaEstrada';
import type { PasseReply } from '@/pass/replies';
import { linhaDosPremios, usePremioLabel } from '@/pass/usePremioLabel';
import { COMMISSION_BPS } from '@/rules/money/commission';
import { ULTIMO_NIVEL_DESENHADO, VALE_A_CADA_NIVEIS, VALE_CENTIMOS } from '@/rules/pass/estrada';
import { patamar as patamarDe } from '@/rules/pass/patamares';
import { CartaoChegadas } from './CartaoChegadas';
import { CartaoComissao } from './CartaoComissao';
import { CartaoLembretes } from './CartaoLembretes';
import { CartaoMissoes } from './CartaoMissoes';
import { CartaoRegras } from './CartaoRegras';
import { CartaoSessoesZero } from './CartaoSessoesZero';
import { estradaAte, proximoPremio } from './proximoPremio';
import type { LeiturasDoCaminho } from './useCaminho';

const DEPOIS_DA_ESTRADA = {
  nivel: ULTIMO_NIVEL_DESENHADO,
  cada: VALE_A_CADA_NIVEIS,
  eur: VALE_CENTIMOS / 100,
  zero: ULTIMO_NIVEL_DESENHADO + VALE_A_CADA_NIVEIS / 2,
};

export function CaminhoAberto({ estado, leituras }: { estado: PasseReply; leituras: LeiturasDoCaminho }) {
  const t = useTranslations('passe');
  const labelDe = usePremioLabel();
  const { nivel, patamar, progresso, total } = estado;
  const { passe, chegadas, lembretes } = leituras;
  const abertura = useAbertura({ estado, enviar: abrirMarco, recarregar: leituras.reler });
  const subida = useSubida('massagista', useAuth().user?.id, nivel);

  const premio = proximoPremio(estado);
  const proximo = premio
    ? t('faltamPara', { pr: premio.pr, n: premio.nivel, premio: linhaDosPremios(premio.premios, labelDe) })
    : t('faltamNivel', { pr: progresso.faltam, n: nivel + 1 });
  const mudouDePatamar = subida.de !== null && patamar !== 'nenhum' && patamarDe(subida.de) !== patamar;

  return (
    <PaginaDaEstrada
      abertura={abertura}
      subida={subida}
      perfil={estado.perfil}
      estrada={{
        marcos: estradaAte(nivel),
        nivel,
        pct: progresso.pct,
        dentro: progresso.dentro,
        total,
      }}
      celebracao={{
        kicker: t('subida.kicker'),
        titulo: t('nivel', { n: nivel }),
        numero: nivel,
        metal: metalDoPatamar(patamar),
        patamarNovo: mudouDePatamar ? t(`patamar.${patamar}`) : null,
      }}
      aoRefrescar={leituras.refrescar}
      aRefrescar={passe.refreshing}
      heroi={
        <Heroi
          estado={{ ...estado, porAbrir: abertura.porAbrir }}
          proximo={proximo}
          aAbrir={abertura.aAbrir !== null}
          aoAbrir={abertura.abrirPrimeiro}
        />
      }
      cartoes={
        <>
          <CartaoSessoesZero
            sessoes={estado.sessoesZero ?? []}
            elegiveis={estado.sessoesParaZero ?? []}
            aoUsar={passe.revalidate}
          />
          <CartaoMissoes missoes={estado.missoes} />
          <CartaoComissao
            bps={estado.comissaoBps ?? COMMISSION_BPS}
            total={total}
            marcacoes={estado.contagens.sessoes}
          />
          {chegadas && <CartaoChegadas chegadas={chegadas} />}
          {lembretes?.tem && <CartaoLembretes inicial={lembretes} />}
        </>
      }
      nota={t('estrada.depois', DEPOIS_DA_ESTRADA)}
    >
      <CartaoRegras passe={estado} />
    </PaginaDaEstrada>
  );
}
