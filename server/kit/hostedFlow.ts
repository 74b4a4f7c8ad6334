import { randomUUID } from 'node:crypto';
import { html } from 'hono/html';
import { page } from './page';
import { type Context, get, post, type Route } from './route';

type Flow<Data> = {
  /** The page lives under /simulacao/<name>/. */
  name: string;
  title: string;
  finishLabel: string;
  /** Each does its work and gives the `status` with which the app is reopened. */
  finish(context: Context, data: Data): Promise<string> | string;
  abandon(context: Context, data: Data): Promise<string> | string;
};

const expired = () => page('Esta página expirou', html`<p>Volta à aplicação e tenta de novo.</p>`, 410);

/**
 * Stands in for a provider's hosted page (checkout, identity check, payout set-up). Its address is
 * unguessable and works once. Add `routes` to the area's own.
 */
export function hostedFlow<Data>(flow: Flow<Data>) {
  const path = `/simulacao/${flow.name}`;
  const visits = new Map<string, { data: Data; summary: string; returnTo: string }>();

  const show = get(`${path}/:token`, { auth: 'public' }, ({ params: { token = '' } }) => {
    const visit = visits.get(token);
    if (!visit) return expired();
    return page(
      flow.title,
      html`<aside>Simulação local: não se move dinheiro e nenhum dado sai deste computador.</aside>
        <p>${visit.summary}</p>
        <form method="post">
          <button formaction="${path}/${token}/finish">${flow.finishLabel}</button>
          <button formaction="${path}/${token}/abandon">Desistir</button>
        </form>`,
    );
  });

  const ending = (outcome: 'finish' | 'abandon') =>
    post(`${path}/:token/${outcome}`, { auth: 'public' }, async (context) => {
      const { token = '' } = context.params;
      const visit = visits.get(token);
      if (!visit) return expired();
      const status = await flow[outcome](context, visit.data);
      visits.delete(token);
      const location = `${visit.returnTo}?${new URLSearchParams({ status })}`;
      return new Response(null, { status: 303, headers: { location } });
    });

  return {
    routes: [show, ending('finish'), ending('abandon')] satisfies Route[],

    /** The address for the app to open. `summary` is the line that the page shows. */
    open({ origin, appOrigin }: Pick<Context, 'origin' | 'appOrigin'>, data: Data, summary: string) {
      const token = randomUUID();
      const returnTo = appOrigin ? `${appOrigin}/app-return` : 'quorela://app-return';
      visits.set(token, { data, summary, returnTo });
      return `${origin}${path}/${token}`;
    },
  };
}
