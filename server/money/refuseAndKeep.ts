/** A refusal to return from a handler: unlike `refuse`, it keeps what the handler has written. */
export function refuseAndKeep(code: string, status: number): Response {
  return Response.json({ ok: false, error: code }, { status });
}
