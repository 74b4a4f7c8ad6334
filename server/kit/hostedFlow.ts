import { randomUUID } from 'node:crypto';
import { html } from 'hono/html';
import { z } from 'zod';
import { type Html, page } from './page';
import { type Context, get, post, type Route } from './route';

type Answers = Record<string, string>;

type Flow<Data> = {
  /** The page lives under /simulacao/<name>/. */
  name: string;
  title: string;
  finishLabel: string;
  /** What the page asks: the inputs of its form, and what is wrong with the answers, if anything. */
  fields?(data: Data): Html;
  fault?(answers: Answers): string | undefined;
  /** Each does its work and gives the `status` with which the app is reopened. */
  finish(context: Context, data: Data, answers: Answers): Promise<string> | string;
  abandon(context: Context, data: Data): Promise<string> | string;
};

type Visit<Data> = { data: Data; summary: string; returnTo: string };

const FORM = { auth: 'public', form: true, body: z.record(z.string(), z.string()) } as const;

const expired = () => page('Esta página expirou', html`<p>Volta à aplicação e tenta de novo.</p>`, 410);

/**
 * Stands in for a provider's hosted page (checkout, identity check, payout set-up). Its address is
 * unguessable and works once. Add `routes` to the area's own.
 */
export function hostedFlow<Data>(flow: Flow<Data>) {
  const path = `/simulacao/${flow.name}`;
  const visits = new Map<string, Visit<Data>>();

  const pageOf = (token: string, visit: Visit<Data>, fault?: string) =>
    page(
      flow.title,
      html`<aside>Simulação local: não se move dinheiro e nenhum dado sai deste computador.</aside>
        <p>${visit.summary}</p>
        ${fault && html`<aside role="alert">${fault}</aside>`}
        <form method="post">
          ${flow.fields?.(visit.data)}
          <button formaction="${path}/${token}/finish">${flow.finishLabel}</button>
          <button formaction="${path}/${token}/abandon" formnovalidate>Desistir</button>
        </form>`,
      fault ? 400 : 200,
    );

  const show = get(`${path}/:token`, { auth: 'public' }, ({ params: { token = '' } }) => {
    const visit = visits.get(token);
    return visit ? pageOf(token, visit) : expired();
  });

  const ending = (outcome: 'finish' | 'abandon') =>
    post(`${path}/:token/${outcome}`, FORM, async (context) => {
      const { token = '' } = context.params;
      const visit = visits.get(token);
      if (!visit) return expired();
      const fault = outcome === 'finish' && flow.fault?.(context.body);
      if (fault) return pageOf(token, visit, fault);

      const status = await flow[outcome](context, visit.data, context.body);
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
