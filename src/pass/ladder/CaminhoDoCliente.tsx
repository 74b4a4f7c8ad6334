/*
 * Loads the client's progress and chooses between a redirect, a loading or error screen, and the
 * road itself. Once loaded, CaminhoAberto joins two hooks: useAbertura, which opens rewards and
 * tracks what is open, and useSubida, which notices a new step. Both feed PaginaDaEstrada, and the
 * hero card takes its count and button from useAbertura too.
 */
import { Redirect } from 'expo-router';
import { useAuth } from '@/core/auth/AuthProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { marcosDoCliente } from '@/rules/pass/escada';
import { Carregando } from '@/ui/data/Carregando';
import { ScreenError } from '@/ui/data/ScreenError';
import { type AsyncState, useAsync } from '@/ui/data/useAsync';
import { Screen } from '@/ui/screen/Screen';
import { TopBar } from '@/ui/screen/TopBar';
import { abrirDegrau, lerCaminhoDoCliente } from '../api';
import { metalDoCliente } from '../appearance/metais';
import { useAbertura } from '../celebration/useAbertura';
import { useSubida } from '../celebration/useSubida';
import { PaginaDaEstrada } from '../PaginaDaEstrada';
import type { PasseClienteReply } from '../replies';
import { configDoCliente } from './configDoCliente';
import { HeroiDoCliente } from './HeroiDoCliente';

/** The client's side of the pass: a ladder of four steps, climbed by completed sessions. */
export function CaminhoDoCliente() {
  const t = useTranslations('passe');
  const carga = useAsync(lerCaminhoDoCliente);
  const { data: estado } = carga;

  // Checked before error and loading, so a pass that is known to be closed redirects even during a
  // reload.
  if (estado && !estado.aberto) return <Redirect href="/cliente" />;
  // Setting loading or error unmounts CaminhoAberto and with it the state of useAbertura,
  // including an open popup.
  if (estado && !carga.error && !carga.loading) return <CaminhoAberto estado={estado} carga={carga} />;

  return (
    <Screen scroll={false}>
      <TopBar title={t('titulo')} />
      {carga.error ? <ScreenError onRetry={carga.reload} /> : <Carregando className="flex-1" />}
    </Screen>
  );
}

/**
 * A component of its own because its hooks need a loaded estado and cannot be called after the
 * early returns above.
 */
function CaminhoAberto({
  estado,
  carga,
}: {
  estado: PasseClienteReply;
  carga: AsyncState<PasseClienteReply>;
}) {
  const t = useTranslations('passe');
  const cliente = useTranslations('passe.cliente');
  const { patamar, progresso, sessoes } = estado;
  // The silent reload is used here so that the page stays mounted while a refusal or a closed
  // popup is followed up. What was opened here counts as open at once, without waiting for that
  // reload.
  const abertura = useAbertura({ estado, enviar: abrirDegrau, recarregar: carga.revalidate });
  // The step plays the part of the level, and the role in the key keeps it apart from a
  // therapist's mark. Until the user's id is known there is no key, hence no celebration outside
  // samples.
  const subida = useSubida('cliente', useAuth().user?.id, progresso.degrau);

  return (
    <PaginaDaEstrada
      abertura={abertura}
      subida={subida}
      perfil={estado.perfil}
      estrada={{
        marcos: marcosDoCliente(),
        config: configDoCliente(cliente, progresso, abertura.resgatados),
        nivel: progresso.degrau,
        pct: progresso.pct,
        dentro: sessoes,
        total: sessoes,
      }}
      celebracao={{
        kicker: t('subida.kickerCliente'),
        titulo: cliente(`patamar.${patamar}`),
        numero: null,
        metal: metalDoCliente(patamar),
        patamarNovo: null,
      }}
      aoRefrescar={carga.refresh}
      aRefrescar={carga.refreshing}
      heroi={
        <HeroiDoCliente
          estado={estado}
          porAbrir={abertura.porAbrir.length}
          aAbrir={abertura.aAbrir !== null}
          aoAbrir={abertura.abrirPrimeiro}
        />
      }
      nota={cliente('comoSobe')}
    />
  );
}
