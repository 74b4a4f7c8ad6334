import type { JSTabsProps } from 'expo-router/js-tabs';

const ENTRADAS = new Set(['PUSH', 'NAVIGATE', 'REPLACE', 'JUMP_TO']);

/**
 * A tab keeps its stack when it is left, so going back from a profile would uncover one seen long before.
 * Here a tab that is entered starts at the screen asked for; going back to it finds it as it was left.
 */
export const entrarDeNovo: NonNullable<JSTabsProps['UNSTABLE_router']> = (router) => ({
  getStateForAction(antes, action, options) {
    const resultado = router.getStateForAction(antes, action, options);
    if (!resultado || typeof resultado !== 'object' || !ENTRADAS.has(action.type)) return resultado;

    const { state } = resultado;
    const separador = state.routes[state.index];
    const pilha = separador?.state;
    if (!pilha?.index || separador?.key === antes.routes[antes.index]?.key) return resultado;

    const soOPedido = { ...pilha, index: 0, routes: pilha.routes.slice(pilha.index) } as typeof pilha;
    const routes = state.routes.map((route) =>
      route === separador ? { ...route, state: soOPedido } : route,
    );
    return { ...resultado, state: { ...state, routes } };
  },
});
