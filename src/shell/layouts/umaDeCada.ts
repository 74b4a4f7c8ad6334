import type { Stack } from 'expo-router';
import type { ComponentProps } from 'react';

type Regra = NonNullable<ComponentProps<typeof Stack>['UNSTABLE_router']>;
type Pagina = { name: string; params?: object };

/** Tells pages apart: another topic is another page, the same one with other options is not. */
const qual = ({ name, params = {} }: Pagina) =>
  name.replace(/\[(\w+)\]/g, (_, parte) => String(params[parte as keyof typeof params]));

/** Two quick presses ask for a page twice, and open it once. */
export const umaVez: Regra = (router) => ({
  getStateForAction: (antes, action, options) =>
    router.getStateForAction(
      antes,
      action.type === 'PUSH' ? { ...action, type: 'NAVIGATE' } : action,
      options,
    ),
});

/**
 * One copy of each page in the stack: asked for again, the open one comes to the top as it was left.
 * A redirect goes back to what it asks for when that lies right beneath. From further down it takes no page away, so
 * that "back" leads through the same ones: the area is then open twice, and never more often.
 */
export const umaDeCada: Regra = (router) => ({
  getStateForAction(antes, action, options) {
    if (action.type !== 'REPLACE') {
      const ids = options.routeNames.map((name) => [name, ({ params }: Pagina) => qual({ name, params })]);
      const routeGetIdList = Object.fromEntries(ids);
      const type = action.type === 'PUSH' ? 'NAVIGATE' : action.type;
      return router.getStateForAction(antes, { ...action, type }, { ...options, routeGetIdList });
    }

    const pedida = (route: Pagina) => qual(route) === qual(action.payload as Pagina);
    const [, ...outras] = antes.routes.slice(0, -2).filter(pedida);
    const routes = antes.routes.filter((route) => !outras.includes(route));
    const type = antes.routes.slice(-2, -1).some(pedida) ? 'NAVIGATE' : 'REPLACE';
    if (type === 'NAVIGATE') routes.pop();
    return router.getStateForAction(
      { ...antes, routes, index: routes.length - 1 },
      { ...action, type },
      options,
    );
  },
});
