import { Redirect, usePathname, useUnstableGlobalHref } from 'expo-router';
import { Tabs } from 'expo-router/js-tabs';
import { useState } from 'react';
import { useAuth } from '@/core/auth/AuthProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { mostrarBarra } from '@/core/navigation/barra';
import { loginCom } from '@/core/navigation/destinos';
import { SEPARADORES } from '@/core/navigation/transicoes';
import { TabIcon } from '@/ui/icons/TabIcon';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { type Papel, SEPARADORES_DO_PAPEL } from '../bar/separadores';
import { screenBoundary } from '../crash/screenBoundary';
import { entrarDeNovo } from './entrarDeNovo';

type Props = {
  area: Papel;
  /** Every screen of the area, in order. Those that are no tab of the bottom bar are reached by navigation only. */
  ecras: readonly string[];
};

function PedirSessao({ area }: { area: Papel }) {
  const { signedOut } = useAuth();
  const endereco = useUnstableGlobalHref();
  const path = usePathname();
  const [primeiro] = useState(endereco);

  // Once the redirect is under way the path is the sign-in screen's own, which must not become `next`.
  if (path === '/login') return null;
  // When a session is lost the tabs unmount, and the path shrinks to the area's root.
  const encolheu = path === `/${area}` && primeiro.startsWith(path);
  return <Redirect href={loginCom(encolheu ? primeiro : endereco, signedOut)} />;
}

/** A role's tab navigator. It asks for a session but not for the role: a therapist may book massages too. */
export function AreaComSessao({ area, ecras }: Props) {
  const { session } = useAuth();
  const { tokens } = useTheme();
  const t = useTranslations('tabs');

  if (!session) return <PedirSessao area={area} />;

  function opcoes(ecra: string) {
    const rota = ecra === 'index' ? `/${area}` : `/${area}/${ecra}`;
    const separador = SEPARADORES_DO_PAPEL[area].find((candidato) => candidato.rota === rota);
    if (!separador) return { href: null };
    return {
      title: t(separador.rotulo),
      tabBarIcon: ({ focused }: { focused: boolean }) => (
        <TabIcon name={separador.icone} color={focused ? tokens.primary : tokens.muted} focused={focused} />
      ),
    };
  }

  return (
    <Tabs
      backBehavior="history"
      UNSTABLE_router={entrarDeNovo}
      screenLayout={screenBoundary}
      tabBar={() => null}
      screenListeners={{ tabPress: mostrarBarra }}
      screenOptions={{ ...SEPARADORES, headerShown: false }}
    >
      {ecras.map((ecra) => (
        <Tabs.Screen key={ecra} name={ecra} options={opcoes(ecra)} />
      ))}
    </Tabs>
  );
}
