export type Refusal = {
  ok: false;
  /** The server's code, whether it called it `error`, `erro` or `motivo`. None when nobody knows what was done. */
  error: string | undefined;
  /** 0 when the request never got an answer. */
  httpStatus: number;
};

/** `Fields` come with success; `Details` are what a refusal may carry beside its code. */
export type Reply<Fields = object, Details = object> = ({ ok: true } & Fields) | (Refusal & Partial<Details>);

/** The code of a refusal that gives none. */
export const NO_REASON = 'recusado';

async function bodyOf(response: Response): Promise<Record<string, unknown>> {
  try {
    const body: unknown = JSON.parse((await response.text()) || '{}');
    return typeof body === 'object' ? { ...body } : {};
  } catch {
    // A hotel's sign-in page is no success, not even an empty one.
    return { ok: undefined };
  }
}

/** `allowEmpty` is for the endpoints whose status is the whole answer. */
export type ReplyOptions = { allowEmpty?: boolean };

/** A few endpoints answer without `ok`: for those, success is a 2xx with some content and no error code. */
export async function readReply<Fields, Details = object>(
  response: Response,
  { allowEmpty = false }: ReplyOptions = {},
): Promise<Reply<Fields, Details>> {
  const body = await bodyOf(response);
  const code = [body.error, body.erro, body.motivo].find((value) => typeof value === 'string');
  const error = code ?? (body.ok === false ? NO_REASON : undefined);
  const accepted = 'ok' in body ? body.ok === true : (allowEmpty || Object.keys(body).length > 0) && !error;
  const reply =
    response.ok && accepted
      ? { ...body, ok: true }
      : { ...body, ok: false, error, httpStatus: response.status };
  return reply as Reply<Fields, Details>;
}

/** A read that the web API refused. */
export class ApiError extends Error {
  readonly code: string | undefined;

  constructor(path: string, { error, httpStatus }: Partial<Refusal>) {
    super(`${path}: ${error ?? httpStatus ?? 'refused'}`);
    this.code = error;
  }
}
