import { useNavigationContainerRef } from 'expo-router';
import { useEffect, useRef } from 'react';
import { useAoVoltar } from '@/ui/activity/useAoVoltar';

const ECRAS_DA_EDICAO = ['editar', 'pre-visualizacao'];

/** Runs `action` on coming back to the editor, unless the only screen seen meanwhile was its preview. */
export function useAoVoltarDeFora(action: () => unknown): void {
  const navigation = useNavigationContainerRef();
  const saiu = useRef(false);

  // A listener, so that the hidden editor does not render again at every change of path.
  useEffect(
    () =>
      navigation.addListener('state', () => {
        const ecra = navigation.getCurrentRoute() as { name: string } | undefined;
        if (ecra && !ECRAS_DA_EDICAO.includes(ecra.name)) saiu.current = true;
      }),
    [navigation],
  );

  useAoVoltar(() => {
    if (saiu.current) action();
    saiu.current = false;
  });
}
