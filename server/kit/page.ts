import { html } from 'hono/html';

const STYLE = html`<style>
  :root { color-scheme: light dark; --brand: light-dark(#0d5952, #6fd0c3); }
  body { margin: 0; background: light-dark(#faf7f2, #101716); color: light-dark(#1b2422, #eef2f0);
    font: 16px/1.55 system-ui, sans-serif; }
  main { max-width: 34rem; margin: 0 auto; padding: 2.5rem 1.25rem; }
  header, a { color: var(--brand); font-weight: 700; }
  h1 { font-size: 1.6rem; line-height: 1.2; }
  h2 { font-size: 1.1rem; margin-top: 1.75rem; }
  aside { padding: .75rem 1rem; border-radius: .75rem; background: light-dark(#f6e9cf, #3a301a); }
  article { margin-top: .75rem; padding: .875rem 1rem; overflow-wrap: anywhere; border-radius: 1rem;
    border: 1px solid light-dark(#e4dfd6, #2a3432); background: light-dark(#fff, #18211f); }
  article > * { margin: 0; }
  code { font-size: 1.5rem; letter-spacing: .08em; user-select: all; }
  label { display: block; margin: .75rem 0; font-weight: 600; }
  input, select { display: block; box-sizing: border-box; width: 100%; min-height: 3rem; padding: 0 .75rem;
    border: 1px solid GrayText; border-radius: .75rem; background: light-dark(#fff, #18211f); font: 1rem system-ui; }
  button { display: block; width: 100%; min-height: 3rem; margin-top: .75rem; cursor: pointer;
    border: 1px solid var(--brand); border-radius: 1.5rem; background: none; color: var(--brand);
    font: inherit; font-weight: 600; }
  button:first-of-type { background: var(--brand); color: light-dark(#fff, #101716); }
</style>`;

/** A plain page of the web host. Build `content` with hono's `html`, which escapes what it is given. */
export async function page(title: string, content: ReturnType<typeof html>, status = 200) {
  const document = await html`<!doctype html>
    <html lang="pt">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <link rel="icon" href="data:," />
        <title>${title} · Quorela</title>
        ${STYLE}
      </head>
      <body><main><header>Quorela</header><h1>${title}</h1>${content}</main></body>
    </html>`;
  return new Response(String(document), { status, headers: { 'content-type': 'text/html; charset=utf-8' } });
}
